import { StyleSheet, View } from 'react-native'
import { dotted } from '../../i18n/dotted'
import { i18n } from '../../i18n/i18n'
import { labelled } from '../../i18n/labelled'
import { readsFromRight, rowOfWords } from '../../i18n/readingOrder'
import { RowSigns } from '../../lots/RowSigns'
import type { LotListItem, PaymentListItem } from '../../services/lotListRecords'
import type { AppState } from '../../state/appState'
import { BillRow } from '../../ui/BillRow'
import { BrandButton } from '../../ui/BrandButton'
import { LotRow } from '../../ui/LotRow'
import { MarkedWord } from '../../ui/MarkedWord'
import { Text } from '../../ui/Text'
import { theme } from '../../ui/theme'
import { AddDelivery } from '../delivery/AddDelivery'
import { deliveryState } from '../delivery/deliveryState'
import { describeRow, rowPress, type RowLink } from './describeRow'
import type { ListPage } from './listPages'

interface MemberRowProps {
  row: LotListItem | PaymentListItem
  page: ListPage
  site: AppState['siteConfig']
  roles?: readonly string[]
  onPress: () => void
  onLink: (link: RowLink) => void
  onPay: () => void
  onDelivery: () => void
  /** Somebody has gone to pay it, and nobody knows yet whether it is paid. */
  isUnderWay?: boolean
  /** Shown in the pane beside the list, or marked for payment. */
  isSelected?: boolean
  /** A lot stands open beside the list, with the one loud button. */
  isBesideLot?: boolean
}

/** Their amounts are short; invoices have cents, and longer names for them. */
const BIDS: readonly ListPage[] = ['MYBIDS', 'LOTSLOST']

/** One lot or invoice of the member's own lists. */
export function MemberRow(props: MemberRowProps) {
  const { row, page, site, roles, onPress, onLink, onPay, isSelected = false } = props
  const { title, place, number, facts, amounts, standing, timeLeft, links, isPayable } = describeRow(row, page, site, roles)
  const press = rowPress(row, page, site)
  const [amount, ...otherAmounts] = amounts
  const notes = otherAmounts.map(({ name, text, tone }) => ({ text: `${name} ${text}`, tone }))
  const testId = `row_${row.invoice_number ?? row.lotNumber}`
  const delivery = page === 'LOTSWON' ? deliveryState(row as LotListItem, site) : undefined
  // How something stands comes before what can be done.
  const linkButtons = [...links].sort((one, other) => Number(!one.label) - Number(!other.label)).map((link) => <LinkButton key={link.text + link.opens} link={link} onGround={isSelected} onPress={() => onLink(link)} />)
  const foot = (delivery || links.length > 0 || isPayable) && (
    <>
      {/* The papers have a line of their own, over what can be done. */}
      {delivery && links.length > 0 && <View style={styles.line}>{linkButtons}</View>}
      {delivery && <AddDelivery state={delivery} onOpen={props.onDelivery} />}
      {!delivery && linkButtons}
      {isPayable && <BrandButton small kind={props.isBesideLot ? 'quiet' : 'main'} onGround={isSelected} text={i18n.translate('paymentStatus.payNow')} onSubmit={onPay} testId="payNow" />}
    </>
  )
  if (press === 'select') {
    return (
      <BillRow
        title={title}
        number={number}
        amount={[amount.text, amount.code].filter(Boolean).join(' ')}
        standing={
          props.isUnderWay
            ? { text: i18n.translate('paymentStatus.paymentPending'), tone: 'info' }
            : (standing ?? { note: dotted([place, ...facts, ...notes.map(({ text }) => text.replaceAll(' ', '\u00a0'))]) })
        }
        picture={row.lotImageSmall}
        ticked={isSelected}
        onPress={onPress}
        foot={foot}
        testId={testId}
      />
    )
  }
  return (
    <LotRow
      title={title}
      picture={row.lotImageSmall}
      facts={[place, number, ...facts]}
      standing={standing}
      timeLeft={timeLeft}
      amount={amount && { ...amount, isNameBelow: !BIDS.includes(page) }}
      notes={notes}
      onPicture={<RowSigns lot={row} />}
      selected={isSelected}
      onPress={press && onPress}
      foot={foot}
      testId={testId}
    />
  )
}

/** A state with its name stands in the line; other links are buttons at the end. */
function LinkButton({ link, onGround, onPress }: { link: RowLink; onGround: boolean; onPress: () => void }) {
  if (!link.label) return <BrandButton kind="quiet" small onGround={onGround} text={link.text} onSubmit={onPress} />
  return (
    <View style={[styles.state, rowOfWords(), readsFromRight() && styles.fromRight]}>
      <Text variant="note" color="textMuted">
        {labelled(link.label, '').trimEnd()}
      </Text>
      <MarkedWord text={link.text} mark="info" variant="noteStrong" label={labelled(link.label, link.text)} onPress={onPress} />
    </View>
  )
}

const styles = StyleSheet.create({
  line: { width: '100%', flexDirection: 'row', flexWrap: 'wrap', gap: theme.spacing.sm },
  // A long state takes a second line, and leaves the button beside it.
  state: { flexGrow: 1, flexShrink: 1, flexBasis: 140, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: theme.spacing.xs },
  fromRight: { justifyContent: 'flex-end' },
})
