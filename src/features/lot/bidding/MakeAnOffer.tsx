/*
 * Hosts the offer form on a screen of its own and swaps it for the outcome once there is one.
 * `LotScreen` supplies the lot, `Offer` holds the result, and the form reports to it through
 * `tell`. Clearing the result brings the form back for another try.
 */
import { useState } from 'react'
import { i18n } from '../../../i18n/i18n'
import type { LotRecord } from '../../../lots/lotRecord'
import type { Navigator } from '../../../shell/Navigator'
import type { ScreenProps } from '../../../shell/screenProperties'
import { BrandButton } from '../../../ui/BrandButton'
import { Card } from '../../../ui/Card'
import { FormPage } from '../../../ui/form/FormPage'
import { useLotPage } from '../lotPage'
import { LotScreen } from '../LotScreen'
import type { BidResult } from './BiddingStore'
import { BidOutcomeView } from './BidOutcomeView'
import { MakeAnOfferPanelView } from './MakeAnOfferPanelView'

/**
 * Adds this screen and its parameters to the shared map of screens, from which
 * `ScreenProps<'MakeAnOffer'>` below takes the type of `id`.
 */
declare module '../../../shell/screenProperties' {
  interface ScreenProperties {
    MakeAnOffer: { id: number }
  }
}

/** An offer to the seller of a lot, made or raised over the page of a tablet. */
export const MakeAnOffer = ({ id, navigator }: ScreenProps<'MakeAnOffer'>) => (
  <LotScreen id={id}>{(lot) => <Offer lot={lot} navigator={navigator} />}</LotScreen>
)

/**
 * A component of its own, so that its state and hooks start only when `LotScreen` has a lot to
 * hand over.
 */
function Offer({ lot, navigator }: { lot: LotRecord; navigator: Navigator }) {
  // While this is undefined the form is shown.
  const [result, setResult] = useState<BidResult>()
  const { store } = useLotPage()
  const close = () => navigator.dismissModal()
  // Whoever has closed the screen meanwhile reads the outcome in a message.
  const tell = (told: BidResult) => {
    // The answer tells the caller whether the result was shown here. With `false` the state is
    // left alone and the outcome has to reach the member in another way.
    if (store.isInSight) setResult(told)
    return store.isInSight
  }
  return (
    <FormPage testId="makeAnOffer">
      <Card>
        {result ? (
          <BidOutcomeView lot={lot} result={result} onClose={close} onChange={() => setResult(undefined)} />
        ) : (
          <>
            <MakeAnOfferPanelView lot={lot} tell={tell} cancel={close} />
            <BrandButton
              small
              kind="plain"
              icon="info"
              text={i18n.translate('global.lotDetails')}
              onSubmit={() => navigator.push('LOTINFO', { id: lot.lotNumber })}
              testId="lotInfoIcon"
            />
          </>
        )}
      </Card>
    </FormPage>
  )
}
