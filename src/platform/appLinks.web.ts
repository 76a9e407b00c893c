/** A page is drawn once. */
export function expectLaunchLink(): void {}

/** A browser page gets its link in its own address, as `?link=vyrdaapp://…`; it is taken out there, so a reload opens nothing. */
export function followAppLinks(open: (link: string) => void): () => void {
  const address = new URL(window.location.href)
  const link = address.searchParams.get('link')
  if (link) {
    address.searchParams.delete('link')
    window.history.replaceState(window.history.state, '', address)
    open(link)
  }
  return () => {}
}
