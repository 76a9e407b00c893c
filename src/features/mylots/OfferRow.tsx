/*
 * Shows one offer of the member, with the amount offered, the current bid, and buttons to raise
 * the offer or accept the seller's price. It sends nothing itself: each press goes to a callback
 * of the list. Wrapping it in observer renders the row again when a MobX observable that it reads
 * changes.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet } from 'react-native'
import { fillText } from '../../i18n/fillText'
import { i18n } from '../../i18n/i18n'
import { amountOf } from '../../i18n/money'
import { ordinaryLetters } from '../../i18n/ordinaryLetters'
import { lotNumberText } from '../../lots/lotNumberText'
import { vehicleNumber } from '../../lots/vehicleNumber'
import type { OfferListItem } from '../../services/lotListRecords'
import type { AppState } from '../../state/appState'
import { useAppState } from '../../state/appStateStore'
import { isRequestOut } from '../../state/requests/subjectsOut'
import { BrandButton } from '../../ui/BrandButton'
import { LotRow } from '../../ui/LotRow'
import { currencyOf } from './describeRow'

interface OfferRowProps {
  offer: OfferListItem
  picture?: string
  site: AppState['siteConfig']
  onOpen: () => void
  onRaise: () => void
  onAccept: () => void
  isSelected?: boolean
}

/**
 * Taken off i18n once, so it is called without its object and must not rely on this.
 */
const { translate } = i18n

/** The member's offer on a lot, and what the seller would take. */
export const OfferRow = observer(function OfferRow({ offer, picture, site, onOpen, onRaise, onAccept, isSelected }: OfferRowProps) {
  // The default covers only a missing minBid, and the accept button then names an amount of zero.
  // When disableAcceptOffer is set, the button is locked and shows the pending text in place of
  // the amount.
  const { lotNumber, minBid = 0, disableAcceptOffer } = offer
  const currency = currencyOf(offer, site)
  // The hook is called inside the argument, so this line must run on every render and not move
  // behind a condition. An empty result leaves the number out of the facts.
  const vin = vehicleNumber(offer.vin, offer.encryptedVIN, { site, member: useAppState(({ auth }) => auth.user) })

  // Busy is looked up by subject: lot 123 asks for lot:123, so whatever sends the request must use
  // the same form of key.
  return (
    <LotRow
      title={ordinaryLetters.vehicle(offer.lotDesc ?? '')}
      picture={picture}
      facts={[lotNumberText(lotNumber), vin && `${translate('sortOptions.VIN')} ${vin}`]}
      amount={{ ...amountOf(offer.offerAmt, currency), name: translate('global.yourOffer') }}
      notes={[{ text: `${translate('global.currentBid')} ${amountOf(offer.currentBid, currency).text}` }]}
      selected={isSelected}
      onPress={onOpen}
      testId={`row_${lotNumber}`}
      foot={
        <>
          <BrandButton kind="quiet" small onGround={isSelected} text={translate('myOffers.raiseOffer')} onSubmit={onRaise} customContainerStyles={styles.button} />
          <BrandButton
            kind="accept"
            small
            text={
              disableAcceptOffer
                ? translate('myOffers.NMVTISPending')
                : fillText('myOffers.acceptOfferOf', { amount: amountOf(minBid, currency).text })
            }
            disabled={disableAcceptOffer}
            busy={isRequestOut(`lot:${lotNumber}`)}
            onSubmit={onAccept}
            customContainerStyles={styles.button}
          />
        </>
      }
    />
  )
})

const styles = StyleSheet.create({ button: { flexGrow: 1 } })
