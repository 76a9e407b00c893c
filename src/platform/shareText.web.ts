/** Most desktop browsers have no share sheet: there the text goes to the clipboard. */
export async function shareText(message: string): Promise<'offered' | 'copied'> {
  if (!navigator.share) {
    await navigator.clipboard.writeText(message)
    return 'copied'
  }
  await navigator.share({ text: message }).catch((error: DOMException) => {
    if (error.name !== 'AbortError') throw error
  })
  return 'offered'
}
