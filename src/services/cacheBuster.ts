let count = 0

/** A text that no earlier request carried, for answers that must not come from a cache. */
export const cacheBuster = (): string => `${Date.now()}-${++count}`
