const plain = (text: string) => text.normalize('NFD').replace(/\p{M}/gu, '').toLowerCase()

/** Whether a text holds what was typed; accents and capitals make no difference. */
export const holds = (text: string, Search: string): boolean => plain(text).includes(plain(Search))
