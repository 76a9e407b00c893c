import { useMemo } from 'react'
import type { LiveLotReader } from '../../../lots/facts/lotOnBlock'
import { useAppState } from '../../../state/appStateStore'

const NONE: LiveLotReader['saleHighLights'] = []
const NOBODY = {}

/** For whom, and for which site, the facts of a lot are written. */
export function useLotReader(): LiveLotReader {
  const site = useAppState(({ siteConfig }) => siteConfig)
  const member = useAppState(({ auth }) => auth.user) ?? NOBODY
  const saleHighLights = useAppState(({ appData }) => appData.saleHighLights) ?? NONE
  return useMemo(() => ({ site, member, saleHighLights }), [site, member, saleHighLights])
}
