import { useEffect, useState } from 'react'
import type { PdfViewProps } from './PdfView'

/** As wide as its place, without the browser's own bars. */
const VIEW = '#toolbar=0&navpanes=0&view=FitH'
/** A browser lays the first page on a dark ground, which shows around it, and before it. */
const EDGE = { top: -4, left: -8, right: -8, bottom: 0 }
/** Its viewer tells when it has the paper, not when it has drawn it. */
const TIME_TO_DRAW = 1500

/** The browser's own viewer; it says itself what it cannot show. */
export function PdfView({ address, waiting }: PdfViewProps) {
  const [isLoaded, setLoaded] = useState(false)
  const [isDrawn, setDrawn] = useState(false)
  const [isThere, setThere] = useState(false)
  useEffect(() => {
    if (!isLoaded) return
    const timer = setTimeout(() => setDrawn(true), TIME_TO_DRAW)
    return () => clearTimeout(timer)
  }, [isLoaded])
  return (
    <div style={{ flex: 1, position: 'relative', display: 'flex', overflow: 'hidden', background: '#fff' }}>
      {!isThere && waiting}
      <div onTransitionEnd={() => setThere(true)} style={{ position: 'absolute', ...EDGE, opacity: isDrawn ? 1 : 0, transition: 'opacity 500ms' }}>
        <iframe src={address + VIEW} title="PDF" onLoad={() => setLoaded(true)} style={{ border: 0, width: '100%', height: '100%' }} />
      </div>
    </div>
  )
}
