import { observer } from 'mobx-react-lite'
import { StyleSheet } from 'react-native'
import { fillText } from '../../i18n/fillText'
import { i18n } from '../../i18n/i18n'
import { amountOf, amountText } from '../../i18n/money'
import { ordinaryLetters } from '../../i18n/ordinaryLetters'
import { lotNumberText } from '../../lots/lotNumberText'
import { vehicleNumber } from '../../lots/vehicleNumber'
import { showAlert } from '../../platform/alert'
import type { OfferListItem } from '../../services/lotListRecords'
import type { AppState } from '../../state/appState'
import { useAppDispatch, useAppState } from '../../state/appStateStore'
import { snackbarActions } from '../../state/messages/snackbarActions'
import { isRequestOut } from '../../state/requests/subjectsOut'
import { BrandButton } from '../../ui/BrandButton'
import { LotRow } from '../../ui/LotRow'
import { acceptOffer } from './acceptOffer'
import { currencyOf } from './describeRow'

interface OfferRowProps {
  offer: OfferListItem
  picture?: string
  site: AppState['siteConfig']
  onOpen: () => void
  onRaise: () => void
  isSelected?: boolean
}

const { translate } = i18n

/** The member's offer on a lot, and what the seller would take. */
export const OfferRow = observer(function OfferRow({ offer, picture, site, onOpen, onRaise, isSelected }: OfferRowProps) {
  const dispatch = useAppDispatch()
  const { lotNumber, minBid = 0, disableAcceptOffer } = offer
  const currency = currencyOf(offer, site)
  const vin = vehicleNumber(offer.vin, offer.encryptedVIN, { site, member: useAppState(({ auth }) => auth.user) })

  function askToAccept() {
    dispatch(snackbarActions.closeSnackBar())
    const question = translate('myOffers.acceptMessage')
      .replace('{0}', () => amountText(minBid, currency))
      .replace('{1}', String(lotNumber))
    showAlert(translate('myOffers.acceptOffer'), question, [
      { text: translate('global.cancel'), style: 'cancel' },
      { text: translate('global.confirm'), onPress: () => void dispatch(acceptOffer(offer)) },
    ])
  }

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
            onSubmit={askToAccept}
            customContainerStyles={styles.button}
          />
        </>
      }
    />
  )
})

const styles = StyleSheet.create({ button: { flexGrow: 1 } })
