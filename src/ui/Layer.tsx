import { useLayoutEffect, useState, type ReactNode } from 'react'
import { layers, type LayerKind } from './layers'

let lastId = 0

interface LayerProps {
  kind: LayerKind
  /** The back key of the device, the browser's back button or the escape key. */
  onBack?: () => void
  /** Drawn in another place of the tree, so contexts set above this element do not reach it. */
  children: ReactNode
}

/** Shows its content over all screens, for as long as it is drawn itself. */
export function Layer({ kind, onBack, children }: LayerProps) {
  const [id] = useState(() => (lastId += 1))
  useLayoutEffect(() => layers.put({ id, kind, onBack, content: children }), [id, kind, onBack, children])
  useLayoutEffect(() => () => layers.remove(id), [id])
  return null
}
