/*
 * Draws the controls of a signed-in member: the amount between two step buttons, the Ved4U and bid
 * buttons, and a line of notes below. The sale state brings the amounts, while the store decides
 * whether the amount may be bid and carries out the presses. From these the component derives a
 * few flags at the top of each render, and they set colours, labels and disabled states together.
 * Text widths are estimated from letter counts instead of being measured, so the layout is settled
 * in the first render.
 */
import { observer } from 'mobx-react-lite'
import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { i18n } from '../../../i18n/i18n'
import { labelled } from '../../../i18n/labelled'
import { showAlert } from '../../../platform/alert'
import { device } from '../../../platform/device'
import { useAppState } from '../../../state/appStateStore'
import { Icon } from '../../../ui/Icon'
import { MarkedWord } from '../../../ui/MarkedWord'
import { scaledFontSize } from '../../../ui/scaledFontSize'
import { Text } from '../../../ui/Text'
import { theme } from '../../../ui/theme'
import { Touchable } from '../../../ui/Touchable'
import { getTestProperty } from '../../../ui/uiUtils'
import { useAnnouncement } from '../../../ui/useAnnouncement'
import { Wheel } from '../../../ui/Wheel'
import type { LiveAuctionStore } from '../LiveAuctionStore'
import { lotOnBlock, type SaleState } from '../sale/saleState'
import { bidNote } from './bidNote'
import { dockStyles } from './dockStyles'
import { StepButton } from './StepButton'
import { useSeenPress } from './useSeenPress'

const { colors } = theme

interface BidControlsProps {
  store: LiveAuctionStore
  sale: SaleState
  /** Without a line, or once the lot is sold, no amount stands on the buttons. */
  hasOffer: boolean
  /**
   * Room inside the padding: Dock takes spacing.md off both sides before passing it. The font
   * sizes and the test for two lines are reckoned from it.
   */
  width: number
  /**
   * Follows from the width of the whole dock, not from the width above, which is smaller by the
   * padding or is that of the side column.
   */
  isNarrow: boolean
}

/**
 * Average width assumed for a letter of the notes. It feeds both the width of the broken currency
 * text and the decision to use two lines.
 */
const LETTER_WIDTH = 7

/** What a text takes at least when it may be broken once. */
function widthOfTwoLines(text: string): number {
  // For a break at each space, the length of the longer of the two lines. "All bids in INR" has
  // spaces at 3, 8 and 11, which gives 11, 8 and 11.
  const breaks = [...text.matchAll(/ /g)].map(({ index }) => Math.max(index, text.length - index - 1))
  // The best break wins, here 8 letters or 56 wide. A text without spaces cannot be broken, so its
  // full length counts.
  return Math.min(text.length, ...breaks) * LETTER_WIDTH
}

/**
 * Milliseconds for which a revealed notice keeps the currency off the line.
 */
const TIME_TO_READ = 10_000

/**
 * True from the moment a notice arrives until its time to read is over. Notices are compared by
 * identity, so a new object counts as unread even with the same content, while the same object
 * must be passed on between renders or the timer would start again each time.
 */
function useIsUnread(notice: object | undefined): boolean {
  const [read, setRead] = useState<object>()
  useEffect(() => {
    if (!notice) return
    const timer = setTimeout(() => setRead(notice), TIME_TO_READ)
    return () => clearTimeout(timer)
  }, [notice])
  return !!notice && notice !== read
}

/** Amount, bid and Ved4U. Nothing here ever moves: what cannot be pressed turns grey in its place. */
export const BidControls = observer(function BidControls({ store, sale, hasOffer, width, isNarrow }: BidControlsProps) {
  const { bidAmount, nextBid, block, ved4U } = sale
  const site = useAppState(({ siteConfig }) => siteConfig)
  // The check concerns the amount now chosen, so stepping up or down can change both the
  // permission and the reason shown in the note.
  const { isAllowed, reason } = store.check(bidAmount)
  const canBid = isAllowed && store.isBiddingOpen
  // Tied to canBid so that the wheel does not turn on a button that is grey anyway.
  const isBusy = canBid && store.isBidUnderWay
  // Above the lowest next bid. It enables the minus button and Ved4U and changes the word on the
  // bid button; at the next bid itself there is nothing to step down to.
  const isRaised = bidAmount > nextBid
  const amount = i18n.formatCurrency(bidAmount, store.currencyCode)
  // Long amounts are written smaller, never cut.
  const [side, step] = isNarrow ? [84, 64] : [104, 84]
  // What is left between the two step buttons: at a width of 320 with steps of 84 it is 320 - 168
  // - 16 = 136. The step widths repeat those in StepButton and must change with them.
  const boxSize = scaledFontSize(amount, 20, width - 2 * step - 16, 13)
  const sumSize = scaledFontSize(amount, 25, width - side - 28, 15)
  // While the member is winning, the button has no primary ground, so the ink must be the ordinary
  // text colour to stay legible.
  const ink = !canBid ? 'textDisabled' : store.isWinning ? 'text' : 'onPrimary'
  const note = bidNote({ sale, site, reason, notice: store.ownBid.notice, currencyCode: store.currencyCode, lot: lotOnBlock(sale), isMember: store.isMember })
  const { news = '', amount: noteAmount = '' } = note
  // News and amount are spoken as one sentence; empty parts drop out, so there is no stray space.
  useAnnouncement([news, noteAmount].filter(Boolean).join(' '))
  // Only the currency gives way to an unread revelation; the news itself stays when the time is
  // over.
  const currency = useIsUnread(note.revealed) ? '' : note.currency
  // With 15 letters of currency, 20 of news and 8 of amount this is 43 * 7 + 24 = 325, which no
  // longer fits into 320. A currency text alone does not count as two lines.
  const hasTwoLines = news !== '' && (currency.length + news.length + noteAmount.length) * LETTER_WIDTH + 24 > width
  // Beside the currency they are small.
  const isTight = hasTwoLines && currency !== ''
  // Both buttons share this offer, the lot and amount of the present render, so they refer to the
  // same thing the member sees.
  const offer = { lotNumber: block.lotNumber, amount: bidAmount }
  const bidPress = useSeenPress(offer, store.bid)
  const ved4UPress = useSeenPress(offer, store.turnVed4UOn)

  return (
    <View style={dockStyles.controls}>
      <View style={dockStyles.steps}>
        <StepButton type="minus" disabled={!canBid || !isRaised} onPress={store.lower} isNarrow={isNarrow} />
        <Text variant="heading" color={canBid ? 'text' : 'textDisabled'} center numberOfLines={1} style={[dockStyles.amount, { fontSize: boxSize }]} {...getTestProperty('LiveAuction_bidAmount')}>
          {hasOffer && amount}
        </Text>
        <StepButton type="plus" disabled={!canBid || !store.canRaise} onPress={store.raise} isNarrow={isNarrow} />
      </View>
      <View style={dockStyles.press}>
        <Ved4UButton isOn={Boolean(ved4U)} disabled={!canBid || !isRaised} press={ved4UPress} isNarrow={isNarrow} />
        <Touchable
          {...bidPress}
          disabled={!canBid || isBusy}
          aria-busy={isBusy}
          style={({ pressed }) => [
            dockStyles.button,
            dockStyles.main,
            canBid && !store.isWinning && { backgroundColor: pressed ? colors.primaryPressed : colors.primary },
            canBid && store.isWinning && pressed && styles.pressedQuiet,
          ]}
          {...getTestProperty(canBid ? (isRaised ? 'monsterBid' : 'bidEligible') : 'bidNotEligible')}
        >
          <Text variant="label" color={ink} style={[styles.word, isBusy && styles.unseen]}>
            {i18n.translate(hasOffer && isRaised ? 'liveBid.monsterBid' : 'global.bid')}
          </Text>
          {hasOffer && (
            <Text color={ink} numberOfLines={1} style={[styles.sum, { fontSize: sumSize }, isBusy && styles.unseen]}>
              {amount}
            </Text>
          )}
          {isBusy && (
            <View style={styles.wheel} aria-hidden>
              <Wheel color={colors[ink]} />
            </View>
          )}
        </Touchable>
      </View>
      <View style={[dockStyles.said, hasTwoLines && styles.twoLines]}>
        {currency !== '' && (
          <Text
            variant={isTight ? 'caption' : 'note'}
            color="textMuted"
            style={isTight ? [styles.small, { width: widthOfTwoLines(currency) }] : dockStyles.saidText}
          >
            {currency}
          </Text>
        )}
        {!note.news && isRaised && canBid && site.explainsWaysToBid && (
          <View style={styles.ways}>
            <MarkedWord text={waysToBid()} mark="info" variant="note" color="textMuted" textStyle={dockStyles.saidText} onPress={explainWaysToBid} testId="displayToolTip" />
          </View>
        )}
        {note.news && (
          <Text
            role="status"
            aria-live={device.isWeb ? 'polite' : undefined}
            variant={note.tone ? (isTight ? 'captionStrong' : 'noteStrong') : isTight ? 'caption' : 'note'}
            color={note.tone ? 'text' : 'textMuted'}
            tone={note.tone}
            numberOfLines={2}
            style={[styles.news, isTight && styles.small]}
            {...getTestProperty('LiveAuction_note')}
          >
            {note.news}
            {noteAmount !== '' && (
              // Within the words it stands behind them in every direction of reading.
              <Text variant="noteStrong" tone={note.tone} figures style={isTight ? styles.small : dockStyles.saidText}>
                {` ${noteAmount}`}
              </Text>
            )}
          </Text>
        )}
      </View>
    </View>
  )
})

/**
 * Literal keys, because explainWaysToBid builds the key of each explanation from them. Their order
 * is also that of the title and the paragraphs.
 */
const WAYS_TO_BID = ['liveBid.ved4U', 'liveBid.monsterBid'] as const

/**
 * A function, so that the words are looked up when they are needed and not once when the module
 * loads.
 */
const waysToBid = () => i18n.inSequence(WAYS_TO_BID.map((key) => i18n.translate(key)))

/**
 * The title repeats the words that were pressed, and each way to bid gets its own paragraph.
 */
function explainWaysToBid() {
  const explanations = WAYS_TO_BID.map((key) => labelled(i18n.translate(key), i18n.translate(`${key}.toolTip.description`)))
  showAlert(waysToBid(), explanations.join('\n\n'), [{ text: i18n.translate('global.ok') }])
}

interface Ved4UButtonProps {
  isOn: boolean
  disabled: boolean
  /**
   * Made by the hook in BidControls and spread onto the button, so the press handling is the same
   * as for the bid button.
   */
  press: ReturnType<typeof useSeenPress>
  isNarrow: boolean
}

function Ved4UButton({ isOn, disabled, press, isNarrow }: Ved4UButtonProps) {
  // Being on outranks being disabled: the button keeps its chosen colour even when it cannot be
  // pressed.
  const ink = isOn ? colors.chosen : disabled ? colors.textDisabled : colors.text
  return (
    <Touchable
      {...press}
      disabled={disabled}
      chosen={isOn}
      style={({ pressed }) => [dockStyles.button, dockStyles.side, isNarrow && dockStyles.narrowSide, pressed && styles.pressedQuiet, isOn && styles.isOn]}
      {...getTestProperty(isOn ? 'enableVed4U' : 'disableVed4U')}
    >
      <Icon name="lightning" size={20} color={ink} />
      <Text variant="label" center style={[styles.ved4U, { color: ink }]}>
        {i18n.translate(isOn ? 'liveBid.updateVed4U' : 'liveBid.ved4U')}
      </Text>
    </Touchable>
  )
}

/**
 * While a bid is under way its words turn invisible but still take up their room, and the wheel
 * lies over them, so the button does not change size.
 */
const styles = StyleSheet.create({
  word: { fontSize: 15 },
  sum: { lineHeight: 30, fontWeight: '700', letterSpacing: -0.5, fontVariant: ['tabular-nums'] },
  // A screen reader still reads them.
  unseen: { opacity: 0 },
  wheel: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  pressedQuiet: { backgroundColor: colors.border },
  isOn: { backgroundColor: colors.chosenSoft, boxShadow: `inset 0 0 0 1.5px ${colors.chosen}` },
  ved4U: { lineHeight: 18 },
  ways: { flexShrink: 1, marginLeft: 'auto' },
  // As far from the buttons above as from the lower edge.
  twoLines: { top: 4 },
  small: { lineHeight: 14 },
  news: { flex: 1, textAlign: 'right', lineHeight: 16 },
})
