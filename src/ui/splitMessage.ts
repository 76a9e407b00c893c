/**
 * A text for an empty list as its title and what to do next. Some are divided by their one colon, which English reads as an
 * exclamation; the others after their first sentence, with the signs that their language sets.
 */
export function splitMessage(text: string): { title: string; body?: string } {
  const parts = text.split(':').map((part) => part.trim())
  if (parts.length === 2) return { title: `${parts[0]}!`, body: parts[1] }
  const [, title = text, body] = /^(.+?[.!।])\s+(.+)$/.exec(text) ?? []
  return { title, body }
}
