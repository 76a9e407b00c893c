export type Secrecy = 'hidden' | 'secret'

/** A browser shows its tabs to whoever uses it. */
export const hideScreen = (_secrecy: Secrecy) => (): void => {}
