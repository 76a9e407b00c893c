import { i18n } from '../../../i18n/i18n'
import { showAlert } from '../../../platform/alert'

const { translate } = i18n

/** A transfer that was announced may arrive yet: whether the member pays all the same. */
export const askAboutWire = () =>
  new Promise<boolean>((resolve) =>
    showAlert(translate('unpaid.awaitingWirePay'), translate('payment.wireTransfer.awitingPayment'), [
      { text: translate('global.cancel'), style: 'cancel', onPress: () => resolve(false) },
      { text: translate('payments.payAnyway'), onPress: () => resolve(true) },
    ], { onMemberLeft: () => resolve(false) }),
  )
