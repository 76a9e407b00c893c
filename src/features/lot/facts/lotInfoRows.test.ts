/*
 * Checks the rows that lotInfoRows makes of one richly filled lot, site by site. The helper list
 * merges changes into that lot, runs the function for a site and a member or guest, and flattens
 * each row into one line of text. Whole tables of such lines fix wording, order and completeness;
 * shorter cases then alter a field or two and look for a single row that must appear or vanish.
 * Since the cases share the lot, a change to one of its fields can shift the expectations of
 * several sites at once.
 */
import { expect, it } from 'vitest'
import type { LotRecord } from '../../../lots/lotRecord'
import { siteRegistry } from '../../../site/siteRegistry'
import { lotInfoRows } from './lotInfoRows'

/** A lot about which every service has something to tell. */
const lot: LotRecord = {
  lotNumber: 41200035,
  saleDateString: '03/20/2026 10:00 AM CDT',
  currencyCode: 'USD',
  estRetailValue: 18400,
  repairEst: 5200,
  odometer: 45120,
  odometerUOM: 'mi',
  odometerReadingDesc: 'ACTUAL',
  primaryDamage: 'FRONT END',
  secDamage: 'HAIL',
  ownershipDoc: 'TX - SALVAGE TITLE',
  category: 'CAT N',
  auctionHostName: 'TX - DALLAS',
  vehicleRegistrationNumber: 'AB12***',
  yardTwoLetterState: 'ON',
  isInsuranceSeller: true,
  sellerName: 'Harbour Mutual',
  sellerNameVy: 'Harbour Mutual',
  sellerNumber: '3001',
  subLotLocation: 'Dock 4',
  lotSaleHighlights: [
    { desc: 'Run and Drive', notes: 'It drove.' },
    { desc: 'FLOOD', notes: 'It swam.' },
  ],
  lotIconCodes: ['ADDL-INFO', 'CR'],
  additionalInfo: 'Winter tyres in the boot',
  vin: '1HGCM82633A004352',
  vin_copy: '1HGCM82633A******',
  bodyStyle: 'SEDAN',
  vehicleTypeDesc: 'AUTOMOBILE',
  color: 'BLUE',
  engine: '2.4L 4',
  hasEngine: 'Yes',
  engineOutput: 118,
  engineUOM: 'kw',
  engineDisplacement: 2354,
  engineDisplacementUOM: 'cc',
  drive: 'FWD',
  cylinder: '4',
  transmission: 'AUTOMATIC',
  fuel: 'GAS',
  keys: 'YES',
  totalKeys: 2,
  vatTosale: 'Yes',
  notes: 'V5 NOT AVAILABLE',
  lastUpdated: '03/01/2026 08:00 AM CST',
  autoCheckFlag: true,
  hasPurchasedConditionReport: true,
  kivoAppUser: 'seller',
  buildSheetFlag: true,
  testReportURL: 'https://reports.example/test.pdf',
  documentURL: 'https://reports.example/lot.pdf',
  firstRegistrationDate: '05/12/2019',
  airbagsDeployed: '1',
  serviceBook: true,
  lotDocument: 'Registration certificate',
  saleDocStatus: 'Pending',
  lotYear: 2019,
  saleTerm: 'For repair',
  conditionalRepairDesc: 'Wheel alignment, Body measurement',
  taxRate: 'ALV 25.5 %',
  dismantler: false,
  secondTireSet: true,
  series: 'EX',
  conditionReporting: '3.75',
  blackBookValueClean: 17000,
  announcements: 'Repainted door',
  hasOwnerManual: true,
}

/** One line a row; a value that can be pressed stands in brackets with what it does. */
const list = (siteCode: string, changes: Partial<LotRecord> = {}, isSignedIn = true) =>
  lotInfoRows({ ...lot, ...changes }, {
    site: siteRegistry.getSiteBySiteCode(siteCode),
    member: isSignedIn ? { isAuthenticated: true } : {},
    externalLinks: { wreckhavenAdditionalPhotos: 'https://us.example/photos/{lotNumber}' },
  }).map(({ label, values }) => {
    // Only the kind of an action is written out, as in "[45,120 mi (ACTUAL): explain]". Its title,
    // message or address is not compared, so a wrong link behind a right text would go unnoticed
    // by these tests.
    const shown = values.map(({ text, action }) => (action ? `[${text}: ${action.kind}]` : text))
    // Several values of one row are joined by a comma, as the two highlights show: "Highlights:
    // [Run and Drive: explain], [FLOOD: explain]".
    return `${label}: ${shown.join(', ')}`
  })

/**
 * Expected rows by site code, in the order of display. The same field may read differently from
 * site to site: the odometer of 45120 is "45,120 mi (ACTUAL)" with an explanation on QXVLUS,
 * "45,120" on QXVLUK and "45,120 mi" on QXVLDE. Amounts carry a dollar sign everywhere because the
 * lot's currency is USD, not because of the site. Some values are reworked on the way: the grade
 * "3.75" appears as 3.8, "ALV" as "VAT", and the V5 of the notes as VLC on QXVLIE. "N/A" marks
 * rows that stay although the lot has nothing for them.
 */
const ROWS: Record<string, string> = {
  QXVLUS: `
    Est. Retail Value: $18,400
    Odometer: [45,120 mi (ACTUAL): explain]
    Primary Damage: FRONT END
    Title Code: TX - SALVAGE TITLE
    Sale Name: TX - Dallas
    Highlights: [Run and Drive: explain], [FLOOD: explain]
    Sublot Location: Dock 4
    Seller Name: Harbour Mutual
    Secondary Damage: HAIL
    VIN: [1HGCM82633A004352: copyVin]
    Body Style: SEDAN
    Vehicle Type: AUTOMOBILE
    Color: BLUE
    Engine Type: 2.4L 4
    Drive: FWD
    Cylinders: 4
    Transmission: AUTOMATIC
    Total Loss: Yes
    Fuel: GAS
    Keys: YES
    Notes: V5 NOT AVAILABLE
    Vehicle Test Certificate: [Click Here: open]
    Last Updated: 03/01/2026 08:00 AM CST
    Vehicle History: [View Report: vehicleHistory]
    Condition Report: [View: purchasedReport]
    YES/NO CONDITION REPORT: [View Report: moreInformation]
    Build Sheet: [Click Here: buildSheet]
    Additional Photos: [View: open]
  `,
  QXVLCA: `
    Est. Retail Value: $18,400
    Odometer: [45,120 mi (ACTUAL): explain]
    Primary Damage: FRONT END
    Title Code: TX - SALVAGE TITLE
    Sale Name: TX - Dallas
    Highlights: [Run and Drive: explain], [FLOOD: explain]
    Sublot Location: Dock 4
    Seller Name: Harbour Mutual
    Secondary Damage: HAIL
    Repair Est: $5,200
    VIN: [1HGCM82633A004352: copyVin]
    Body Style: SEDAN
    Vehicle Type: AUTOMOBILE
    Color: BLUE
    Engine Type: 2.4L 4
    Drive: FWD
    Cylinders: 4
    Transmission: AUTOMATIC
    Total Loss: Yes
    Fuel: GAS
    Keys: YES
    Notes: V5 NOT AVAILABLE
    Vehicle Test Certificate: [Click Here: open]
    Last Updated: 03/01/2026 08:00 AM CST
    Vehicle History: [View Report: vehicleHistory]
    Condition Report: [View: purchasedReport]
    YES/NO CONDITION REPORT: [View Report: moreInformation]
  `,
  QXVLUK: `
    Est. Retail Value: $18,400
    Odometer: 45,120
    Primary Damage: FRONT END
    Category: CAT N
    Sale Name: TX - Dallas
    VRN: AB12***
    Highlights: [Run and Drive: explain], [FLOOD: explain]
    Sublot Location: Dock 4
    Seller Name: Harbour Mutual
    Secondary Damage: HAIL
    VIN: [1HGCM82633A004352: copyVin]
    Body Style: SEDAN
    Colour: BLUE
    Engine Type: 2.4L 4
    Drive: FWD
    Transmission: AUTOMATIC
    Fuel: GAS
    Keys: YES
    VAT Added to sale: Yes
    Special Notes: V5 NOT AVAILABLE
    Additional Info: [Additional Info for Lot # 41200035: explain]
    Vehicle Test Certificate: [Click Here: open]
    Condition Report: [View: purchasedReport]
    YES/NO CONDITION REPORT: [View Report: moreInformation]
  `,
  QXVLMEA: `
    Est. Retail Value: $18,400
    Odometer: 45,120
    Primary Damage: FRONT END
    Category: CAT N
    Sale Name: TX - Dallas
    Highlights: [Run and Drive: explain], [FLOOD: explain]
    Sublot Location: Dock 4
    Seller Name: Harbour Mutual
    Secondary Damage: HAIL
    VIN: [1HGCM82633A004352: copyVin]
    Body Style: SEDAN
    Colour: BLUE
    Engine Type: 2.4L 4
    Drive: FWD
    Transmission: AUTOMATIC
    Fuel: GAS
    Keys: YES
    VAT Added to sale: Yes
    Special Notes: V5 NOT AVAILABLE
    Additional Info: [Additional Info for Lot # 41200035: explain]
    Vehicle Test Certificate: [Click Here: open]
  `,
  QXVLIE: `
    Est. Retail Value: $18,400
    Odometer: 45,120
    Primary Damage: FRONT END
    Category: CAT N
    Sale Name: TX - Dallas
    Highlights: [Run and Drive: explain], [FLOOD: explain]
    Sublot Location: Dock 4
    Repair Estimate: $5,200
    Seller Name: Harbour Mutual
    Secondary Damage: HAIL
    VIN: [1HGCM82633A004352: copyVin]
    Body Style: SEDAN
    Colour: BLUE
    Engine Type: 2.4L 4
    Drive: FWD
    Transmission: AUTOMATIC
    Fuel: GAS
    Keys: YES
    VAT Added to sale: Yes
    VLC Notes: VLC NOT AVAILABLE
    Additional Info: [Additional Info for Lot # 41200035: explain]
    Vehicle Test Certificate: [Click Here: open]
    Condition Report: [View: purchasedReport]
  `,
  QXVLDE: `
    First Reg. Date: 05/12/2019
    Primary Damage: FRONT END
    VAT Eligible: Yes
    Odometer: 45,120 mi
    Sale Name: TX - Dallas
    Highlights: [Run and Drive: explain], [FLOOD: explain]
    Secondary Damage: HAIL
    Pre-Accident Value: $18,400
    Repair Estimate: $5,200
    VIN: [1HGCM82633A004352: copyVin]
    Euro Norm: N/A
    Body Style: SEDAN
    Colour: BLUE
    Engine Type: 2.4L 4
    Engine Output: 118 KW
    CO2 Emission: N/A
    Engine Displacement: 2,354 CC
    Drive: FWD
    Cylinders: 4
    Transmission: AUTOMATIC
    Fuel: GAS
    Keys: YES
    Air Bags: [Yes: explain]
    Gross Weight: N/A
    Document: [Registration certificate: explain]
    Service Book: [Yes: explain]
    Additional Info: [Additional Info for Lot # 41200035: explain]
    Download PDF: [Lot Details: open]
  `,
  QXVLES: `
    First Reg. Date: 05/12/2019
    Primary Damage: FRONT END
    VAT Eligible: [Yes: explain]
    Odometer: 45,120 mi
    Sale Name: TX - Dallas
    Highlights: [Run and Drive: explain], [FLOOD: explain]
    Secondary Damage: HAIL
    Pre-Accident Value: $18,400
    Repair Estimate: $5,200
    VIN: [1HGCM82633A004352: copyVin]
    Euro Norm: N/A
    Body Style: SEDAN
    Colour: BLUE
    Engine Type: 2.4L 4
    Engine Output: 118 KW
    CO2 Emission: N/A
    Engine Displacement: 2,354 CC
    Drive: FWD
    Cylinders: 4
    Transmission: AUTOMATIC
    Fuel: GAS
    Keys: YES
    Air Bags: [Yes: explain]
    Gross Weight: N/A
    Document: [Registration certificate: explain]
    Service Book: [Yes: explain]
    Additional Info: [Additional Info for Lot # 41200035: explain]
    Download PDF: [Lot Details: open]
  `,
  QXVLFI: `
    Partner Product ID: N/A
    Model Specifier: N/A
    Model Generation: N/A
    Registration Year: 2019
    Sale Term: [For repair: explain]
    Primary Damage: FRONT END
    Secondary Damage: HAIL
    VIN: 1HGCM82633A004352
    Highlights: [Run and Drive: explain], [FLOOD: explain]
    Vehicle Type: AUTOMOBILE
    Colour: BLUE
    Body Style: SEDAN
    Engine Type: 2.4L 4
    Engine Capacity: 2,354 CC
    Engine Output: 118 KW
    Transmission: AUTOMATIC
    Drive: FWD
    Meter Readout: 45,120 mi
    Fuel: GAS
    Number of Keys: 2
    Service Manual: [Yes: explain]
    Second Tire Set: Yes
    Tax Rate: VAT 25.5 %
    Dismantler: No
    Equipment: N/A
    Additional Info: [Additional Info for Lot # 41200035: explain]
  `,
  DEZUVI: `
    Announcements: Repainted door
    Series: EX
    VIN: [1HGCM82633A004352: copyVin]
    Seller Name: Harbour Mutual
    Seller Type: N/A
    Body Style: SEDAN
    Highlights: [Run and Drive: explain], [FLOOD: explain]
    Color: BLUE
    Engine Type: 2.4L 4
    Cylinders: 4
    Transmission: AUTOMATIC
    Drive: FWD
    Fuel: GAS
    Keys: YES
    Interior Type: N/A
    Navigation: N/A
    Owner's Manual: Yes
    Notes: V5 NOT AVAILABLE
    VadoZedaz: [3.8 | View >: gradeReport]
    Vehicle History: [View Report: vehicleHistory]
    Black Book Value: [View >: explain]
    Last Updated: 03/01/2026 08:00 AM CST
  `,
}

// The keys of the table drive the test, so a site is covered as soon as it has an entry there, and
// each one is reported under its own name.
it.each(Object.keys(ROWS))('shows the facts of a lot on %s', (siteCode) => {
  // The split eats each line break together with the indentation after it, which leaves the bare
  // rows; trim comes first, or the list would begin and end with an empty string. Comparing whole
  // arrays means that an extra, missing or moved row fails the test just as a changed text does.
  expect(list(siteCode)).toEqual(ROWS[siteCode].trim().split(/\n\s*/))
})

// Each case holds a site, the changed fields and one row that must result. Zero is the main edge:
// an odometer or retail value of 0 reads "N/A" on QXVLUK but stays "0 mi" or "$0" on QXVLUS. An
// undefined in the changes overwrites the lot's value, so the missing transmission turns into "Has
// Transmission?: NO" on QXVLUS, while QXVLFI keeps its usual label with "N/A". Air bags count as
// deployed for "1" and not for 2, and without a sale date the VIN can no longer be pressed.
it.each<[string, Partial<LotRecord>, string]>([
  ['QXVLUK', { odometer: 0 }, 'Odometer: N/A'],
  ['QXVLUS', { odometer: 0 }, 'Odometer: [0 mi (ACTUAL): explain]'],
  ['QXVLUK', { estRetailValue: 0 }, 'Est. Retail Value: N/A'],
  ['QXVLUS', { estRetailValue: 0 }, 'Est. Retail Value: $0'],
  ['QXVLUS', { transmission: undefined }, 'Has Transmission?: NO'],
  ['QXVLFI', { transmission: undefined }, 'Transmission: N/A'],
  ['QXVLUS', { hasEngine: 'No', kivoAppUser: undefined }, 'Has Engine?: No'],
  ['QXVLDE', { airbagsDeployed: 2 }, 'Air Bags: No'],
  ['QXVLDE', { saleDocStatus: 'Received' }, 'Document: Registration certificate'],
  ['QXVLUS', { saleDateString: '' }, 'VIN: 1HGCM82633A004352'],
])('%s with %o has the row "%s"', (siteCode, changes, row) => {
  // On an array toContain asks for an equal element, not for a part of one, so label, value and
  // brackets must all match. The other rows are left unchecked.
  expect(list(siteCode, changes)).toContain(row)
})

// Each case spoils the one condition its row depends on. The lot stands in "ON", for instance, and
// moving it to "TX" removes the total loss; emptying sellerName removes the seller although
// sellerNameVy still holds the name.
it.each<[string, Partial<LotRecord>, string]>([
  ['a certificate that is no web page', { testReportURL: 'javascript:alert(1)' }, 'Vehicle Test Certificate'],
  ['a total loss outside of Ontario', { yardTwoLetterState: 'TX' }, 'Total Loss'],
  ['a report that the seller programme alone makes', { kivoAppUser: '' }, 'YES/NO CONDITION REPORT'],
  ['a seller without a name', { sellerName: '' }, 'Seller Name'],
  ['photos of a sold lot', { soldFlag: true }, 'Additional Photos'],
])('leaves out %s', (_, changes, label) => {
  // Cuts each row at its first colon, which leaves the label. Colons further on, as in a time like
  // 08:00 or before the kind of an action, do no harm; a label with a colon of its own would be
  // cut short.
  const labels = (rows: string[]) => rows.map((row) => row.split(':')[0])
  // The unchanged lot must show the row first. Without this check a misspelt label, or a row that
  // the site never shows, would pass the second expectation for the wrong reason.
  expect(labels(list('QXVLUS'))).toContain(label)
  expect(labels(list('QXVLUS', changes))).not.toContain(label)
})

// The third argument of list is false here, which hands lotInfoRows an empty member instead of an
// authenticated one.
it('shows guests of the global stack the masked number, and no reports', () => {
  // The masked number comes from vin_copy, and the missing brackets show that a guest cannot press
  // it. The signed-in table for the same site has the full number with copyVin.
  expect(list('QXVLDE', {}, false)).toContain('VIN: 1HGCM82633A******')
  // Joining the rows into one string makes this a search for part of a text, so the words may
  // occur neither as a label nor inside a value. Of the reports, the vehicle history is the one
  // checked.
  expect(list('QXVLUS', {}, false).join()).not.toContain('Vehicle History')
})
