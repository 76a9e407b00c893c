/*
 * Lets the member confirm the acceptance of an offer: the committed price comes from the draft's
 * acceptOfferBid, the sentence from the lot's buyTodayBid, and the confirmation goes to
 * bidding.acceptOffer.
 */
import { observer } from 'mobx-react-lite'
import { i18n } from '../../../i18n/i18n'
import { useLotPage } from '../lotPage'
import { Commitment } from './Commitment'
import { committedAmountText } from './committedAmount'
import { draftFaults } from './draftFaults'
import type { PanelViewProps } from './panelView'

export const AcceptOfferPanelView = observer(function AcceptOfferPanelView({ lot, tell }: PanelViewProps) {
  const { store, bidding } = useLotPage()
  const price = committedAmountText(store.draft.amounts.acceptOfferBid, lot)
  // The amount goes in through a function because replace gives sequences such as $& or $$ a
  // special meaning in a plain replacement string, and currency texts may contain a dollar sign.
  return (
    <Commitment
      committed={{ label: i18n.translate('myOffers.acceptOffer'), amount: price }}
      text={i18n
        .translate('myOffers.acceptMessage')
        .replace('{0}', () => i18n.formatCurrency(lot.buyTodayBid, lot.currencyCode))
        .replace('{1}', String(lot.lotNumber))}
      confirmText={i18n.translate('global.confirm')}
      onConfirm={() => void bidding.acceptOffer(tell)}
      busy={bidding.isBusy}
      fault={draftFaults(store.draft, lot).acceptOfferBid}
      testId="acceptOfferPanelView"
    />
  )
})
