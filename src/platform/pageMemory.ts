/** Only a browser's page is loaded anew in the middle of its use. */
export const pageMemory = {
  keep(_write: () => string): void {},
  read: (): string | null => null,
}
