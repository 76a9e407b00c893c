/**
 * Does work that must not run in two tabs of a browser at once. While another one is at it, `elsewhere` is called in its
 * place. A phone has no other tabs.
 */
export const unlessElsewhere = <Result>(_names: readonly string[], work: () => Promise<Result>, _elsewhere: () => void): Promise<Result | undefined> => work()
