/** What a field keeps of what was typed. Blanks slip into a code from keyboards that complete words; a password may hold them. */
export function typedText(typed: string, kind: string): string {
  if (kind.endsWith('assword')) return typed
  // Phones type another apostrophe than the services know.
  return kind === 'text' ? typed.replace(/\s/g, ' ').replaceAll('\u2019', "'") : typed.replace(/\s/g, '')
}
