import { useQuery } from '@tanstack/react-query'
import { observer } from 'mobx-react-lite'
import { useEffect, useEffectEvent, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { currencyFormat } from '../../../i18n/currencyFormat'
import { i18n } from '../../../i18n/i18n'
import { device } from '../../../platform/device'
import { openLink } from '../../../platform/openLink'
import type { Navigator } from '../../../shell/Navigator'
import { useQueryScope } from '../../../shell/useQueryScope'
import type { SiteDefinition } from '../../../site/siteDefinition'
import { trackingActions } from '../../../state/analytics/trackingActions'
import { appStateStore } from '../../../state/appStateStore'
import { authStore } from '../../../state/member/authStore'
import { BrandButton } from '../../../ui/BrandButton'
import { BusyWheel } from '../../../ui/BusyWheel'
import { Text } from '../../../ui/Text'
import { TextInputField } from '../../../ui/TextInputField'
import { theme } from '../../../ui/theme'
import { DialogPanel } from '../DialogPanel'
import type { LotRecord } from '../lotRecord'
import { deliveryFailure, isCarried, isDeliveryCode, isShippedAbroad, ownDeliveryCode } from './deliveryCode'
import { loadDeliveryEstimate } from './loadDeliveryEstimate'
import { ShippingDestination } from './ShippingDestination'

interface DeliveryEstimateViewProps {
  lot: LotRecord
  site: SiteDefinition
  navigator: Navigator
}

function showRoute(code: string, { latitude, longitude }: LotRecord) {
  const base = device.platformName === 'ios' ? 'https://maps.apple.com/' : 'https://maps.google.com/maps'
  void openLink(`${base}?saddr=${latitude},${longitude}&daddr=${encodeURIComponent(code)}`)
}

/** What it costs to have the lot brought to a place, or shipped to another country. */
export const DeliveryEstimateView = observer(function DeliveryEstimateView(props: DeliveryEstimateViewProps) {
  const { lot, site, navigator } = props
  const isBritish = site.estimates?.configType === 'UK'
  const member = authStore.getUserDetails()
  const [typed, setTyped] = useState(() => ownDeliveryCode(member, site))
  const code = typed.trim()
  const [isAsked, setIsAsked] = useState(false)
  const isValid = isDeliveryCode(code, site, member)
  const { lotNumber } = lot
  const estimate = useQuery({
    ...useQueryScope('deliveryEstimate', lotNumber, code),
    queryFn: () => loadDeliveryEstimate(code, lot, site),
    enabled: isAsked && isValid && isCarried(lot, site),
  })

  const calculate = () => {
    setIsAsked(true)
    if (!isValid || !isCarried(lot, site)) return
    if (estimate.isError) void estimate.refetch()
    appStateStore.dispatch(trackingActions.trackLocationDeliveryEstimates({ lot_number: lotNumber }))
  }
  // For the member's own address the price comes unasked; what is typed waits for the button.
  const askForOwnAddress = useEffectEvent(() => code && calculate())
  useEffect(() => void askForOwnAddress(), [])

  const message = () => {
    if (!isValid && (code || isAsked)) {
      return <Problem text={i18n.translate(code ? 'estimate.invalidZIP' : 'global.enterValidZipCode')} />
    }
    if (!isAsked) {
      return (
        <Text variant="small" color="textMuted">
          {i18n.translate('global.deliveryEstimateZIP')}
        </Text>
      )
    }
    if (!isCarried(lot, site)) return <Problem text={i18n.translate('global.noDelivery')} />
    if (estimate.isFetching) return <BusyWheel />
    const { errorObject, selectedZipCode, markupPrice = 0 } = estimate.data ?? { errorObject: 'global.requestFailed' }
    if (errorObject) return <Problem text={deliveryFailure(errorObject, selectedZipCode)} />
    const currency = site.defaultCurrencyCode
    return (
      <View style={styles.result} testID="deliveryPrice">
        <Text variant="label">{`${i18n.translate(isBritish ? 'global.quoteUK' : 'global.estimate')}:`}</Text>
        <Text variant="heading" tone="success">
          {i18n.formatCurrencyForLotWonLost(markupPrice, currency)}
        </Text>
        <Text variant="label">{currencyFormat.specialCodes(currency, true)}</Text>
      </View>
    )
  }

  return (
    <DialogPanel title={i18n.translate(isBritish ? 'global.deliveryEstimate' : 'intlShipping.shipEstimate')}>
      <Text variant="small" color="textMuted">
        {`${lot.lotDescription ?? ''}\n${i18n.translate('global.lot')} # ${lot.lotNumber}`}
      </Text>
      <TextInputField
        label={i18n.translate('global.enterZIP')}
        inputText={typed}
        onChange={(text) => {
          setIsAsked(false)
          setTyped(text.trimStart().toUpperCase())
        }}
        onSubmitEditing={calculate}
        keyboardType={site.estimates?.inputSettings?.keyboard}
        maxLength={site.estimates?.inputSettings?.inputLength}
        autoCapitalize="characters"
        autoCorrect={false}
        autoCompleteType="postal-code"
        testId="deliveryCode"
      />
      <View style={styles.message} aria-live="polite">
        {message()}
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
      {isShippedAbroad(lot, site) && <ShippingDestination navigator={navigator} />}
    </DialogPanel>
  )
})

const Problem = ({ text }: { text: string }) => (
  <Text variant="small" tone="danger" role="alert">
    {text}
  </Text>
)

const styles = StyleSheet.create({
  message: { minHeight: 40, justifyContent: 'center' },
  result: { flexDirection: 'row', alignItems: 'center', gap: theme.spacing.sm },
  buttons: { flexDirection: 'row', gap: theme.spacing.sm },
  button: { flex: 1 },
})
