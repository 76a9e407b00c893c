import { observer } from 'mobx-react-lite'
import { StyleSheet, View } from 'react-native'
import { i18n } from '../../../i18n/i18n'
import { amountText } from '../../../i18n/money'
import type { LotRecord } from '../../../lots/lotRecord'
import type { Navigator } from '../../../shell/Navigator'
import { useAppState } from '../../../state/appStateStore'
import { BrandButton } from '../../../ui/BrandButton'
import { BusyWheel } from '../../../ui/BusyWheel'
import { Text } from '../../../ui/Text'
import { TextInputField } from '../../../ui/TextInputField'
import { theme } from '../../../ui/theme'
import { useDialog } from '../../../ui/useDialog'
import { DialogPanel } from '../DialogPanel'
import { isShippedAbroad } from './deliveryCode'
import { ShippingAbroad } from './ShippingAbroad'
import { showRoute } from './showRoute'
import { useDeliveryEstimate } from './useDeliveryEstimate'

/** The same as `DeliveryEstimateView`, on a page that has room for it. */
export const DeliveryEstimateSection = observer(function DeliveryEstimateSection({ lot, navigator }: { lot: LotRecord; navigator: Navigator }) {
  const site = useAppState((state) => state.siteConfig)
  const openDialog = useDialog()
  const { code, isValid, field, calculate, answer } = useDeliveryEstimate(lot, site)
  const currency = site.defaultCurrencyCode
  const chooseDestination = () =>
    openDialog(
      <DialogPanel title={i18n.translate('intlShipping.intlShipping')}>
        <ShippingAbroad lotNumber={lot.lotNumber} navigator={navigator} />
      </DialogPanel>,
    )
  return (
    <View style={styles.section} testID="deliverySection">
      <View style={styles.line}>
        <Text variant="bodyStrong" heading={3} style={styles.grows}>
          {i18n.translate('global.deliveryEstimate')}
        </Text>
        {isValid && <BrandButton small kind="plain" icon="map" text={i18n.translate('global.viewMap')} customContainerStyles={styles.link} onSubmit={() => showRoute(code, lot)} testId="viewMap" />}
      </View>
      <TextInputField
        {...field}
        aria-label={i18n.translate('global.enterZIP')}
        placeholder={i18n.translate('global.enterZIP')}
        height={48}
        trailing={<BrandButton small kind="plain" text={i18n.translate('estimate.Calculate')} customContainerStyles={styles.link} onSubmit={calculate} testId="calculateDelivery" />}
      />
      <View aria-live="polite">
        {answer.kind === 'problem' && (
          <Text variant="small" tone="danger" role="alert">
            {answer.text}
          </Text>
        )}
        {answer.kind === 'unasked' && !code && (
          <Text variant="note" color="textMuted">
            {i18n.translate('global.deliveryEstimateZIP')}
          </Text>
        )}
        {answer.kind === 'loading' && <BusyWheel size="small" />}
        {answer.kind === 'price' && (
          <View style={styles.line} testID="deliveryPrice">
            <Text variant="small" color="textMuted" style={styles.grows}>
              {i18n.translate(site.estimates?.configType === 'UK' ? 'global.quoteUK' : 'global.estimate')}
            </Text>
            <Text variant="bodyStrong" figures>
              {amountText(answer.price, currency)}
            </Text>
          </View>
        )}
      </View>
      {isShippedAbroad(lot, site) && (
        <BrandButton small kind="quiet" icon="ferry" text={i18n.translate('intlShipping.intlShipping')} onSubmit={chooseDestination} testId="shipAbroad" />
      )}
    </View>
  )
})

const { colors, spacing } = theme

const styles = StyleSheet.create({
  section: { gap: spacing.ms, padding: spacing.md, borderTopWidth: 1, borderTopColor: colors.border, backgroundColor: colors.surface },
  line: { minHeight: 24, flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  grows: { flex: 1 },
  // Its words end where the text around does.
  link: { marginRight: -spacing.sm, paddingHorizontal: spacing.sm },
})
