const COLOURS = ['#ff6a10', '#0000a0', '#003755', '#1a1f71']

/** A plain mark for a bank or a film. */
export const providerPicture = (number: number) => `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 160 90">
<rect width="160" height="90" rx="12" fill="${COLOURS[Math.abs(number - 1) % COLOURS.length]}"/><path d="M64 26l40 19-40 19z" fill="#fff"/></svg>`
