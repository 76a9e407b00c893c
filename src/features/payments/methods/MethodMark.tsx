import { Mark, type MarkProps } from '../../../ui/Mark'

/** As they are known by; other cards have the sign of a card, and say their name beside it. */
const NAMES: Record<string, Pick<MarkProps, 'text' | 'color' | 'size' | 'isSlanted'> | undefined> = {
  Visa: { text: 'VISA', color: '#1a3c9c', size: 13, isSlanted: true },
  PAYPAL: { text: 'PayPal', color: '#17479e', isSlanted: true },
  GPAY: { text: 'G Pay' },
  APLPAY: { text: 'Pay' },
}

/** The sign of a card's brand, a wallet or a bank. */
export const MethodMark = ({ code, brand, faded }: { code: string; brand?: string; faded?: boolean }) => (
  <Mark {...(NAMES[brand ?? ''] ?? NAMES[code])} icon={code === 'EPAY' || code === 'WIRE' ? 'bank' : 'credit-card'} faded={faded} />
)
