/*
 * Shows what delivery of a lot to a typed code costs, and draws its state from
 * `useDeliveryEstimate`. The hook keeps the code, judges it and returns one `answer`; the view
 * turns the kind of that answer into a hint, a wheel, a problem or a price. Both the first render
 * and the button go through the same `calculate`. The site's settings choose the wording and
 * whether the route button is there, and a section on shipping follows for lots that may go
 * abroad.
 */
import { observer } from 'mobx-react-lite'
import { useEffect, useEffectEvent } from 'react'
import { StyleSheet, View } from 'react-native'
import { i18n } from '../../../i18n/i18n'
import { amountText } from '../../../i18n/money'
import { ordinaryLetters } from '../../../i18n/ordinaryLetters'
import { lotNumberText } from '../../../lots/lotNumberText'
import type { LotRecord } from '../../../lots/lotRecord'
import type { Navigator } from '../../../shell/Navigator'
import type { SiteDefinition } from '../../../site/siteDefinition'
import { BrandButton } from '../../../ui/BrandButton'
import { BusyWheel } from '../../../ui/BusyWheel'
import { Text } from '../../../ui/Text'
import { TextInputField } from '../../../ui/TextInputField'
import { theme } from '../../../ui/theme'
import { DialogPanel } from '../DialogPanel'
import { isShippedAbroad } from './deliveryCode'
import { ShippingAbroad } from './ShippingAbroad'
import { showRoute } from './showRoute'
import { useDeliveryEstimate } from './useDeliveryEstimate'

interface DeliveryEstimateViewProps {
  lot: LotRecord
  site: SiteDefinition
  navigator: Navigator
}

/** What it costs to have the lot brought to a place, or shipped to another country. */
export const DeliveryEstimateView = observer(function DeliveryEstimateView({ lot, site, navigator }: DeliveryEstimateViewProps) {
  // A site without `estimates` counts as not British, so it gets the route button and the shipping
  // title.
  const isBritish = site.estimates?.configType === 'UK'
  const { code, isValid, field, calculate, answer } = useDeliveryEstimate(lot, site)
  // For the member's own address the price comes unasked; what is typed waits for the button.
  const askForOwnAddress = useEffectEvent(() => code && calculate())
  // Runs once after mounting; the effect event reads the current `code` and `calculate` without
  // making them dependencies. An empty code skips `calculate`, so opening the dialog doesn't
  // complain of a missing code. `void` drops the result, which would be '' in that case, because
  // React expects an effect to return nothing or a cleanup function.
  useEffect(() => void askForOwnAddress(), [])

  // The price is a bare number. It is only formatted in the site's default currency; nothing is
  // converted here.
  const currency = site.defaultCurrencyCode
  // The live region stays mounted while its content changes, so that screen readers can announce
  // each new answer. The route button depends on `isValid` alone, so a route can be opened before
  // a price was asked for.
  return (
    <DialogPanel title={i18n.translate(isBritish ? 'global.deliveryEstimate' : 'intlShipping.shipEstimate')}>
      <Text variant="small" color="textMuted">
        {`${ordinaryLetters.vehicle(lot.lotDescription)}\n${lotNumberText(lot.lotNumber)}`}
      </Text>
      <TextInputField label={i18n.translate('global.enterZIP')} {...field} />
      <View style={styles.message} aria-live="polite">
        {answer.kind === 'problem' && (
          <Text variant="small" tone="danger" role="alert">
            {answer.text}
          </Text>
        )}
        {answer.kind === 'unasked' && (
          <Text variant="small" color="textMuted">
            {i18n.translate('global.deliveryEstimateZIP')}
          </Text>
        )}
        {answer.kind === 'loading' && <BusyWheel />}
        {answer.kind === 'price' && (
          <View style={styles.result} testID="deliveryPrice">
            <Text variant="label">{i18n.translate(isBritish ? 'global.quoteUK' : 'global.estimate')}</Text>
            <Text variant="heading" tone="success">
              {amountText(answer.price, currency)}
            </Text>
          </View>
        )}
      </View>
      <View style={styles.buttons}>
        {!isBritish && (
          <View style={styles.button}>
            <BrandButton
              kind="quiet"
              icon="map"
              text={i18n.translate('global.viewMap')}
              disabled={!isValid}
              onSubmit={() => showRoute(code, lot)}
              testId="viewMap"
            />
          </View>
        )}
        <View style={styles.button}>
          <BrandButton text={i18n.translate('estimate.Calculate')} onSubmit={calculate} testId="calculateDelivery" />
        </View>
      </View>
      {isShippedAbroad(lot, site) && (
        <View style={styles.abroad}>
          <Text variant="label" heading={3}>
            {i18n.translate('intlShipping.intlShipping')}
          </Text>
          <ShippingAbroad lotNumber={lot.lotNumber} navigator={navigator} />
        </View>
      )}
    </DialogPanel>
  )
})

/**
 * `minHeight` keeps room for a short message, so the buttons move less when the answer changes.
 * With `flex: 1` two buttons share the row equally, and a single one fills it.
 */
const styles = StyleSheet.create({
  abroad: { gap: theme.spacing.sm, paddingTop: theme.spacing.md, borderTopWidth: 1, borderTopColor: theme.colors.border },
  message: { minHeight: 40, justifyContent: 'center' },
  result: { flexDirection: 'row', alignItems: 'center', gap: theme.spacing.sm },
  buttons: { flexDirection: 'row', gap: theme.spacing.sm },
  button: { flex: 1 },
})
