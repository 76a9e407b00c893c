/** A browser keeps the services' cookies from scripts. */
export const clearCookies = async (): Promise<boolean> => false
