/** Phones lead their keyboards by themselves. */
export function focusQuietly(_element: unknown): void {}
