/** What a field keeps of what was typed. Blanks slip in from keyboards that complete words; a password may hold them. */
export function typedText(typed: string, type?: string, keepsBlanks?: boolean): string {
  return type === 'password' ? typed : typed.replace(/\s/g, keepsBlanks ? ' ' : '')
}
