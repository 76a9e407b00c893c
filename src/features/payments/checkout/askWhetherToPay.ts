import { fillText } from '../../../i18n/fillText'
import { i18n } from '../../../i18n/i18n'
import { showAlert } from '../../../platform/alert'
import { amounts } from '../amounts'

const { translate } = i18n

/** Whether the member pays although other money may arrive yet. */
const askWhetherToPay = (title: string, message: string) =>
  new Promise<boolean>((resolve) =>
    showAlert(title, message, [
      { text: translate('global.cancel'), style: 'cancel', onPress: () => resolve(false) },
      { text: translate('payments.payAnyway'), onPress: () => resolve(true) },
    ], { onMemberLeft: () => resolve(false) }),
  )

/** A payment of an earlier session may go through yet. `amount` is in cents. */
export const askAboutEarlier = ({ amount, currency }: { amount: number; currency: string }) =>
  askWhetherToPay(translate('payments.checkout.unknown'), fillText('payments.checkout.earlier', { amount: amounts.withCode(amount, currency) }))

/** The App Store has sold a membership, and the service does not know it yet. */
export const askAboutPurchase = () => askWhetherToPay(translate('payments.checkout.unknown'), translate('membership.digital.other'))

/** A transfer was announced. */
export const askAboutWire = () => askWhetherToPay(translate('unpaid.awaitingWirePay'), translate('payment.wireTransfer.awitingPayment'))
