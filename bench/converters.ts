/*
 * Times ten conversions of service answers into the application's records and holds each against
 * JSON.parse of the same answer. Row makers turn an index into one raw row, small wrappers put
 * 1,000 of them into the envelope of a service, and a table pairs each answer with its converter.
 * The answers are made once, when the module loads; run then turns each into text and parses it
 * anew for every conversion. The setup comes first among the imports, so it has run before the
 * application's modules load.
 */
import '../scripts/vitestSetup'
import { lotListConverter } from '../src/services/lotListConverter'
import { searchResultConverter } from '../src/services/searchResultConverter'
import { siteRegistry } from '../src/site/siteRegistry'
import { median, type Measurement } from './measurement'

const ROWS = 1000
const ROUNDS = 100
/**
 * Leads the index rows with an even number and is also passed to a converter as the member, so
 * half of the 1,000 rows are led by the member and half by somebody else.
 */
const MEMBER = 1234567

const { GERMANY, MEA } = siteRegistry.siteCodes

/**
 * Takes the values in turn and starts over at the end: of four values, index 5 gives the second.
 * An empty list would give undefined.
 */
const pick = <T>(values: T[], index: number) => values[index % values.length]
const make = (index: number) => pick(['FORD', 'TOYOTA', 'VOLKSWAGEN', 'BMW'], index)
/**
 * As long as the list of makes, so that each model stays with its own make: index 6 gives
 * VOLKSWAGEN and GOLF.
 */
const model = (index: number) => pick(['FOCUS', 'COROLLA', 'GOLF', 'X3 XDRIVE'], index)
const picture = (index: number) => `pictures.example.test/lots/${40_000_000 + index}/thumbnail.jpg`
/**
 * Counts from today in UTC and starts over after 28 days, so index 30 falls two days ahead and no
 * date lies before the day of the run.
 */
const day = (index: number) => new Date(Date.now() + (index % 28) * 86_400_000).toISOString().slice(0, 10)
/**
 * The same day as a number: 2030-01-05 becomes 20300105.
 */
const compactDay = (index: number) => Number(day(index).replaceAll('-', ''))

const rows = (row: (index: number) => object) => Array.from({ length: ROWS }, (_, index) => row(index))
/**
 * This wrapper and the next state the size as ROWS, so the count told and the rows sent agree.
 */
const procedure = (row: (index: number) => object) => ({ resultList: rows(row), resultSize: ROWS, outParams: [] })
const index = (row: (index: number) => object) => ({ response: { docs: rows(row), numFound: ROWS } })

/**
 * Row 27, for one, is lot 40000027 of 2001, a BMW with a bid of 2,700, a maximum of 3,240 and
 * another member in the lead. The number at the end of the VIN has nine digits, which with the
 * eight characters before it makes the usual 17.
 */
const indexDocument = (i: number) => ({
  lot_number: 40_000_000 + i, lot_year: 2000 + (i % 26), lot_make_desc: make(i), lot_model_desc: model(i),
  lot_desc: `${2000 + (i % 26)} ${make(i)} ${model(i)}`, full_vin: `WBA3A5C5${500_000_000 + i}`,
  lot_thumbnail_image_path: picture(i), auction_assignment_number: i, yard_name: `Yard ${i % 40}`, yard_number: i % 40,
  time_zone: 'CET', currency_code: 'EUR', current_high_bid: 100 * (i % 50), current_high_bidder: pick([MEMBER, 7], i),
  max_bid_amount: 120 * (i % 50), awarded_high_bid: 0, lot_status_code: pick(['O', 'C'], i), reserve_price: 2000,
  buy_it_now_price: 0, paid_flag: i % 2 === 0, total_bill_amount: 3000 + i, sale_documents_status: 'READY',
  auction_date_utc: `${day(i)}T09:30:00Z`, sale_date_utc: `${day(i)}T09:30:00Z`, auction_date_type: 'D',
  lot_left_yard_date_utc: `${day(i)}T10:00:00Z`, odometer_brand_calculated: 'ACTUAL', odometer_reading_received: 1000 * i,
  damage_desc: 'FRONT END', run_lights: ['Run and Drive'], member_coe_status: 'SENT', member_coe_sent_date_utc: `${day(i)}T10:00:00Z`,
})

/**
 * Some texts end in spaces, such as the currency and the picture's address, so the converter meets
 * padded values as well as plain ones. The four bid states take turns, and the day is a number,
 * not a text.
 */
const currentBid = (i: number) => ({
  LOTNUMBER: 40_000_000 + i, LOTLOTCYR: 2000 + (i % 26), LOTLOTMAK: make(i), LOTLOTMDL: model(i), LOTVINNBR: `WBA3A5C5${500_000_000 + i}`,
  SWIFTTHUMBIMAGEURL: `${picture(i)}   `, LOTIMAGE: '', ITEMNUMBER: i, YARDNAME: `YARD ${i % 40}`, LOTYRDNBR: i % 40, YARDTIMEZONE: 'GST',
  LOTLOCCTR: 'ARE', SALEDATE: compactDay(i), SALETIME: 93000, LOTDTLSTT: 'DXB', LOTSTLTYP: 'A', LOTCURCOD: 'AED ', LOTDSPBID: 100 * i,
  LOTMAXBID: 120 * i, BIDSTATUS: pick(['A', 'B', 'C', 'G'], i), HIGHBIDDER: 'Y', LOTOUTBID: 'N', PMTSTATUS: 1, TOTALAMT: 120 * i, TOTALDUE: 0,
  LOTACV: 9000, LOTDMGTYP: 'FRONT END', LOTODRRCV: 1000 * i, SEALEDBID: 'N', RUN_LIGHTS: 'R,D', ABICATEGORY: 'N ', LOTLEFTYARDFLAG: 'N',
})

/**
 * Names the same things differently from the row above, INVOICELOT for LOTNUMBER and CURRENCYCODE
 * for LOTCURCOD, so one maker cannot serve both converters.
 */
const openBid = (i: number) => ({
  INVOICELOT: 40_000_000 + i, LOTYEAR: 2000 + (i % 26), LOTMAKE: make(i), LOTMODEL: model(i), VIN: `WBA3A5C5${500_000_000 + i}`,
  SWIFTTHBIMAGEURL: picture(i), IMAGE: '', ITEMNUMBER: i, YARDNAME: `YARD ${i % 40}`, YARDNUMBER: i % 40, YARDTIMEZONE: 'GST',
  SALEDATE: compactDay(i), SALETIME: 93000, CURRENCYCODE: 'AED ', LOTMAXBID: 120 * i, LOTSTATUS: 'O', AMOUNT: 120 * i, SEALEDBIDFLAG: 'N',
})

const wonLot = (i: number) => ({
  lotNumber: 40_000_000 + i, lotDescription: `${make(i)} ${model(i)}`, year: 2000 + (i % 26), make: make(i), model: model(i),
  vin: `WBA3A5C5${500_000_000 + i}`, lotImageSmall: picture(i), yardName: `Yard ${i % 40}`, yardNumber: i % 40, saleDate: compactDay(i),
  currencyCode: 'USD', totalAmount: 3000 + i, paymentStatus: 1, primaryDamage: 'FRONT END', odometer: 1000 * i,
})

/**
 * Serves two entries of the table. The part still due equals the index, so row 0 owes nothing and
 * row 40 owes 40 of 3,040.
 */
const invoice = (i: number) => ({
  entity: 'lot', lot_number: 40_000_000 + i, invoice_number: 900_000 + i, bill_id: i, bill_desc: `${make(i)} ${model(i)}`,
  total_bill_amount: 3000 + i, bill_due_amount: i, high_bid_amount: 2500 + i, currency_code: 'EUR', facility_id: i % 40,
  facility_name: `Yard ${i % 40}`, sale_date_utc: `${day(i)}T09:30:00Z`, last_invoice_paid_date_utc: `${day(i)}T09:30:00Z`,
  lot_left_yard_date_utc: `${day(i)}T09:30:00Z`, lot_thumbnail_image_path: picture(i), gate_pass_pin: String(1000 + i),
})

/**
 * Year and amount are texts here, the amount with a space at its end, while the days stay numbers.
 */
const classicInvoice = (i: number) => ({
  LOTNUMBER: 40_000_000 + i, INVOICENUMBER: 900_000 + i, INVOICEDESCRIPTION: `${make(i)} ${model(i)}   `, LOTYEAR: '2020', LOTMAKE: make(i),
  LOTMODEL: model(i), VINNUMBER: `WBA3A5C5${500_000_000 + i}`, SWIFTTHUMBIMAGEURL: picture(i), ITEMNUMBER: i, SALE_YARD_NUMBER: i % 40,
  YARDNAME: `YARD ${i % 40}`, INVOICEAMOUNT: '3000.00 ', CURRENCYCODE: 'USD', INVOICEDATE: compactDay(i), DATEPAID: compactDay(i),
  LOTLEFTYARD: compactDay(i), LOTORINV: 'L', BUYERNAME: 'SAMPLE MOTORS   ', BUYERSTATUS: 'A', HAZARDDOCFLAG: 'N', BYRPKUPSTS: '', TRNPTREML: '',
})

const popularLot = (i: number) => ({
  lotNumber: 40_000_000 + i, lotDesc: `${make(i)} ${model(i)}`, yardName: `Yard ${i % 40}`, currentHighBid: 100 * i, currencyCode: 'USD',
  imageUrl: picture(i), lotIconCodes: ['R', 'D'],
})

/**
 * Converters that take a member or a site are wrapped in a function that adds it. Those named bare
 * are called without their object, so they must work without it as their this.
 */
const conversions: [name: string, answer: object, convert: (answer: any) => unknown][] = [
  ['search results', index(indexDocument), (answer) => searchResultConverter.convert(answer)],
  ['search results, global stack', index(indexDocument), (answer) => searchResultConverter.gsconvert(answer)],
  ['bids and lots, global stack', index(indexDocument), (answer) => lotListConverter.convertGsMasterLots(answer, false, MEMBER, GERMANY)],
  ['open bids', procedure(openBid), lotListConverter.convertMyBidsOpenSprocs],
  ['current bids', procedure(currentBid), lotListConverter.convertMyBidsCurrentSprocs],
  ['lots won', rows(wonLot), lotListConverter.getCADLotInfoDetails],
  ['payments due', { results: rows(invoice), totalBalanceDue: 1 }, (answer) => lotListConverter.convertGSPaymentsDue(answer, GERMANY)],
  ['payments, global stack', { results: rows(invoice), currency: 'EUR' }, (answer) => lotListConverter.convertGSPaymentHistoryData(answer, GERMANY)],
  ['payments', { results: rows(classicInvoice) }, (answer) => lotListConverter.convertPaymentHistorySprocs(answer, MEA)],
  ['popular lots', { data: rows(popularLot) }, lotListConverter.convertPopularLots],
]

/**
 * Measures synchronous work alone: of a function that returned a promise, it would count just the
 * time until the promise was handed over.
 */
function timeOf(work: () => unknown): number {
  const start = performance.now()
  work()
  return performance.now() - start
}

/** Each list converter against the parsing of the answer that it converts; both take turns, so that the machine's moods hit both. */
export async function run(): Promise<Measurement[]> {
  return conversions.map(([name, answer, convert]) => {
    // Made once, outside the rounds, so that neither series contains the writing of the text.
    const text = JSON.stringify(answer)
    const parsing: number[] = []
    const converting: number[] = []
    for (let round = 0; round < ROUNDS; round++) {
      let parsed: unknown
      // Fresh objects in each round, so a converter that changed its input could not affect the
      // next round. The assignment has happened when timeOf returns, before the conversion reads
      // it.
      parsing.push(timeOf(() => { parsed = JSON.parse(text) }))
      converting.push(timeOf(() => convert(parsed)))
    }
    // The medians keep a few slow rounds from deciding. Converting in 3 ms what is parsed in 2 ms
    // gives 1.5, within the bound of 2.
    return { name: `Converter of ${name} to JSON.parse`, ratio: median(converting) / median(parsing), bound: 2 }
  })
}
