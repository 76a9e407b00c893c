/** Phones read bar codes by themselves. */
export const prepareReader = async (): Promise<void> => {}
