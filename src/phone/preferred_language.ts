import { plugin } from './bridge'

/** The language that the phone is set to: "en-GB". */
export const preferredLanguage = plugin('preferredLanguage', { get: async (): Promise<string> => navigator.language })
