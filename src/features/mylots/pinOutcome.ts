/*
 * Turns the answer to a PIN request into one text and a flag for failure, going by the contacts
 * that were asked for and the result of each.
 */
import { i18n } from '../../i18n/i18n'
import type { TextName } from '../../i18n/textKey'
import type { GatePassPinRequest, GatePassPinResults } from '../../services/memberApi'

/** Tells the member the new PIN and who got it; every way that failed is named. */
export function pinOutcome({ email, phone }: GatePassPinRequest, results: GatePassPinResults): { isError: boolean; text: string } {
  // The values are given as functions because replace would read signs such as "$&" in a plain
  // string as patterns.
  const fill = (key: TextName<'paymentHistory.gatePass.generationPin'>) =>
    i18n
      .translate(`paymentHistory.gatePass.generationPin.${key}`)
      .replace('#{pin}', () => results.gate_pin_cd)
      .replace('#{phone}', () => phone ?? '')
      .replace('#{email}', () => email ?? '')
  // With no contact there was nothing to send, so the PIN alone is a success.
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
  // One delivery is enough for no error; the contact that failed still has its line.
  return { isError: !emailSent && !phoneSent, text: lines.filter(Boolean).join('\n') }
}
