import { useEffect, useEffectEvent, useRef, useState, useSyncExternalStore } from 'react'
import { navigation } from '../../shell/navigation'
import type { Navigator } from '../../shell/Navigator'
import { biddingStore } from './bidding/biddingStore'
import { deliveryEstStore } from './delivery/deliveryEstStore'
import { lotDetailsStore } from './lotDetailsStore'

/**
 * The lot that a lot page shows; for observers. Another lot page may lie over it for a while and take the store: then
 * this one opens its lot anew when it comes back into sight.
 */
export function useOwnLot(navigator: Navigator, firstLot: number) {
  const [ownLot, setOwnLot] = useState(firstLot)
  const isVisible = useSyncExternalStore(navigation.subscribe, () => navigation.isVisible(navigator.screenInstanceID))
  const isOpen = lotDetailsStore.getCurrentLotNumber() === ownLot
  useEffect(() => {
    if (!isVisible || isOpen) return
    lotDetailsStore.resetLotDetailsStore()
    lotDetailsStore.setCurrentLotNumber(ownLot)
    void lotDetailsStore.getLotDetailsFromApi()
  }, [isVisible, isOpen, ownLot])

  const wasVisible = useRef(isVisible)
  useEffect(() => {
    const returns = isVisible && !wasVisible.current
    wasVisible.current = isVisible
    // What was due may have been paid on the screen above.
    if (returns && lotDetailsStore.getLotDetails()?.currentAmountDue) void lotDetailsStore.getLotDetailsFromApi()
  }, [isVisible])

  const leave = useEffectEvent(() => {
    if (!isOpen) return
    biddingStore.resetBiddingStore()
    lotDetailsStore.resetLotDetailsStore()
    deliveryEstStore.resetShippingStore()
  })
  useEffect(() => () => leave(), [])
  return { lotNumber: ownLot, isOpen, turnTo: setOwnLot }
}
