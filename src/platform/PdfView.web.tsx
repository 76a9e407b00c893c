/** As wide as its place, without the browser's own bars. */
const VIEW = '#toolbar=0&navpanes=0&view=FitH'
/** A browser lays the first page on a dark ground, which shows around it. */
const EDGE = { top: -4, left: -6, right: -6, bottom: 0 }

/** The browser's own viewer; it says itself what it cannot show. */
export const PdfView = ({ address }: { address: string; onError?: () => void }) => (
  <div style={{ flex: 1, position: 'relative', overflow: 'hidden' }}>
    <div style={{ position: 'absolute', ...EDGE }}>
      <iframe src={address + VIEW} title="PDF" style={{ border: 0, width: '100%', height: '100%' }} />
    </div>
  </div>
)
