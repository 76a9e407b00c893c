/** What a field keeps of what was typed. Blanks slip into a code from keyboards that complete words; a password may hold them. */
export function typedText(typed: string, kind: string): string {
  if (kind.endsWith('assword')) return typed
  return kind === 'text' ? typed.replace(/\s/g, ' ') : typed.replace(/\s/g, '')
}
