/*
 * Asks for a ZIP code or postcode and shows what delivery of the lot to it costs.
 * `useDeliveryEstimate` holds the code and the answer; the button in the field starts `calculate`,
 * and so does the first effect where `asksAtOnce` is set and a code is there. The kind of the
 * answer then decides what stands below the field: a hint, a wheel, an error or the price.
 * `isInLine` and the size of the device move the same parts to other places.
 */
import { observer } from 'mobx-react-lite'
import { useEffect, type ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { i18n } from '../../../i18n/i18n'
import { labelled } from '../../../i18n/labelled'
import { amountText } from '../../../i18n/money'
import type { LotRecord } from '../../../lots/lotRecord'
import { device } from '../../../platform/device'
import { openLink } from '../../../platform/openLink'
import { isTablet } from '../../../site/buildSettings'
import { useAppState } from '../../../state/appStateStore'
import { BrandButton } from '../../../ui/BrandButton'
import { BusyWheel } from '../../../ui/BusyWheel'
import { FieldButton } from '../../../ui/FieldButton'
import { Icon } from '../../../ui/Icon'
import type { IconName } from '../../../ui/iconPaths'
import { InlineError } from '../../../ui/InlineError'
import { Text } from '../../../ui/Text'
import { TextInputField } from '../../../ui/TextInputField'
import { theme } from '../../../ui/theme'
import { Touchable } from '../../../ui/Touchable'
import { useAnnouncement } from '../../../ui/useAnnouncement'
import { useNewest } from '../../../ui/useNewest'
import { isShippedAbroad } from './deliveryCode'
import { useDeliveryEstimate } from './useDeliveryEstimate'

/** The way from a lot to a ZIP code or postcode, in the maps of the device. */
function showRoute(code: string, { latitude, longitude }: LotRecord) {
  const base = device.platformName === 'ios' ? 'https://maps.apple.com/' : 'https://maps.google.com/maps'
  // The code is typed text and may hold a space, which has to be encoded within a query: 'SW1A
  // 1AA' becomes 'SW1A%201AA'.
  void openLink(`${base}?saddr=${latitude},${longitude}&daddr=${encodeURIComponent(code)}`)
}

interface DeliveryEstimateProps {
  lot: LotRecord
  /** Stands before the field. */
  children: ReactNode
  /** The field stands on the line of those words, not below them. */
  isInLine?: boolean
  /** For the member's own address the price comes unasked; what is typed waits for the button. */
  asksAtOnce?: boolean
  /**
   * Called on a press of the ferry button; what opens then is up to the owner, and on the page it
   * is a dialog.
   */
  onShipAbroad: () => void
}

/** What it costs to have the lot brought to a place: one field, and the answer. */
export const DeliveryEstimate = observer(function DeliveryEstimate({ lot, children, isInLine, asksAtOnce, onShipAbroad }: DeliveryEstimateProps) {
  const site = useAppState((state) => state.siteConfig)
  // Changes the name of the price, and keeps the map link off phones.
  const isBritish = site.estimates?.configType === 'UK'
  const { code, isValid, field, calculate, answer } = useDeliveryEstimate(lot, site)
  const priceName = i18n.translate(isBritish ? 'global.quoteUK' : 'global.estimate')
  // False until the answer is a price, so the row below and the announcement both hang on this one
  // value.
  const price = answer.kind === 'price' && amountText(answer.price, site.defaultCurrencyCode)
  useAnnouncement(price && labelled(priceName, price))
  // An empty code asks for nothing, even with `asksAtOnce`: there is no address to reckon with
  // yet.
  const askForOwnAddress = useNewest(() => asksAtOnce && code && calculate())
  // Runs again whenever `askForOwnAddress` is another function, so that must stay the same between
  // renders; otherwise typing would ask for prices without the button. `void` is there because
  // React takes what an effect returns for its cleanup, and this call may return something else.
  useEffect(() => void askForOwnAddress(), [askForOwnAddress])
  // Built once and placed in one of two spots below: on the line of the children, or on a row of
  // its own.
  const place = (
    <TextInputField
      {...field}
      aria-label={i18n.translate('global.enterZIP')}
      placeholder={i18n.translate('global.enterZIP')}
      height={isTablet() ? 46 : undefined}
      isWrong={answer.kind === 'problem'}
      width={isInLine ? 236 : undefined}
      trailing={
        isTablet() ? (
          <Way text={i18n.translate('estimate.Calculate')} onPress={calculate} isInField testId="calculateDelivery" />
        ) : (
          <FieldButton text={i18n.translate('estimate.Calculate')} onSubmit={calculate} testId="calculateDelivery" />
        )
      }
    />
  )
  // Needs a valid code. A British one gets the link on a tablet but not on a phone; elsewhere both
  // show it. In line, the field takes its place beside the children, and the link moves to the
  // bottom row.
  const map = isValid && (isTablet() || !isBritish) && (
    <Way icon="map" text={i18n.translate('global.viewMap')} onPress={() => showRoute(code, lot)} testId="viewMap" />
  )
  // With a code typed and nothing asked yet, none of the branches in the live region applies: the
  // hint is gone and the region is empty, but it stays mounted.
  return (
    <View style={styles.estimate}>
      <View style={styles.line}>
        <View style={styles.grows}>{children}</View>
        {isInLine ? place : map}
      </View>
      {!isInLine && place}
      <View aria-live={device.isWeb ? 'polite' : undefined} style={answer.kind === 'unasked' && !!code && styles.silent}>
        {answer.kind === 'problem' && <InlineError errorMessage={answer.text} />}
        {answer.kind === 'unasked' && !code && (
          <Text variant="note" color="textMuted">
            {i18n.translate('global.deliveryEstimateZIP')}
          </Text>
        )}
        {answer.kind === 'loading' && <BusyWheel size="small" />}
        {price && (
          <View style={styles.line} testID="deliveryPrice">
            <Text variant="small" color="textMuted" style={styles.grows}>
              {priceName}
            </Text>
            <Text variant="bodyStrong" figures>
              {price}
            </Text>
          </View>
        )}
      </View>
      <View style={isInLine ? styles.waysOn : !isTablet() && styles.inSheet}>
        {isShippedAbroad(lot, site) && (
          <BrandButton small kind="quiet" icon="ferry" text={i18n.translate('intlShipping.intlShipping')} onSubmit={onShipAbroad} testId="shipAbroad" />
        )}
        {isInLine && map}
      </View>
    </View>
  )
})

interface WayProps {
  icon?: IconName
  text: string
  onPress: () => void
  isInField?: boolean
  testId: string
}

/**
 * A link in words, with a press area that reaches 10 beyond them. Within the field it is at least
 * 44 high, which fits the 46 that the field has on a tablet.
 */
const Way = ({ icon, text, onPress, isInField, testId }: WayProps) => (
  <Touchable hitSlop={10} onPress={onPress} style={({ pressed }) => [styles.way, isInField && styles.inField, pressed && styles.pressed]} testID={testId}>
    {icon && <Icon name={icon} size={16} color={theme.colors.link} />}
    <Text variant="label" color="link" style={isInField && styles.larger}>
      {text}
    </Text>
  </Touchable>
)

/**
 * Has to come before `styles`, which reads it while the module loads; the components above read
 * `styles` only when they render.
 */
const { spacing } = theme

/**
 * The -10 of `silent` takes back the gap of 10 that `estimate` leaves before the empty region, so
 * the two change together.
 */
const styles = StyleSheet.create({
  estimate: { gap: 10 },
  line: { minHeight: 24, flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  grows: { flex: 1 },
  waysOn: { minHeight: 40, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', marginTop: 12 },
  inSheet: { marginTop: 6 },
  way: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs },
  inField: { minHeight: 44 },
  larger: { fontSize: 15 },
  pressed: { opacity: 0.6 },
  // There from the start, so that a screen reader hears what comes into it; without words it takes no room.
  silent: { marginTop: -10 },
})
