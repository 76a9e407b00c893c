/** Takes a copy of a document out of the application. */
export const documentViewer = {
  /** Without a viewer a browser saves what a frame is to show, under a name of its own. Older ones do not tell. */
  canShow: (): boolean => navigator.pdfViewerEnabled !== false,

  async download(address: string, name: string): Promise<boolean> {
    const link = document.createElement('a')
    link.href = address
    link.download = name
    link.click()
    return true
  },

  async print(address: string): Promise<boolean> {
    const frame = document.createElement('iframe')
    frame.style.display = 'none'
    frame.src = address
    frame.onload = () => frame.contentWindow?.print()
    document.body.append(frame)
    // The page must outlive the dialog that it prints from.
    window.addEventListener('focus', () => frame.remove(), { once: true })
    return true
  },
}
