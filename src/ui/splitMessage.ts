/** The texts for empty lists hold a title and a body, divided by their one colon. */
export function splitMessage(text: string): { title: string; body?: string } {
  const parts = text.split(':').map((part) => part.trim())
  return parts.length === 2 ? { title: `${parts[0]}!`, body: parts[1] } : { title: text }
}
