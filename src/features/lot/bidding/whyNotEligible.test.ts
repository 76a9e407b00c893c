/*
 * Checks which reasons a member is given for not being allowed to bid, and in what order. It also
 * looks into the translated texts themselves: a gap for a link that `REASON_LINKS` does not know
 * fails the test.
 */
import { expect, test } from 'vitest'
import { piecesOf } from '../../../i18n/fillText'
import { i18n } from '../../../i18n/i18n'
import type { BidEligibility } from '../../../services/bidEligibleMapper'
import type { AuthUser } from '../../../services/memberRecords'
import { whyNotEligible, REASON_LINKS } from './whyNotEligible'

/**
 * Passes the membership check, so that the rows built on it get as far as the single checks of the
 * lot and the bidder.
 */
const ACTIVE: AuthUser = { memberActive: true }

test.each<[string, AuthUser, BidEligibility | undefined, string[]]>([
  ['a pending member', { ...ACTIVE, isPendingMemberStatus: true }, { islotEligible: false }, ['memberInactive1']],
  ['a member who is not active', { memberActive: false }, { islotEligible: false }, ['memberInactive1']],
  ['a member of whom only the lot is told', {}, { islotEligible: false }, ['lotStatusDesc']],
  ['a suspended member', ACTIVE, { isBidderEligible: false }, ['memberInactive1']],
  ['nothing known', ACTIVE, undefined, []],
  ['checks that passed or were not made', ACTIVE, { islotEligible: true, brokerRestriction: undefined }, []],
  ['two failed checks, the lot first', ACTIVE, { hasPurchaceLimit: false, islotEligible: false }, ['lotStatusDesc', 'purchaseLimit1']],
  [
    'all checks failed',
    ACTIVE,
    {
      islotEligible: false,
      isbuyerHasValidPhotoId: false,
      isbuyerLicenseToBid: false,
      isBrokerEligible: false,
      brokerRestriction: false,
      isInternationTitle: false,
      hasPurchaceLimit: false,
    },
    ['lotStatusDesc', 'photoDesc1', 'noLicense1', 'brokerInactive', 'brokerRestriction', 'intlRestrict1', 'purchaseLimit1'],
  ],
])('%s', (_, member, eligibility, firstTexts) => {
  const reasons = whyNotEligible(member, eligibility)
  // Compares the first paragraph of a reason alone; the order counts, and it is that of the
  // checks, not of the fields in the row.
  expect(reasons.map(([text]) => text)).toEqual(firstTexts.map((name) => `bidEligible.${name}`))
  // Here the later paragraphs count too: the texts are cut into pieces, and those that begin with
  // # are the gaps.
  const gaps = reasons.flat().flatMap((text) => piecesOf(i18n.translate(text))).filter((piece) => piece.startsWith('#'))
  expect(gaps.filter((gap) => !REASON_LINKS[gap])).toEqual([])
})
