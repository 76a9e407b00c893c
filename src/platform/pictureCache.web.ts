/** A page keeps its pictures in memory. */
export function emptyPictureCache(): void {}
