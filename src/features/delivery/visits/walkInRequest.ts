/*
 * Builds the request to the queue service from the form's answers and what is known of the
 * visitor. It only reads its input, and leaves checking to the form.
 */
import type { FieldsOf } from '../../../services/fieldsOf'
import type { WalkInRequest } from '../../../services/ycsService'
import type { Position } from '../../../state/appState'
import type { Phone } from '../../../ui/phoneNumber'
import { visitPlan, type VisitPlan } from './visitPlan'

export interface VisitAnswers {
  fullName: string
  phone: Partial<Phone>
  state: string
  yard: number | undefined
  plan: VisitPlan
  isTextAllowed: boolean
}

interface Visitor {
  email?: string
  position?: Position
}

/** The last word is the last name; a single one is the first name. */
function splitFullName(fullName: string) {
  // In 'Ann Lee' the last space is at 3, so the cut is at 4: 'Ann ' with its space, and 'Lee'.
  // Without a space -1 + 1 gives 0, the case of a single name.
  const last = fullName.lastIndexOf(' ') + 1
  return last ? { firstName: fullName.slice(0, last), lastName: fullName.slice(last) } : { firstName: fullName, lastName: '' }
}

/** The state only leads to the yard. */
export function walkInRequest({ fullName, phone, state, yard, plan, isTextAllowed, ...unsent }: VisitAnswers, { email = '', position }: Visitor): WalkInRequest {
  // Matters to the type checker alone: it holds the answers left over against an empty shape.
  void (unsent satisfies FieldsOf<{}, typeof unsent>)
  // A missing position or yard is sent as 0. The reasons ['PAY'] become { PAY: 'PAY' }.
  return {
    userType: 'MBR',
    ...splitFullName(fullName),
    phoneNumber: `${phone.internationalDialCode}${phone.nationalNumber}`,
    lots: plan.lots.map(({ lotNumber }, index) => ({ lot_number: lotNumber.trim(), reasons: visitPlan.reasonsOf(plan, index) })),
    reason: Object.fromEntries(plan.reasons.map((code) => [code, code])),
    latitude: position?.latitude ?? 0,
    longitude: position?.longitude ?? 0,
    yardNumber: yard ?? 0,
    dialCode: '1',
    state: 'ON',
    source: 'Member_app',
    isTextAllowed: isTextAllowed ? 'Y' : 'N',
    requestAttributes: { member_request_id: email },
  }
}
