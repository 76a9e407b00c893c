/*
 * Settles the note of a payment whose answer was lost. If the membership shows the payment, the
 * member's records are read anew and a success text is returned. If not, the result is undefined
 * until `isSettled`, and then a message marked `isOpen` that the outcome is still unknown.
 */
import { i18n } from '../../../i18n/i18n'
import { labelled } from '../../../i18n/labelled'
import type { FollowUp } from '../../../state/requests/unansweredRequests'
import { amounts } from '../amounts'
import { paymentText } from '../checkout/paymentText'
import { isMemberPaid, type MembershipNote } from './membershipTruth'
import { readMembershipAgain } from './readMembershipAgain'

/** A payment that does not show may still come; the page that sells memberships goes on from its note. */
export const followUpMembership: FollowUp<MembershipNote> = async ({ facts }, isSettled) => {
  const { purpose, before, total, currency } = facts
  if (await isMemberPaid(purpose, before)) {
    // Not awaited, so the message does not wait for the account to be read.
    void readMembershipAgain()
    const text = paymentText({ amount: total, currency, isWire: false, isDeposit: false }, true)
    return { title: i18n.translate('membership.Membership'), text }
  }
  if (!isSettled) return undefined
  const title = labelled(i18n.translate('membership.Membership'), amounts.withCode(total, currency, true))
  return { title, text: i18n.translate('payments.checkout.unknownText'), isOpen: true }
}
