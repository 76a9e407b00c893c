import { fillText } from '../../i18n/fillText'
import { i18n } from '../../i18n/i18n'
import { ordinaryLetters } from '../../i18n/ordinaryLetters'

const CARD = /^(.+) ending in (\d+)$/i

function partText(part: string): string {
  const [, cardType, card4digits] = CARD.exec(part) ?? []
  if (!cardType) return ordinaryLetters.phrase(i18n.trServiceData(part))
  return fillText('payment.paymentMethodTextWithEndingIn', { cardType: ordinaryLetters.vehicle(cardType), card4digits })
}

/** How something was paid, as the billing service tells it: "VISA ENDING IN 4242, AVAILABLE FUNDS". */
export const paymentMethodText = (text = ''): string => text.split(', ').map(partText).join(', ')
