/*
 * Draws the head of an invoice in a pane: picture, title, number, standing and sum. The lot number
 * decides much of it: with one there is a picture, the number links to the lot, and the yard is
 * named; without one the number is plain text. The caller supplies standing and amount, because a
 * closed invoice shows its total as paid, while an open one may show what is left. isLow selects a
 * flatter form that leaves height for a document below.
 */
import { StyleSheet, View } from 'react-native'
import { ordinaryLetters } from '../../../i18n/ordinaryLetters'
import type { Navigator } from '../../../shell/Navigator'
import { DottedLine } from '../../../ui/DottedLine'
import { LotThumbnail } from '../../../ui/LotThumbnail'
import { MarkedWord } from '../../../ui/MarkedWord'
import { useRoomWidth } from '../../../ui/roomWidth'
import { Standing, type StandingProps } from '../../../ui/Standing'
import { Text } from '../../../ui/Text'
import { theme } from '../../../ui/theme'
import { Sum } from '../Sum'
import { useMoneyQuery } from '../useMoneyQuery'
import { invoiceNumberText } from './invoiceFacts'
import type { Invoice } from './readInvoice'

interface InvoiceHeadProps {
  invoice: Invoice
  navigator: Navigator
  /**
   * Worked out by the caller; the head does not check it against the state of the invoice.
   */
  standing: StandingProps
  /** In cents. */
  amount: number
  /** Leaves room for the paper below. */
  isLow?: boolean
}

/** In a narrower pane a large picture would push the words below it. */
const ROOM_FOR_PICTURE = 520

/** What an invoice beside its list is for, and what it comes to. */
export function InvoiceHead({ invoice, navigator, standing, amount, isLow }: InvoiceHeadProps) {
  // The currency is the payer's; the amount is shown in it without conversion.
  const { payer: { currency } } = useMoneyQuery('invoices')
  const { title, lotNumber, record: { thumbnail, yardName } } = invoice
  // The room is checked first, so a narrow pane gets 144 even when isLow is set. From 520 on the
  // width is 160 when low and 216 otherwise.
  const pictureWidth = useRoomWidth() < ROOM_FOR_PICTURE ? 144 : isLow ? 160 : 216
  return (
    <View style={[styles.head, isLow && styles.low]}>
      {lotNumber && <LotThumbnail source={thumbnail} width={pictureWidth} />}
      <View style={styles.words}>
        <Text variant="heading" heading={2}>
          {title}
        </Text>
        <DottedLine>
          {lotNumber ? (
            <MarkedWord text={invoiceNumberText(invoice)} mark="chevron-right" onPress={() => navigator.push('LOTDETAILS', { id: lotNumber })} testId="openLot" />
          ) : (
            <Text variant="small" color="textMuted">
              {invoiceNumberText(invoice)}
            </Text>
          )}
          {lotNumber && yardName && <Text variant="small" color="textMuted">{ordinaryLetters.place(yardName)}</Text>}
        </DottedLine>
        <View style={[styles.due, isLow && styles.dueBeside]}>
          <Standing {...standing} />
          <Sum variant="title" cents={amount} currency={currency} />
        </View>
      </View>
    </View>
  )
}

const { spacing } = theme

/**
 * The later style wins, so low takes away the padding of head; the closed invoice's pane has
 * padding of its own around it. In dueBeside the reversed row with flex-end packs both to the
 * left, where text runs left to right: the sum first, the standing after it, although the standing
 * comes first in the tree.
 */
const styles = StyleSheet.create({
  head: { flexDirection: 'row', flexWrap: 'wrap', gap: 20, padding: spacing.md },
  low: { gap: spacing.md, padding: 0 },
  words: { flexGrow: 1, flexShrink: 1, flexBasis: 200, gap: 4 },
  due: { marginTop: 'auto' },
  dueBeside: { flexDirection: 'row-reverse', justifyContent: 'flex-end', alignItems: 'baseline', flexWrap: 'wrap', columnGap: spacing.ms },
})
