import { translator } from './translator'

/** Marks off a value among Arabic words: groups of figures, and what follows a Latin letter, would change places there. */
export const inOwnOrder = (text: string) => (translator.currentLanguage() === 'ar' ? `\u2068${text}\u2069` : text)
