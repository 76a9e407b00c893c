import { translator } from './translator'

/** The layout is the same in every language; only words that follow one another do so from right to left in Arabic. */
export const readsFromRight = (): boolean => translator.currentLanguage() === 'ar'

/** A question and the link that answers it. */
export const rowOfWords = () => ({ flexDirection: readsFromRight() ? 'row-reverse' : 'row' }) as const
