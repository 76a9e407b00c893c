import { characterSets } from '../../ui/validation/characterSets'
import { checkRules, passed, type ValidationResponse } from '../../ui/validation/validationResponse'

export interface CardEntry {
  cardNumber?: string
  cardExpirationMonth?: string | number
  cardExpirationYear?: string | number
  cardCVV?: string
  nameOnCard?: string
}

export const paymentValidations = {
  /** Whether everything is entered; number, date and code are proved by the card processor. */
  validateCyberSourceType(card: CardEntry | null | undefined): ValidationResponse {
    const name = card?.nameOnCard ?? ''
    return checkRules(
      [!card, 'payment.validation.cardErrorGeneric'],
      [!card?.cardNumber, 'payment.validation.cardNumberError'],
      [!card?.cardExpirationMonth || !card.cardExpirationYear, 'payment.validation.expiryError'],
      [!card?.cardCVV, 'payment.validation.cvvError'],
      [!name, 'payment.error.firstNameNotFound'],
      [!characterSets.name.test(name), 'payment.nameOnCard', 'forms.validateEmail'],
    )
  },

  /** A wallet asks for all it needs itself. */
  validateBrainTreeType: (): ValidationResponse => passed,
}
