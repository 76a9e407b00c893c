/** Only iPhones need one. */
export const ScreenCover = () => null
