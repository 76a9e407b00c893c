import { useContext, useLayoutEffect, useState, type ReactNode } from 'react'
import { layers, type LayerKind } from './layers'
import { PageContexts } from './PageContext'

let lastId = 0

interface LayerProps {
  kind: LayerKind
  /** The back key of the device, the browser's back button or the escape key. */
  onBack?: () => void
  /** Drawn in another place of the tree: of the contexts above this element those reach it that a `PageContext` sets. */
  children: ReactNode
}

/** Shows its content over all screens, for as long as it is drawn itself. */
export function Layer({ kind, onBack, children }: LayerProps) {
  const [id] = useState(() => (lastId += 1))
  const withContexts = useContext(PageContexts)
  useLayoutEffect(
    () => layers.put({ id, kind, onBack, content: withContexts(children) }),
    [id, kind, onBack, children, withContexts],
  )
  useLayoutEffect(() => () => layers.remove(id), [id])
  return null
}
