import { useRef } from 'react'

/**
 * For a button whose amount a rival's bid may change between looking and pressing: what stood there when the finger
 * came down counts.
 */
export function useSeenPress<Offer extends object>(offer: Offer, onPress: (seen: Offer) => void) {
  const underFinger = useRef<Offer>(null)
  return {
    /** Else browsers tell of the finger after 50 ms: time enough for a rival. */
    delayPressIn: 0,
    onPressIn: () => void (underFinger.current = offer),
    onPress: () => {
      const seen = underFinger.current ?? offer
      underFinger.current = null
      onPress(seen)
    },
  }
}
