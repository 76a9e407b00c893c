import { useEffect, useState } from 'react'
import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { i18n } from '../../../i18n/i18n'
import type { TextKey } from '../../../i18n/textKey'
import { Icon } from '../../../ui/Icon'
import type { IconName } from '../../../ui/iconPaths'
import { Text } from '../../../ui/Text'
import { theme, type Tone } from '../../../ui/theme'
import { Flag } from '../places/Flag'
import { getBidderFlag, getBidderLocation } from '../places/bidderPlace'
import type { MeterSign, PlacedBid, SaleState } from '../sale/saleState'

const SIGNS: Record<MeterSign, { icon: IconName; text: TextKey; tone: Tone }> = {
  getReady: { icon: 'clock', text: 'liveBid.getReady', tone: 'info' },
  monsterBid: { icon: 'lightning', text: 'liveBid.monsterBid', tone: 'info' },
  monsterWinning: { icon: 'lightning', text: 'liveBid.monsterBid', tone: 'success' },
  monsterOutbid: { icon: 'lightning', text: 'liveBid.monsterBid', tone: 'danger' },
  bonusTime: { icon: 'clock', text: 'liveBid.bonusTime', tone: 'warning' },
  sold: { icon: 'gavel', text: 'saleStatus.4', tone: 'neutral' },
  soldOnApproval: { icon: 'gavel', text: 'saleStatus.3', tone: 'neutral' },
  youWon: { icon: 'trophy', text: 'liveBid.youWon', tone: 'success' },
}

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

/** Who has bid, what has just happened, or how long it still takes. */
export function RingCentre({ sale, size, isOffline, viewerCountry, isSignedIn, onLastSeconds }: RingCentreProps) {
  const sign = usePresentSign(sale.signs)
  const bid = sale.block.bids.at(-1)
  if (isOffline) return <ActivityIndicator size="large" color={theme.colors.textMuted} />
  if (sale.block.phase === 'waiting' && sale.startsAt) return <StartsIn startsAt={sale.startsAt} onLastSeconds={onLastSeconds} />
  if (sign) return <Sign sign={sign} size={size} />
  if (!bid?.country) return <Icon name="gavel" size={size * 0.45} color={theme.colors.textMuted} />
  return <Bidder bid={bid} size={size} viewerCountry={viewerCountry} isSignedIn={isSignedIn} />
}

/** Turns to the next sign when the time of one is over. */
function usePresentSign(signs: SaleState['signs']): MeterSign | undefined {
  /** Everything that had its time up to here. */
  const [past, setPast] = useState(0)
  const present = signs.find(({ until }) => until > past)
  const until = present?.until
  useEffect(() => {
    if (!until) return
    const timer = setTimeout(() => setPast(until), until - Date.now())
    return () => clearTimeout(timer)
  }, [until])
  return present?.sign
}

function Sign({ sign, size }: { sign: MeterSign; size: number }) {
  const { icon, text, tone } = SIGNS[sign]
  return (
    <View style={[styles.sign, { width: size, height: size, borderRadius: size / 2, backgroundColor: theme.tones[tone].solid }]}>
      <Icon name={icon} size={size * 0.34} color={theme.colors.inverse} />
      <Text variant="captionStrong" color="inverse" center numberOfLines={2} style={styles.signText}>
        {i18n.translate(text)}
      </Text>
    </View>
  )
}

interface BidderProps extends Pick<RingCentreProps, 'size' | 'viewerCountry' | 'isSignedIn'> {
  bid: PlacedBid
}

function Bidder({ bid: { region, country }, size, viewerCountry, isSignedIn }: BidderProps) {
  return (
    <>
      <Flag name={getBidderFlag(region, country, viewerCountry)} size={size * 0.45} />
      <Text variant="captionStrong" numberOfLines={1} style={{ maxWidth: size * 0.92 }}>
        {getBidderLocation(region, country, viewerCountry, isSignedIn)}
      </Text>
    </>
  )
}

const LAST_SECONDS = 11

const twoDigits = (value: number) => String(value).padStart(2, '0')

/** "05", "01:05" or "1:02:05". */
function formatSeconds(seconds: number): string {
  if (seconds <= LAST_SECONDS) return String(seconds)
  const [hours, minutes] = [Math.floor(seconds / 3600), Math.floor(seconds / 60) % 60]
  return [...(hours ? [String(hours)] : []), twoDigits(minutes), twoDigits(seconds % 60)].join(':')
}

function StartsIn({ startsAt, onLastSeconds }: { startsAt: number; onLastSeconds: () => void }) {
  const secondsLeft = () => Math.max(0, Math.ceil((startsAt - Date.now()) / 1000))
  const [seconds, setSeconds] = useState(secondsLeft)
  useEffect(() => {
    const timer = setInterval(() => setSeconds(Math.max(0, Math.ceil((startsAt - Date.now()) / 1000))), 1000)
    return () => clearInterval(timer)
  }, [startsAt])
  useEffect(() => {
    if (seconds > 0 && seconds <= LAST_SECONDS) onLastSeconds()
  }, [seconds, onLastSeconds])
  return (
    <Text variant={seconds > LAST_SECONDS ? 'subheading' : 'display'} role="timer" style={styles.figures}>
      {formatSeconds(seconds)}
    </Text>
  )
}

const styles = StyleSheet.create({
  sign: { alignItems: 'center', justifyContent: 'center', gap: 2, paddingHorizontal: 6 },
  signText: { lineHeight: 13, letterSpacing: -0.2 },
  figures: { fontVariant: ['tabular-nums'] },
})
