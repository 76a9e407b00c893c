/** A browser window keeps the shape that its user gave it. */
export const lockOrientation = async (_orientation: 'portrait' | 'landscape' | 'any'): Promise<void> => {}
