/** Marks off a phone number, whose groups would change places among Arabic words. */
export const inOwnOrder = (text: string) => `\u2066${text}\u2069`
