/** Now, by the clock that gives presses their `timeStamp`. Phones have one for touches that cannot be read here. */
export const pressClock = undefined as (() => number) | undefined
