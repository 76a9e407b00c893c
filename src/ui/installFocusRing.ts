/** Phones and tablets mark the focused control by themselves. */
export function installFocusRing(): void {}
