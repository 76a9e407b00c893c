/*
 * Gives a lot page a function that shows the pickup notice at most once for as long as the page
 * stays mounted.
 */
import { useCallback, useRef } from 'react'
import { i18n } from '../../i18n/i18n'
import { labelled } from '../../i18n/labelled'
import type { LotRecord } from '../../lots/lotRecord'
import { showAlert } from '../../platform/alert'
import { appStateStore } from '../../state/appStateStore'

/** Members are told once a visit that a lot of the seller programme is fetched from its owner. */
export function useSellersNotice() {
  // A ref rather than state: setting it draws nothing anew, and the callback can stay the same
  // function throughout.
  const isTold = useRef(false)
  return useCallback(({ kivoAppUser, offsiteOwnerDetails }: LotRecord) => {
    // A lot that does not qualify leaves the notice unspent for a later one.
    if (isTold.current || !kivoAppUser || !appStateStore.getState().siteConfig.announcesPickupAtSeller) return
    isTold.current = true
    const { ownerVehicleCity, ownerVehicleZipcode } = offsiteOwnerDetails ?? {}
    const place = labelled(i18n.translate('lotdetails.lotInfo.physicalLocation'), `${ownerVehicleCity} (${ownerVehicleZipcode})`)
    const text = i18n.translate('lotdetails.lotInfo.offsite.description')
    // Without a city the place is left out and the description stands alone.
    showAlert(i18n.translate('lotdetails.lotInfo.offsite.title'), ownerVehicleCity ? `${text}\n\n${place}` : text, [
      { text: i18n.translate('global.ok') },
    ])
  }, [])
}
