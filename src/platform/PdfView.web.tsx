/** The browser's own viewer; it says itself what it cannot show. */
export const PdfView = ({ address }: { address: string; onError?: () => void }) => (
  <iframe src={address} title="PDF" style={{ flex: 1, border: 0, width: '100%', height: '100%' }} />
)
