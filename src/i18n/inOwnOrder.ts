import { readsFromRight } from './readingOrder'

/** Marks off a value among Arabic words: groups of figures, and what follows a Latin letter, would change places there. */
export const inOwnOrder = (text: string) => (readsFromRight() ? `\u2068${text}\u2069` : text)
