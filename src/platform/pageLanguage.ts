/** Only a page has to say in which language it is. */
export const setPageLanguage = (_code: string) => {}
