/** Screen readers pronounce a page, and browsers offer to translate it, by this. */
export const setPageLanguage = (code: string) => void (document.documentElement.lang = code)
