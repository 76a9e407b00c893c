import { i18n } from '../../i18n/i18n'
import type { GatePassPinRequest, GatePassPinResults } from '../../services/memberApi'


const TEXTS = 'paymentHistory.gatePass.generationPin'

/** Tells the member the new PIN and who got it; every way that failed is named. */
export function pinOutcome({ email, phone }: GatePassPinRequest, results: GatePassPinResults): { isError: boolean; text: string } {
  const fill = (key: string) =>
    i18n
      .translate(`${TEXTS}.${key}`)
      .replace('#{pin}', () => results.gate_pin_cd)
      .replace('#{phone}', () => phone ?? '')
      .replace('#{email}', () => email ?? '')
  if (!email && !phone) return { isError: false, text: fill('success') }

  const emailSent = !!email && results.email === 'SENT'
  const phoneSent = !!phone && results.message === 'SENT'
  const lines = [
    emailSent && phoneSent && fill('sendTransporter.success'),
    emailSent && !phoneSent && fill('sendTransporter.email.success'),
    phoneSent && !emailSent && fill('sendTransporter.phone.success'),
    email && !emailSent && fill('sendTransporter.email.fail'),
    phone && !phoneSent && fill('sendTransporter.phone.fail'),
  ]
  return { isError: !emailSent && !phoneSent, text: lines.filter(Boolean).join('\n') }
}
