/** As wide as its place, without the browser's own bars. */
const VIEW = '#toolbar=0&navpanes=0&view=FitH'

/** The browser's own viewer; it says itself what it cannot show. */
export const PdfView = ({ address }: { address: string; onError?: () => void }) => (
  <iframe src={address + VIEW} title="PDF" style={{ flex: 1, border: 0, width: '100%', height: '100%' }} />
)
