import { useMemo } from 'react'
import { useAppState } from '../../../state/appStateStore'
import type { LiveLotReader } from './liveLotRows'

const NONE: LiveLotReader['saleHighLights'] = []

/** For whom, and for which site, the facts of a lot are written. */
export function useLotReader(): LiveLotReader {
  const site = useAppState(({ siteConfig }) => siteConfig)
  const isSignedIn = useAppState(({ auth }) => Boolean(auth.user?.isAuthenticated))
  const saleHighLights = useAppState(({ appData }) => appData.saleHighLights) ?? NONE
  return useMemo(() => ({ site, isSignedIn, saleHighLights }), [site, isSignedIn, saleHighLights])
}
