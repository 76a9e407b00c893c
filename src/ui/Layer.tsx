import { useContext, useLayoutEffect, useState, type ReactNode } from 'react'
import { Keyboard } from 'react-native'
import { device } from '../platform/device'
import { layers, type OpenLayer } from './layers'
import { PageContexts } from './PageContext'

let lastId = 0

export const newLayerId = () => (lastId += 1)

interface LayerProps extends Omit<OpenLayer, 'id' | 'content'> {
  /** Shared by layers of which one takes the place of the other: what is drawn there then changes, and does not come up anew. */
  id?: number
  /** Drawn in another place of the tree: of the contexts above this element those reach it that a `PageContext` sets. */
  children: ReactNode
}

/** Shows its content over all screens, for as long as it is drawn itself. */
export function Layer({ id: sharedId, kind, onBack, movesItself, step, children }: LayerProps) {
  const [ownId] = useState(newLayerId)
  const id = sharedId ?? ownId
  const withContexts = useContext(PageContexts)
  // On a phone it would open half behind the keyboard. First of all, since a field of its own may ask for one.
  useLayoutEffect(() => {
    if (kind !== 'toast' && !device.isWeb) Keyboard.dismiss()
  }, [kind])
  useLayoutEffect(
    () => layers.put({ id, kind, onBack, movesItself, step, content: withContexts(children) }),
    [id, kind, onBack, movesItself, step, children, withContexts],
  )
  useLayoutEffect(() => () => layers.remove(id), [id])
  return null
}
