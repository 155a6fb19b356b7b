import { refused, tellWhy } from '../../common/ending'

/** Says why something was not done, if it wasn't. */
export const tellWhyNot = async (reason: Promise<string>): Promise<void> => tellWhy(refused(await reason))
