/** Phones choose a picture that is fine enough by themselves. */
export const sharpenSight = (): void => {}
