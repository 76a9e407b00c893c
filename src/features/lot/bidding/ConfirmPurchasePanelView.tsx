import { observer } from 'mobx-react-lite'
import { i18n } from '../../../i18n/i18n'
import { showAlert } from '../../../platform/alert'
import { appSettingsStore } from '../../../state/site/appSettingsStore'
import { useDialog } from '../../../ui/useDialog'
import { lotDetailsStore } from '../lotDetailsStore'
import { committedAmountText } from './amountText'
import { AuthorizeBuyItNowModal } from './AuthorizeBuyItNowModal'
import { biddingStore } from './biddingStore'
import { checkEligibility } from './checkEligibility'
import { Commitment } from './Commitment'
import { NotEligibleModal } from './NotEligibleModal'
import type { PanelViewProps } from './panelView'
import { useOneAtATime } from './useOneAtATime'

export const ConfirmPurchasePanelView = observer(function ConfirmPurchasePanelView(props: PanelViewProps) {
  const { lot, navigator, show, close } = props
  const openDialog = useDialog()
  const price = committedAmountText(lotDetailsStore.getBidValue('buyItNowBid'), lot)

  const buy = () => void biddingStore.confirmPurchase((isAccepted) => (isAccepted ? close() : show()))

  const [confirm, isChecking] = useOneAtATime(async (isShown) => {
    if (appSettingsStore.getSiteConfig()?.isGlobalStack) return buy()
    try {
      const eligibility = await checkEligibility(lot)
      if (!isShown()) return
      openDialog(
        eligibility.eligibleToBid ? (
          <AuthorizeBuyItNowModal vehicle={lot.lotDescription} price={price} triggerPurchase={buy} />
        ) : (
          <NotEligibleModal eligibility={eligibility} navigator={navigator} />
        ),
      )
    } catch {
      if (isShown()) showAlert(i18n.translate('bidEligible.checkLater'))
    }
  })

  return (
    <Commitment
      lot={lot}
      amounts={[[i18n.translate('global.buyItNowPrice'), price]]}
      text={i18n.translate('global.message.purchaseConfirmation')}
      confirmText={i18n.translate('global.confirmPurchase')}
      onConfirm={confirm}
      onCancel={() => show()}
      busy={isChecking}
      testId="confirmPurchasePanelView"
    />
  )
})
