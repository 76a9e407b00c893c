/*
 * Draws one payment: its sum, a few facts about it, and a card for each invoice that it was split
 * over. The payment comes in complete, so these are drawn at once. For lots, a second query looks
 * up vehicle facts, which are joined to the cards by lot number and appear when they arrive. A
 * failed lookup leaves the cards as they are, only without those facts.
 */
import { useQuery } from '@tanstack/react-query'
import { ScrollView, StyleSheet, View } from 'react-native'
import { fillText } from '../../../i18n/fillText'
import { i18n } from '../../../i18n/i18n'
import { ordinaryLetters } from '../../../i18n/ordinaryLetters'
import type { HistorySummary, PaymentDistribution } from '../../../services/billingRecords'
import { searchApi } from '../../../services/searchApi'
import type { Navigator } from '../../../shell/Navigator'
import { isTablet } from '../../../site/buildSettings'
import { Card } from '../../../ui/Card'
import { FactLines } from '../../../ui/FactLines'
import { MarkedWord } from '../../../ui/MarkedWord'
import { Text } from '../../../ui/Text'
import { theme } from '../../../ui/theme'
import { usePageColumn } from '../../../ui/usePageColumn'
import { amounts } from '../amounts'
import { dayText } from '../dayText'
import { paymentMethodText } from '../paymentMethodText'
import { Sum } from '../Sum'
import { useMoneyQuery } from '../useMoneyQuery'

/**
 * Taken off its object, so it is called without i18n as its receiver and must not depend on this.
 */
const { translate } = i18n

interface LotSummary {
  /**
   * Typed as a number, yet still passed through Number before it serves as a key, because a Map
   * does not treat '123' and 123 as the same key.
   */
  lotNumber: number
  maskedVIN?: string
  yardName?: string
  keys?: string
}

/** Facts of the lots that were paid; whatever the service does not know stays without. */
function useLotSummaries(parts: readonly PaymentDistribution[]) {
  // Other invoice types are left out, as their bill number is not a lot number. A lot that was
  // paid in two parts stays in the list twice.
  const numbers = parts.filter(({ invoiceType }) => invoiceType === 'LOT').map(({ billNumber }) => Number(billNumber))
  const { scope } = useMoneyQuery('payments', 'lots', numbers)
  // Without lots the query is disabled, so no request goes out for an empty list.
  const { data } = useQuery({ ...scope, queryFn: () => loadLotSummaries(numbers), enabled: numbers.length > 0 })
  // While loading, or after a failure, data is undefined and the Map is simply empty. Callers can
  // look up any number and get undefined.
  return new Map(data?.map((lot) => [Number(lot.lotNumber), lot]))
}

async function loadLotSummaries(numbers: readonly number[]): Promise<readonly LotSummary[]> {
  const { data } = await searchApi.getLotSummaries(numbers)
  // An answer that is not an array counts as no lots; otherwise the map call in the hook would
  // throw while drawing.
  return Array.isArray(data) ? data : []
}

/** One payment with the invoices that it went into. */
export function TransactionSummary({ payment, navigator }: { payment: HistorySummary; navigator: Navigator }) {
  const { payer } = useMoneyQuery('payments')
  // The defaults step in only for undefined. The currency goes down three steps: a part uses its
  // own code, else that of the payment, else that of the payer. A part without a code in a payment
  // in CAD is thus shown in CAD.
  const { paymentDistributions: parts = [], paymentDetails, paymentTypeDescription, paymentCurrencyCode = payer.currency } = payment
  const lots = useLotSummaries(parts)
  return (
    <ScrollView contentContainerStyle={usePageColumn()} testID="transactionSummary">
      <View>
        {/* On a phone the bar says it. */}
        {isTablet() && (
          <Text variant="note" color="textMuted">
            {translate('payments.panelView.tranSummary')}
          </Text>
        )}
        <Sum variant="display" codeVariant="subheading" cents={amounts.cents(payment.paymentAmount)} currency={paymentCurrencyCode} />
      </View>
      <FactLines
        facts={[
          { name: translate('payments.panelView.dateSubmitted'), value: dayText(paymentDetails?.[0]?.paymentDate) },
          { name: translate('payments.panelView.payMethods'), value: paymentMethodText(paymentTypeDescription) },
          { name: translate('payments.invoiceCount'), value: parts.length ? String(parts.length) : undefined },
        ]}
      />
      {parts.map(({ billNumber, invoiceType, description, appliedAmount, appliedCurrency = paymentCurrencyCode }, index) => {
        const name = fillText('paymenthistory.lotOrInvoice', { number: billNumber })
        // The type is checked first because another kind of invoice may bear a number that is also
        // a lot number, and would then show the facts of a foreign vehicle.
        const lot = invoiceType === 'LOT' ? lots.get(Number(billNumber)) : undefined
        return (
          // Two invoices of one lot go by the same number.
          <Card key={`${billNumber} ${index}`} lines>
            <View style={styles.part}>
              {invoiceType === 'LOT' ? (
                <MarkedWord text={name} mark="chevron-right" onPress={() => navigator.push('LOTDETAILS', { id: Number(billNumber) })} />
              ) : (
                <View>
                  <Text variant="label">{name}</Text>
                  {description && <Text variant="small">{i18n.trServiceData(description)}</Text>}
                </View>
              )}
              <Text variant="bodyStrong" figures style={styles.amount}>
                {amounts.withCode(amounts.cents(appliedAmount), appliedCurrency)}
              </Text>
            </View>
            {lot && (
              <FactLines
                inCard
                facts={[
                  { name: translate('lotdetails.lotInfo.vin'), value: lot.maskedVIN },
                  { name: translate('payments.saleYard'), value: ordinaryLetters.place(lot.yardName) },
                  { name: translate('lotdetails.lotInfo.keys'), value: ordinaryLetters.phrase(i18n.trServiceData(lot.keys ?? '')) },
                ]}
              />
            )}
          </Card>
        )
      })}
    </ScrollView>
  )
}

/**
 * The automatic left margin pushes the amount to the far edge, also when a long name makes it wrap
 * onto a line of its own.
 */
const styles = StyleSheet.create({
  part: { minHeight: 52, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', alignContent: 'center', gap: theme.spacing.sm, paddingVertical: theme.spacing.sm, paddingHorizontal: theme.spacing.md },
  amount: { marginLeft: 'auto' },
})
