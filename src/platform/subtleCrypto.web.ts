export const { subtle } = crypto
