/*
 * Turns what was typed into the PIN form into a request, or into the translated text of the first
 * fault found. Email and phone may both be left empty, except when the PIN is to be sent to a
 * transporter, which needs at least one of them. Whatever is filled in has to pass its check
 * before a request is built.
 */
import { i18n } from '../../i18n/i18n'
import type { TextName } from '../../i18n/textKey'
import type { GatePassPinRequest } from '../../services/memberApi'
import type { Phone } from '../../ui/phoneNumber'
import { validators } from '../../ui/validation/validators'
import type { PinRequestType } from './describeRow'

export interface PinForm {
  email: string
  phone?: Phone
}

const LENGTHS = { shortest: 7, longest: 15 }

/** The request that a filled-in form makes, or what is wrong with the form. */
export function readPinForm(
  { email: typed, phone }: PinForm,
  type: PinRequestType,
  lotNumber: number,
): { request: GatePassPinRequest } | { fault: string } {
  const email = typed.trim()
  // A missing phone and one without a single digit both give an empty string, which counts as not
  // filled in rather than as too short.
  const digits = phone?.phoneNumber.replace(/\D/g, '') ?? ''
  const fault = (key: TextName<'paymentHistory.gatePass.generationPin'>) => ({ fault: i18n.translate(`paymentHistory.gatePass.generationPin.${key}`) })
  if (type === 'sendToTransporter' && !email && !digits) return fault('inputError')
  if (email && !validators.validateEmail(email)) return fault('emailError')
  if (digits && (digits.length < LENGTHS.shortest || digits.length > LENGTHS.longest)) return fault('phoneError')
  const request: GatePassPinRequest = { lotNumber, regeneratePin: type === 'regeneratePin' }
  if (email) request.email = email
  // `nationalNumber` lacks the zero that is dialled inside the country, so it goes before the
  // typed digits, which stand in only when it is empty.
  if (phone && digits) request.phone = `${phone.internationalDialCode}${phone.nationalNumber || digits}`
  if (email || digits) request.sendToTransporter = true
  return { request }
}
