/** Phones have their drawings on board. */
export const keepScene = (_file: number): void => {}
