import { createContext, useContext, useEffect, useRef } from 'react'

export interface BarRefreshButton {
  onPress: () => void
  isBusy: boolean
}

/** Shows or takes away the button of the title bar that loads a screen anew. The shell provides it. */
export const BarRefresh = createContext<(button: BarRefreshButton | undefined) => void>(() => {})

/** Offers to load anew from the title bar, where nobody can pull and the screen has no better place for it. */
export function useBarRefresh(refresh: (() => void) | undefined, isBusy: boolean): void {
  const show = useContext(BarRefresh)
  const latest = useRef(refresh)
  useEffect(() => {
    latest.current = refresh
  })
  const isOffered = !!refresh
  useEffect(() => {
    if (isOffered) show({ onPress: () => latest.current?.(), isBusy })
  }, [show, isOffered, isBusy])
  useEffect(() => (isOffered ? () => show(undefined) : undefined), [show, isOffered])
}
