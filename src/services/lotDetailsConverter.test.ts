/*
 * Checks the lot converters against small hand-made answers, mostly as tables of one input and the
 * fields expected from it. The cases concentrate on fallbacks and edge values: missing figures,
 * flags of an unexpected type, pictures without a twin and answers without a lot. Most of them
 * match only the named fields, so new fields can be added to the records without touching these
 * tables.
 */
import { expect, test } from 'vitest'
import { siteRegistry } from '../site/siteRegistry'
import { lotBiddingConverter } from './lotBiddingConverter'
import { lotDetailsConverter } from './lotDetailsConverter'

const { GERMANY, UK, US } = siteRegistry.siteCodes

/**
 * Wraps documents in the shape of a search answer, the one that documentsOf reads.
 */
const answer = (...docs: object[]) => ({ response: { docs } })

// The VAT flag has to be the boolean true, so the text "Y" gives "No". The breaker gives "Yes"
// through its title, although its flag is false.
test.each([
  ['a Canadian price', US, { currency_code: 'CAD' }, { odometer_uom: 'km' }],
  ['a British breaker', UK, { title_desc: 'CAT B - BREAKER', vat_flag: false }, { vattosale: 'Yes' }],
  ['a text for a flag', US, { vat_flag: 'Y' }, { vattosale: 'No' }],
  ['an upcoming lot', US, { isUpcomingLot: true, auction_date_utc: '2026-03-15T10:00:00Z' }, { saleDateString: '' }],
])('%s', (_, site, lot, record) => {
  expect(lotDetailsConverter.convertSolrLotDetails(answer({ lot_number: 1, ...lot }), site)).toMatchObject(record)
})

// The two spaces before GOLF are intended: year and make are empty but keep their places in the
// join. The lot's own description is used only when all three are missing.
test.each([
  ['a lot with a model alone', { lot_model_desc: 'GOLF', lot_desc: 'Car' }, { lotDescription: '  GOLF' }],
  ['a lot without names', { lot_desc: 'Car' }, { lotDescription: 'Car' }],
  ['a lot without a reading', { odometer_reading_received: 0, odometer_uom: 'km' }, { odometer: 'N/A', odometerUnit: '' }],
  ['a lot without a date', {}, { saleDateString: 'Future' }],
])('global stack, %s', (_, lot, record) => {
  expect(lotDetailsConverter._getGsStaticSolrLotDetails(answer({ lot_number: 1, ...lot }))).toMatchObject(record)
})

// Picture 3 finds its twin by sequence number and picture 4 has none. Addresses without a scheme
// are expected to gain https.
test('pictures have their twins in high definition', () => {
  const images = lotDetailsConverter.convertLotImages(
    answer(
      { jpg_type: 'F', seq_nbr: 3, url: 'pictures.test/3.jpg' },
      { jpg_type: 'O', seq_nbr: 3, url: 'https://pictures.test/3-large.jpg' },
      { jpg_type: 'F', seq_nbr: 4, url: 'https://pictures.test/4.jpg' },
      { jpg_type: 'INT360', url: 'pictures.test/inside.jpg' },
    ),
  )
  // toEqual ignores undefined properties, which is why yard_number need not be listed.
  expect(images).toEqual({
    lotImages: [
      { url: 'https://pictures.test/3.jpg', hdUrl: 'https://pictures.test/3-large.jpg', high_res: true },
      { url: 'https://pictures.test/4.jpg', hdUrl: '', high_res: false },
    ],
    interiorImage: 'https://pictures.test/inside.jpg',
    exteriorImage: {},
  })
})

test('highlights are those of two types, their notes without markup', () => {
  // Only the type varies between rows. B and the lower-case h must be dropped, which leaves the P
  // row alone.
  const row = (HIICNTYP: string) => ({ HIICNTYP, HIICNCDE: 'CR ', HISHTTXT: 'Report', HIDIVTXT: ' &quot;New&quot;<br/>now<br/>', HIICNSML: 'cr.png' })
  expect(lotDetailsConverter.convertSaleHighLights({ resultList: [row('B'), row('h'), row('P')] })).toEqual([
    { code: 'CR', description: 'Report', notes: '"New"\nnow<br/>', smallIconUrl: 'cr.png' },
  ])
})

// The sale status comes once as text and once as a number, and both have to read "Sold".
test.each([
  ['buyer who has to pay', { saleStatus: '4', buyerHighBidder: true }, { isLotOwner: true, isLotPendingPayment: true, saleStatusDesc: 'Sold' }],
  ['somebody else', { saleStatus: 4, buyerHighBidder: false }, { isLotOwner: false, isLotPendingPayment: false, saleStatusDesc: 'Sold' }],
  ['outbid member', { lotAuctionStatus: 'Y', maxBid: 300 }, { isBuyerOutBid: true, canBid: false, bidState: { isLiveBid: true } }],
  ['member who may bid', { eligibility: { eligibility: true } }, { canBid: true, bidState: { isPrelimBid: true } }],
])('a global-stack lot for a %s', (_, data, record) => {
  expect(lotBiddingConverter.GsDynamicLotDetails({ data })).toMatchObject(record)
})

test.each([
  [{ status: 'ZipCode is Unavailable' }, { errorObject: 'invalidzip', selectedZipCode: '75254' }],
  [{ towZone: 99, errorMsg: 'Closed' }, { errorObject: 'Closed' }],
  [{ markUpPrice: 120 }, { markupPrice: 120, errorObject: undefined }],
])('delivery estimate %j', (estimate, record) => {
  expect(lotBiddingConverter.convertDeliveryEstimates(estimate, '75254')?.estimates).toMatchObject(record)
})

// Pins down what each converter returns for nothing: null for single records and highlights, an
// empty list for pictures, and an empty object for bidding details.
test.each([null, {}, { response: { docs: [] } }, { resultList: [] }])('an answer without a lot: %j', (empty) => {
  expect(lotDetailsConverter.convertSolrLotDetails(empty, US)).toBeNull()
  expect(lotDetailsConverter._getGsStaticSolrLotDetails(empty)).toBeNull()
  expect(lotDetailsConverter.convertSaleHighLights(empty)).toBeNull()
  expect(lotDetailsConverter.convertSprocOffsiteInfo(empty, 1)).toBeNull()
  expect(lotDetailsConverter.convertSprocLotImages(empty)).toEqual([])
  expect(lotBiddingConverter.GsDynamicLotDetails(empty)).toEqual({})
  expect(lotBiddingConverter.getGsDynamicLotDetails(empty, GERMANY)).toEqual({})
})
