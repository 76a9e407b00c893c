import { fillText } from '../../i18n/fillText'
import { i18n } from '../../i18n/i18n'

const CARD = /^(.+) ending in (\d+)$/i

function partText(part: string): string {
  const [, cardType, card4digits] = CARD.exec(part) ?? []
  return cardType ? fillText('payment.paymentMethodTextWithEndingIn', { cardType, card4digits }) : i18n.trServiceData(part)
}

/** How something was paid, as the billing service tells it: "VISA ENDING IN 4242, AVAILABLE FUNDS". */
export const paymentMethodText = (text = ''): string => text.split(', ').map(partText).join(', ')
