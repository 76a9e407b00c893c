/** Whether a text that a service sent as an address leads to a web page, and not to a script or another application. */
export const isWebAddress = (address: string | null | undefined): address is string => /^https?:\/\//i.test(address ?? '')
