/**
 * Marks a control so that automated tests find it. The mark is never spoken:
 * what a screen reader says is the control's own label.
 */
export const getTestProperty = (identifier: string) => ({ testID: identifier })
