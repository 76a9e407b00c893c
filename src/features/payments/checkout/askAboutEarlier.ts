import { fillText } from '../../../i18n/fillText'
import { i18n } from '../../../i18n/i18n'
import { showAlert } from '../../../platform/alert'
import { amounts } from '../amounts'

const { translate } = i18n

/** A payment of an earlier session may go through yet: whether the member pays all the same. `amount` is in cents. */
export const askAboutEarlier = ({ amount, currency }: { amount: number; currency: string }) =>
  new Promise<boolean>((resolve) =>
    showAlert(translate('payments.checkout.unknown'), fillText('payments.checkout.earlier', { amount: amounts.withCode(amount, currency) }), [
      { text: translate('global.cancel'), style: 'cancel', onPress: () => resolve(false) },
      { text: translate('payments.payAnyway'), onPress: () => resolve(true) },
    ]),
  )
