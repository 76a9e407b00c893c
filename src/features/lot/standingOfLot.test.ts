/*
 * Checks which words a member reads about a lot, from its record through the standing to the
 * translated text. Each row gives only the fields that matter to it.
 */
import { expect, it } from 'vitest'
import { i18n } from '../../i18n/i18n'
import type { SiteCode } from '../../site/siteDefinition'
import { STANDING_LOOKS } from '../../state/lots/lotStanding'
import type { LotRecord } from './lotRecord'
import { standingOfLot } from './standingOfLot'

const sold = { bidState: 'SOLDLOT' } as const
/**
 * Builds on the sold lot, so these rows cover a buyer after the sale.
 */
const bought = { ...sold, isLotOwner: true }

// The site is the American one unless a row names another; the Finnish row repeats the one before
// it to show that the site alone changes the text.
it.each<[string, Partial<LotRecord>, string | undefined, SiteCode?]>([
  ['nobody bid yet', { bidStatus: 'NEVERBID' }, "You Haven't Bid"],
  ['the member leads', { bidStatus: 'WINNING' }, 'Winning'],
  ['the member is outbid', { bidStatus: 'OUTBID' }, 'Outbid'],
  ['a sealed bid is a secret', { bidStatus: 'WINNING', isSealedBid: true }, undefined],
  ['outbid stays outbid after the sale', { ...sold, bidStatus: 'OUTBID' }, 'Outbid'],
  ['others bought it', { ...sold, bidStatus: 'NEVERBID' }, 'Sold'],
  ['others bought it in Finland', { ...sold, bidStatus: 'NEVERBID' }, "You Haven't Bid", 'QXVLFI'],
  ['to be paid', { ...bought, bidStatus: 'PAYMENT DUE' }, 'Awarded'],
  ['paid', { ...bought, bidStatus: 'PAID' }, 'Paid'],
  ['the seller wants more', { ...bought, bidStatus: 'SELLER COUNTERED' }, 'Seller Countered'],
  ['the seller thinks', { ...bought, bidStatus: 'AWAITING SELLER RESPONSE' }, 'Awaiting Seller Response'],
  ['to be approved', { ...bought, bidStatus: 'PENDING APPROVAL' }, 'Awaiting Approval'],
])('%s', (_, lot, text, siteCode = 'QXVLUS') => {
  // The row is spread last, so its bidState replaces the open one given here.
  const standing = standingOfLot({ lotNumber: 1, bidState: 'PRELIMBID', ...lot }, siteCode)
  // No standing stays undefined, which is what the sealed bid expects.
  expect(standing && i18n.translate(STANDING_LOOKS[standing].key)).toBe(text)
})
