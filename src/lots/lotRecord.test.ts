import { expect, test } from 'vitest'
import { encryptText } from '../services/textCipher'
import { siteRegistry } from '../site/siteRegistry'
import { lotsImageMapper, lotRecord, type LotAnswer } from './lotRecord'

const { US, CAN, UK, GERMANY, FINLAND } = siteRegistry.siteCodes

const VIN = 'WBA3A5C55DF123456'
const NUMBERS = { maskedVIN: 'WBA3A5C55DF******', encryptedVIN: encryptText(VIN, 'a-token-for-tests-only!') }
const MEMBER = { isAuthenticated: true, memberId: 42, details: { roles: ['ROLE_BASIC'] } }
const GUEST = { ...MEMBER, details: { roles: ['ROLE_GUEST'] } }
const CALIFORNIAN = { ...MEMBER, details: { physicalState: 'CA' } }

const HIGHLIGHTS = [{ code: 'CR', description: 'Report', notes: 'Checked', smallIconUrl: '' }]

const mapped = (site: typeof US, member: object | undefined, lotDetails: Partial<LotAnswer['lotDetails']>) =>
  lotRecord({ lotDetails: { lotNumber: 1, ...lotDetails } }, {
    site, member: member ?? {}, saleHighlights: HIGHLIGHTS,
  })

test.each([
  ['a member sees the whole number of a lot with a sale', US, MEMBER, { ...NUMBERS, auctionDateType: 'D' }, { vin: VIN }],
  ['a guest does not', US, GUEST, { ...NUMBERS, auctionDateType: 'D' }, { vin: NUMBERS.maskedVIN }],
  ['nor anybody before there is a sale', US, MEMBER, NUMBERS, { vin: NUMBERS.maskedVIN, saleDateString: '' }],
  ['a number under another key stays masked', US, MEMBER, { ...NUMBERS, encryptedVIN: 'U2FsdGVkX18=', auctionDateType: 'D' }, { vin: NUMBERS.maskedVIN }],
  ['Finnish members see the number', FINLAND, MEMBER, NUMBERS, { vin: VIN }],
  ['German members do not', GERMANY, MEMBER, NUMBERS, { vin: NUMBERS.maskedVIN }],
  ['Californians are warned of every lot of the group', CAN, CALIFORNIAN, {}, { prop65Warning: true }],
  ['but not of British ones', UK, CALIFORNIAN, {}, { prop65Warning: false }],
  ['a lot may ask for the warning itself', US, MEMBER, { prop65Warning: true }, { prop65Warning: true }],
  ['a title has a state and a name', US, undefined, { titleState: 'TX', titleDescription: 'SALVAGE' }, { ownershipDoc: 'TX - SALVAGE' }],
  ['a lot names its highlights', US, undefined, { lotIconCodes: ['X', 'CR'] }, { lotSaleHighlights: [{ desc: 'Report', notes: 'Checked' }] }],
  ['a German lot without a date', GERMANY, undefined, {}, { saleDateString: 'Future' }],
  ['a bid status in small letters', GERMANY, MEMBER, { bidStatus: 'winning' as 'WINNING' }, { bidStatusDesc: 'bidStatus.B' }],
])('%s', (_, site, member, lot, record) => {
  expect(mapped(site, member, lot)).toMatchObject(record)
})

test('nobody sees the bid of a member who has signed out, though the service still tells it', () => {
  const bid = { myBid: 800, isBuyerHighBiddder: true, bidStatus: 'WINNING' } as const
  for (const site of [US, GERMANY]) {
    expect(mapped(site, MEMBER, bid)).toMatchObject(bid)
    expect(mapped(site, undefined, bid)).toMatchObject({ bidStatus: 'NEVERBID', bidStatusDesc: 'bidStatus.A' })
    expect(JSON.stringify(mapped(site, undefined, bid))).not.toMatch(/800|WINNING/)
  }
})

test('the video stands behind the pictures', () => {
  const lotVideo = { lotVideoUrl: 'video.mp4' }
  expect(lotsImageMapper({ lotImages: [{ url: 'a.jpg' }], lotVideo })).toEqual([{ url: 'a.jpg' }, { hasVideo: true, url: 'video.mp4' }])
  expect(lotsImageMapper({ lotVideo })).toEqual([])
})
