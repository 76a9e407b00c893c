import { observer } from 'mobx-react-lite'
import { StyleSheet, View } from 'react-native'
import { i18n } from '../../i18n/i18n'
import { showAlert } from '../../platform/alert'
import type { OfferListItem } from '../../services/lotListRecords'
import type { AppState } from '../../state/appState'
import { useAppDispatch } from '../../state/appStateStore'
import { snackbarActions } from '../../state/messages/snackbarActions'
import { isRequestOut } from '../../state/requests/safeRequest'
import { BrandButton } from '../../ui/BrandButton'
import { Text } from '../../ui/Text'
import { theme } from '../../ui/theme'
import { Touchable } from '../../ui/Touchable'
import { acceptOffer } from './acceptOffer'
import { currencyOf, wholeAmount } from './describeRow'

interface OfferRowProps {
  offer: OfferListItem
  site: AppState['siteConfig']
  onOpen: () => void
  isSelected?: boolean
}

const translate = (key: string) => i18n.translate(key)

/** The member's offer on a lot, and what the seller would take. */
export const OfferRow = observer(function OfferRow({ offer, site, onOpen, isSelected }: OfferRowProps) {
  const dispatch = useAppDispatch()
  const { lotNumber, minBid = 0, disableAcceptOffer } = offer
  const currency = currencyOf(offer, site)
  const amount = (value?: number) => wholeAmount(value, currency)

  function askToAccept() {
    dispatch(snackbarActions.closeSnackBar())
    const question = translate('myOffers.acceptMessage').replace('{0}', () => amount(minBid)).replace('{1}', String(lotNumber))
    showAlert(translate('myOffers.acceptOffer'), question, [
      { text: translate('global.cancel'), style: 'cancel' },
      { text: translate('global.confirm'), onPress: () => void dispatch(acceptOffer(offer)) },
    ])
  }

  const facts = [
    ['sortOptions.LotNumber', lotNumber],
    ['sortOptions.VIN', offer.vin],
    ['sortOptions.Make', offer.make],
    ['sortOptions.Model', offer.model],
  ]
  return (
    <View style={[styles.row, isSelected && styles.selected]}>
      <Touchable
        onPress={onOpen}
        style={({ pressed, hovered }) => [styles.facts, hovered && !isSelected && styles.hovered, pressed && styles.pressed]}
        testID={`row_${lotNumber}`}
      >
        <Text variant="bodyStrong" numberOfLines={2}>
          {offer.lotDesc}
        </Text>
        <View style={styles.pairs}>
          {facts.map(([key, value], index) => value && (
            <Text key={key} variant="small" color="textMuted" style={index % 2 ? styles.second : styles.first}>
              {translate(String(key))}: {value}
            </Text>
          ))}
        </View>
        <View style={styles.pairs}>
          <View style={styles.first}>
            <Text variant="small" color="textMuted">{translate('sortOptions.CurrentBid')}</Text>
            <Text variant="bodyStrong">{amount(offer.currentBid)}</Text>
          </View>
          <View style={styles.second}>
            <Text variant="small" color="textMuted">{translate('global.yourOffer')}</Text>
            <Text variant="heading">{amount(offer.offerAmt)}</Text>
          </View>
        </View>
      </Touchable>
      <View style={styles.buttons}>
        <BrandButton kind="quiet" small text={translate('myOffers.raiseOffer')} onSubmit={onOpen} customContainerStyles={styles.button} />
        <BrandButton
          small
          text={disableAcceptOffer ? translate('myOffers.NMVTISPending') : `${translate('myOffers.acceptOffer')} ${i18n.formatCurrency(minBid, currency)}`}
          disabled={disableAcceptOffer}
          busy={isRequestOut(`lot:${lotNumber}`)}
          onSubmit={askToAccept}
          customContainerStyles={[styles.button, styles.accept, disableAcceptOffer && styles.pending]}
        />
      </View>
    </View>
  )
})

const { colors, spacing, tones } = theme

const styles = StyleSheet.create({
  row: { backgroundColor: colors.surface, borderBottomWidth: 1, borderBottomColor: colors.border },
  selected: { backgroundColor: colors.chosenSoft },
  facts: { gap: spacing.sm, padding: spacing.md },
  hovered: { backgroundColor: colors.surfaceHovered },
  pressed: { backgroundColor: colors.sunken },
  pairs: { flexDirection: 'row', flexWrap: 'wrap', rowGap: spacing.xs },
  first: { width: '44%', paddingRight: spacing.xs },
  // Has room for the whole number of a vehicle.
  second: { width: '56%' },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm, paddingHorizontal: spacing.md, paddingBottom: spacing.md },
  button: { flexGrow: 1, flexBasis: 140 },
  accept: { backgroundColor: tones.success.solid },
  pending: { backgroundColor: colors.sunken },
})
