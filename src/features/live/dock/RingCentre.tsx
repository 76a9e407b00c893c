/*
 * Fills the middle of the ring with the one thing that matters at the moment: a wheel while
 * offline, a countdown before the start, the latest bidder's flag and place, or a gavel.
 * RingCentre tries these in a fixed order. Only the countdown keeps state, and it reports its last
 * seconds through a callback.
 */
import { useEffect, useState } from 'react'
import { StyleSheet } from 'react-native'
import { Icon } from '../../../ui/Icon'
import { Text } from '../../../ui/Text'
import { theme } from '../../../ui/theme'
import { Wheel } from '../../../ui/Wheel'
import { Flag } from '../places/Flag'
import { getBidderFlag, getBidderLocation } from '../places/bidderPlace'
import type { PlacedBid, SaleState } from '../sale/saleState'

interface RingCentreProps {
  sale: SaleState
  /** Of the ring's inside. */
  size: number
  isOffline: boolean
  viewerCountry: string
  isSignedIn: boolean
  /** Called for each of the last seconds before the first lot. */
  onLastSeconds: () => void
}

/** Who has bid, or how long it still takes. */
export function RingCentre({ sale, size, isOffline, viewerCountry, isSignedIn, onLastSeconds }: RingCentreProps) {
  const bid = sale.block.bids.at(-1)
  // Comes first, so that a lost line hides both the countdown and the bidder.
  if (isOffline) return <Wheel size="large" color={theme.colors.textMuted} />
  if (sale.block.phase === 'waiting' && sale.startsAt) return <StartsIn startsAt={sale.startsAt} onLastSeconds={onLastSeconds} />
  // Covers a lot without bids as well as a bid whose country is not known.
  if (!bid?.country) return <Icon name="gavel" size={size * 0.45} color={theme.colors.textMuted} />
  return <Bidder bid={bid} size={size} viewerCountry={viewerCountry} isSignedIn={isSignedIn} />
}

interface BidderProps extends Pick<RingCentreProps, 'size' | 'viewerCountry' | 'isSignedIn'> {
  bid: PlacedBid
}

function Bidder({ bid: { region, country }, size, viewerCountry, isSignedIn }: BidderProps) {
  // A place of several words may take two lines; a single word stays on one.
  const place = getBidderLocation(region, country, viewerCountry, isSignedIn)
  return (
    <>
      <Flag name={getBidderFlag(region, country, viewerCountry)} size={size * 0.45} />
      <Text variant="captionStrong" center numberOfLines={place.includes(' ') ? 2 : 1} style={{ maxWidth: size * 0.92 }}>
        {place}
      </Text>
    </>
  )
}

const LAST_SECONDS = 11

const twoDigits = (value: number) => String(value).padStart(2, '0')

/** "05", "01:05" or "1:02:05". */
function formatSeconds(seconds: number): string {
  // Up to 11 the number stands alone and is drawn large; 12 becomes "00:12".
  if (seconds <= LAST_SECONDS) return String(seconds)
  // 3725 seconds give 1 hour and 62 % 60 = 2 minutes, so "1:02:05". Zero hours are left out.
  const [hours, minutes] = [Math.floor(seconds / 3600), Math.floor(seconds / 60) % 60]
  return [...(hours ? [String(hours)] : []), twoDigits(minutes), twoDigits(seconds % 60)].join(':')
}

function StartsIn({ startsAt, onLastSeconds }: { startsAt: number; onLastSeconds: () => void }) {
  // Rounded up, so 10.2 seconds show as 11 and zero appears only when the time has come.
  const secondsLeft = () => Math.max(0, Math.ceil((startsAt - Date.now()) / 1000))
  const [seconds, setSeconds] = useState(secondsLeft)
  useEffect(() => {
    // Reckoned from the clock at every tick, so late ticks do not add up.
    const timer = setInterval(() => setSeconds(Math.max(0, Math.ceil((startsAt - Date.now()) / 1000))), 1000)
    return () => clearInterval(timer)
  }, [startsAt])
  useEffect(() => {
    // Runs when the number changes, and also on mounting within the last seconds. Zero is not
    // reported.
    if (seconds > 0 && seconds <= LAST_SECONDS) onLastSeconds()
  }, [seconds, onLastSeconds])
  return (
    <Text variant={seconds > LAST_SECONDS ? 'subheading' : 'display'} role="timer" style={styles.figures}>
      {formatSeconds(seconds)}
    </Text>
  )
}

const styles = StyleSheet.create({
  figures: { fontVariant: ['tabular-nums'] },
})
