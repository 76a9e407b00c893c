/**
 * Counts milliseconds from the page's start, so a changed system time does not move it.
 */
export const pressClock = () => performance.now()
