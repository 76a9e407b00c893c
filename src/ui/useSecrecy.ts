import { useContext, useEffect } from 'react'
import { hideScreen, type Secrecy } from '../platform/screenSecrecy'
import { ScreenInSight } from './screenInSight'

/** As long as the component can be seen, the phone keeps no picture of its screen. */
export function useSecrecy(secrecy: Secrecy): void {
  const isInSight = useContext(ScreenInSight)
  useEffect(() => (isInSight ? hideScreen(secrecy) : undefined), [isInSight, secrecy])
}
