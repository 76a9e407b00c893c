/** Phones take their own opening picture away. */
export const openingPage = {
  hold: (): (() => void) => () => {},
  end(): void {},
}
