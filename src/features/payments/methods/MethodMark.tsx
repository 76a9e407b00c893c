import { Mark } from '../../../ui/Mark'

const NAMES: Record<string, [text: string, color: string] | undefined> = {
  Visa: ['VISA', '#1a2f8f'],
  Mastercard: ['MC', '#c8102e'],
  MasterCard: ['MC', '#c8102e'],
  'American Express': ['AMEX', '#1c6fb5'],
  AMEX: ['AMEX', '#1c6fb5'],
  Discover: ['DISC', '#b8530a'],
  DISCOVER: ['DISC', '#b8530a'],
  'Diners Club': ['DINERS', '#0a5a94'],
  Maestro: ['MAESTRO', '#a3122a'],
  'Japan Credit Bureau': ['JCB', '#0b5a2a'],
  JCB: ['JCB', '#0b5a2a'],
  PAYPAL: ['PayPal', '#1a3f8f'],
  GPAY: ['G Pay', '#1b2530'],
  APLPAY: ['Pay', '#1b2530'],
}

/** The sign of a card's brand, a wallet or a bank. */
export function MethodMark({ code, brand, faded }: { code: string; brand?: string; faded?: boolean }) {
  const [text, color] = NAMES[brand ?? ''] ?? NAMES[code] ?? []
  return <Mark text={text} color={color} icon={code === 'EPAY' || code === 'WIRE' ? 'bank' : 'credit-card'} faded={faded} />
}
