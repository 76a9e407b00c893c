import { useEffect, useState } from 'react'

/** As wide as its place, without the browser's own bars. */
const VIEW = '#toolbar=0&navpanes=0&view=FitH'
/** A browser lays the first page on a dark ground, which shows around it, and before it. */
const EDGE = { top: -4, left: -6, right: -6, bottom: 0 }
const TIME_TO_DRAW = 800

/** The browser's own viewer; it says itself what it cannot show. */
export function PdfView({ address }: { address: string; onError?: () => void }) {
  const [isDrawn, setDrawn] = useState(false)
  useEffect(() => {
    const timer = setTimeout(() => setDrawn(true), TIME_TO_DRAW)
    return () => clearTimeout(timer)
  }, [])
  return (
    <div style={{ flex: 1, position: 'relative', overflow: 'hidden', background: '#fff' }}>
      <div style={{ position: 'absolute', ...EDGE, opacity: isDrawn ? 1 : 0 }}>
        <iframe src={address + VIEW} title="PDF" style={{ border: 0, width: '100%', height: '100%' }} />
      </div>
    </div>
  )
}
