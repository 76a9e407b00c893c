/*
 * Shows the last step of a purchase at the fixed price in the draft. On the global stack,
 * confirming buys at once. Elsewhere the member's eligibility is asked first, and the answer opens
 * either a dialog that can trigger the purchase or one that gives the reasons against it. Both
 * ways to buy end in the same `buy`, which reports through `tell`.
 */
import { observer } from 'mobx-react-lite'
import { i18n } from '../../../i18n/i18n'
import { showAlert } from '../../../platform/alert'
import { appStateStore } from '../../../state/appStateStore'
import { useDialog } from '../../../ui/useDialog'
import { useLotPage } from '../lotPage'
import { AuthorizeBuyItNowModal } from './AuthorizeBuyItNowModal'
import { Commitment } from './Commitment'
import { committedAmountText } from './committedAmount'
import { draftFaults } from './draftFaults'
import { NotEligibleModal } from './NotEligibleModal'
import type { PanelViewProps } from './panelView'
import { useOneAtATime } from './useOneAtATime'

export const ConfirmPurchasePanelView = observer(function ConfirmPurchasePanelView(props: PanelViewProps) {
  const { lot, navigator, tell } = props
  const openDialog = useDialog()
  const { store, bidding } = useLotPage()
  const price = committedAmountText(store.draft.amounts.buyItNowBid, lot)

  const buy = () => void bidding.confirmPurchase(tell)

  // `isShown` is asked after each wait, because the panel may have gone in the meantime and must
  // then open no dialog or alert.
  const [confirm, isChecking] = useOneAtATime(async (isShown) => {
    // `buy` gives back nothing to wait for, so from here on it is `bidding.isBusy` that keeps the
    // button busy, not `isChecking`.
    if (appStateStore.getState().siteConfig.isGlobalStack) return buy()
    try {
      const eligibility = await store.checkEligibility()
      // Only an explicit `false` leads to the second request; an answer that leaves
      // `islotEligible` out goes on to the dialogs.
      if (!isShown()) return
      // Gone to somebody else while the member made up his mind: the step that he is on goes with the offer.
      if (eligibility.islotEligible === false && (await store.isSoldByNow())) return void tell({ kind: 'refused', text: i18n.translate('lotSold.status') })
      // Asked a second time because `isSoldByNow` may have been waited for since the first check.
      if (!isShown()) return
      openDialog(
        eligibility.eligibleToBid ? (
          <AuthorizeBuyItNowModal vehicle={lot.lotDescription} price={price} triggerPurchase={buy} />
        ) : (
          <NotEligibleModal eligibility={eligibility} navigator={navigator} />
        ),
      )
    } catch {
      // Either request can end up here. Nothing has been bought by then, so the member can confirm
      // again.
      if (isShown()) showAlert(i18n.translate('bidEligible.checkLater'))
    }
  })

  return (
    <Commitment
      committed={{ label: i18n.translate('global.buyItNowPrice'), amount: price }}
      text={i18n.translate('global.message.purchaseConfirmation')}
      confirmText={i18n.translate('global.confirmPurchase')}
      onConfirm={confirm}
      busy={isChecking || bidding.isBusy}
      fault={draftFaults(store.draft, lot).buyItNowBid}
      testId="confirmPurchasePanelView"
    />
  )
})
