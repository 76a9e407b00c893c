/*
 * Draws one row for a lot in the list of a running or waiting sale, and the bones that hold its
 * place while the sale loads. Price, standing, place and next maximum come in as props; the row
 * turns them into texts, a ground colour and a button. It is memoised, so it is drawn again only
 * when a prop changes identity or the width of the room does. Row and bones share the styles and
 * the picture width, which keeps the list from jumping when the lots arrive.
 */
import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import { dateTimeUtils } from '../../../i18n/dateTimeUtils'
import { dotted } from '../../../i18n/dotted'
import { i18n } from '../../../i18n/i18n'
import { labelled } from '../../../i18n/labelled'
import { ordinaryLetters } from '../../../i18n/ordinaryLetters'
import { calledLotText } from '../../../lots/lotNumberText'
import type { LiveLotRecord } from '../../../services/liveLotConverter'
import { BrandButton } from '../../../ui/BrandButton'
import { Icon } from '../../../ui/Icon'
import { LotThumbnail } from '../../../ui/LotThumbnail'
import { useRoomWidth } from '../../../ui/roomWidth'
import { Skeleton } from '../../../ui/Skeleton'
import { Text } from '../../../ui/Text'
import { theme } from '../../../ui/theme'
import { Touchable } from '../../../ui/Touchable'
import { getTestProperty } from '../../../ui/uiUtils'

const { colors, tones, spacing } = theme

interface UpcomingLotRowProps {
  lot: LiveLotRecord
  /** 0 is the lot on the block. */
  position: number
  price: number
  /**
   * Leading means that the member's maximum is the highest, trailing that there is a maximum but
   * somebody else is ahead. Undefined shows no thumb and leaves the ground neutral.
   */
  standing?: 'leads' | 'trails'
  /** Where it stands, if that is not told by the sale. */
  place?: string
  /** Every row has room for the button, which comes and goes with what the member may do. */
  takesMaxBids: boolean
  /** The next maximum that the member could place; undefined when the lot takes none from him. */
  nextMaxBid?: number
  isWatched: boolean
  /**
   * The page of this lot is open beside the list. The row shows it by its ground, but only where
   * no standing colours it.
   */
  isOpen: boolean
  withVat: boolean
  /**
   * Both handlers are given the lot, so the list can hand the same function to all rows; a new
   * closure for each row would undo the memo.
   */
  onPress: (lot: LiveLotRecord, position: number) => void
  onMaxBid: (lot: LiveLotRecord) => void
}

/** The list of an upright tablet has smaller pictures. */
function useRowShape() {
  // A room of 339 gets pictures 84 wide, one of 340 already those of 104.
  const isNarrow = useRoomWidth() < 340
  return { isNarrow, pictureWidth: isNarrow ? 84 : 104 }
}

/** About a minute for each lot. */
const positionText = (position: number) =>
  position === 0 ? i18n.translate('liveBid.onTheBlock') : position === 1 ? i18n.translate('liveBid.upNext') : dateTimeUtils.minutesText(position)

/** A lot that is still to come in the sale. */
export const UpcomingLotRow = memo(function UpcomingLotRow(props: UpcomingLotRowProps) {
  const { lot, position, price, standing, place, takesMaxBids, nextMaxBid, isWatched, isOpen, withVat, onPress, onMaxBid } = props
  const { lotNumber, itemNumber, description, currencyCode, pictures } = lot
  const money = (amount: number) => i18n.formatCurrency(amount, currencyCode)
  const { isNarrow, pictureWidth } = useRowShape()
  // Read out twice over: as the last part of the row's label and as the label of the thumb.
  const standingText = standing && i18n.translate(standing === 'leads' ? 'bidStatus.B' : 'bidStatus.C')
  // Compared with undefined, not by truth, so that an amount of 0 would still bring the button. A
  // member who trails reads the amount that is needed now; others are only invited to place a
  // maximum. Without an amount this is false, and both the button and the action below are left
  // out.
  const maxBidText = nextMaxBid !== undefined
    && (standing === 'trails' ? labelled(i18n.translate('global.maxBid'), money(nextMaxBid)) : i18n.translate('global.placeMaxBid'))
  // A maximum is on its way and not yet answered. The button stays but is busy, and the
  // accessibility action goes, so that no second one is started meanwhile.
  const isSending = lot.sentMaxBid !== undefined
  // For an iPhone's screen reader the row is one thing, and what is pressed inside it does not exist.
  const action = maxBidText && !isSending && {
    accessibilityActions: [{ name: 'placeMaxBid', label: maxBidText }],
    // The row offers a single action, so the name in the event need not be asked. When there is
    // nothing to offer, the constant is falsy and spreading it adds no properties.
    onAccessibilityAction: () => onMaxBid(lot),
  }
  // The standing goes before the open page: a lot that the member leads keeps the success tone
  // even while its page is open. Pressing covers either.
  const ground = standing === 'leads' ? tones.success.soft : standing === 'trails' ? tones.danger.soft : isOpen ? colors.chosenSoft : colors.surface
  return (
    <Touchable
      role="link"
      aria-label={[ordinaryLetters.vehicle(description), positionText(position), money(price), standingText].filter(Boolean).join(', ')}
      onPress={() => onPress(lot, position)}
      {...action}
      style={({ pressed }) => [styles.row, isNarrow && styles.narrow, { backgroundColor: pressed ? colors.sunken : ground }]}
      {...getTestProperty(`upcomingLot_${lotNumber}`)}
    >
      <LotThumbnail source={pictures[0]?.thumbnail} width={pictureWidth} />
      {isWatched && <View style={styles.watched}><Icon name="heart" size={16} color={tones.danger.solid} label={i18n.translate('home.watchlist')} /></View>}
      <View style={styles.facts}>
        <Text variant="label" numberOfLines={2} style={styles.name} {...getTestProperty('lotDescription')}>
          {ordinaryLetters.vehicle(description)}
        </Text>
        <View style={styles.line}>
          <Text variant="note" color="textMuted" {...getTestProperty('upcominglotNumber')}>
            {dotted([calledLotText(lotNumber), itemNumber])}
          </Text>
          <Text variant="noteStrong" color={position === 0 ? 'chosen' : 'text'} {...getTestProperty('lotStatus')}>{positionText(position)}</Text>
        </View>
        {place && (
          <Text variant="note" color="textMuted" numberOfLines={1}>
            {place}
          </Text>
        )}
        <View style={[styles.amounts, takesMaxBids && styles.withButton]}>
          <Text variant="subheading" style={styles.price}>{money(price)}</Text>
          {standing && (
            <Icon
              name={standing === 'leads' ? 'thumb-up' : 'thumb-down'}
              size={18}
              color={tones[standing === 'leads' ? 'success' : 'danger'].text}
              label={standingText}
            />
          )}
          {withVat && <Text variant="noteStrong" tone="success">{i18n.translate('bidding.addVAT')}</Text>}
          {maxBidText && (
            <BrandButton
              small
              kind="quiet"
              text={maxBidText}
              onSubmit={() => onMaxBid(lot)}
              busy={isSending}
              customContainerStyles={[styles.button, isNarrow && styles.narrowButton]}
              testId="placeMaxBidButton"
            />
          )}
        </View>
      </View>
    </Touchable>
  )
})

/** Stands in for a row, as high as one with a short name, while the sale is loaded. */
export function UpcomingLotBones({ takesMaxBids }: Pick<UpcomingLotRowProps, 'takesMaxBids'>) {
  // A row without maximum bids names its yard, and thus has one line more than a row at the sale's
  // own facility; the second line bone below stands for it.
  const { isNarrow, pictureWidth } = useRowShape()
  return (
    <View style={[styles.row, isNarrow && styles.narrow]}>
      <Skeleton style={[styles.picture, { width: pictureWidth }]} />
      <View style={styles.facts}>
        <Skeleton style={styles.nameBone} />
        <Skeleton style={styles.lineBone} />
        {!takesMaxBids && <Skeleton style={styles.lineBone} />}
        <View style={[styles.amounts, takesMaxBids && styles.withButton]}>
          <Skeleton style={styles.priceBone} />
        </View>
      </View>
    </View>
  )
}

/**
 * The minimum heights keep rows steady: 40 leaves room for the button whether it is there or not,
 * 24 suffices where it never comes. The heart lies over the picture, its top of 16 being the row's
 * padding of 12 and 4 more. With a ratio of 4 to 3 a picture 104 wide is 78 high, one of 84 is 63.
 * A minimum width of 0 lets long names shrink into the column instead of widening it.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 14, paddingHorizontal: spacing.md, paddingVertical: 12, borderBottomWidth: 1, borderBottomColor: colors.border },
  narrow: { gap: 10 },
  watched: { position: 'absolute', left: 20, top: 16, padding: 3, borderRadius: theme.radii.round, backgroundColor: colors.surface },
  facts: { flex: 1, minWidth: 0, gap: 2 },
  name: { fontSize: 15, letterSpacing: -0.2 },
  line: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', columnGap: spacing.sm },
  amounts: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 6, minHeight: 24 },
  withButton: { minHeight: 40 },
  price: { fontSize: 18, fontWeight: '700', fontVariant: ['tabular-nums'] },
  button: { maxWidth: '100%', marginLeft: 'auto', paddingHorizontal: 12, backgroundColor: colors.surface, boxShadow: `inset 0 0 0 1px ${colors.border}` },
  narrowButton: { paddingHorizontal: 9 },
  picture: { aspectRatio: 4 / 3, alignSelf: 'flex-start', borderRadius: theme.radii.picture },
  nameBone: { width: '80%', height: 14, marginVertical: 3 },
  lineBone: { width: '60%', height: 12, marginVertical: 3 },
  priceBone: { width: 64, height: 18 },
})
