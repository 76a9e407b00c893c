/** The lot number of "vyrdaapp://LOTDETAILS/12345678"; other links name none. */
export const lotOfLink = (link: string): string | undefined => link.match(/^vyrdaapp:\/\/LOTDETAILS\/(\d{8})(?:\/|$)/)?.[1]
