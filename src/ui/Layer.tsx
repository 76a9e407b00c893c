import { useContext, useLayoutEffect, useState, type ReactNode } from 'react'
import { Keyboard } from 'react-native'
import { device } from '../platform/device'
import { layers, type OpenLayer } from './layers'
import { PageContexts } from './PageContext'

let lastId = 0

interface LayerProps extends Omit<OpenLayer, 'id' | 'content'> {
  /** Drawn in another place of the tree: of the contexts above this element those reach it that a `PageContext` sets. */
  children: ReactNode
}

/** Shows its content over all screens, for as long as it is drawn itself. */
export function Layer({ kind, onBack, movesItself, children }: LayerProps) {
  const [id] = useState(() => (lastId += 1))
  const withContexts = useContext(PageContexts)
  // On a phone it would open half behind the keyboard. First of all, since a field of its own may ask for one.
  useLayoutEffect(() => {
    if (kind !== 'toast' && !device.isWeb) Keyboard.dismiss()
  }, [kind])
  useLayoutEffect(
    () => layers.put({ id, kind, onBack, movesItself, content: withContexts(children) }),
    [id, kind, onBack, movesItself, children, withContexts],
  )
  useLayoutEffect(() => () => layers.remove(id), [id])
  return null
}
