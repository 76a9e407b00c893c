/*
 * Checks lotInfoRows with one richly filled lot, site by site, against the real site registry and
 * the translated texts. A helper lays changes over the lot, builds the rows for a site code and
 * flattens each to one string, so label, order, text and kind of action are compared together. The
 * long lists pin all that a site tells, while the shorter tables change a field or two and look at
 * a single row. Place and tablet stay at their defaults, so these tests cover the page without a
 * tablet and not the live sale.
 */
import { expect, it } from 'vitest'
import type { LotRecord } from '../lotRecord'
import { siteRegistry } from '../../site/siteRegistry'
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
    // Of an action only the kind is printed. Titles, messages, addresses, icons and the warning
    // and missing marks do not reach the string, so a change in them passes these tests unseen.
    const shown = values.map(({ text, action }) => (action ? `[${text}: ${action.kind}]` : text))
    // Several values of a row end up in one string, as the two highlights of the lot do.
    return `${label}: ${shown.join(', ')}`
  })

/**
 * The keys are site codes and feed the first test, so a new entry is a new case. The order of the
 * lines counts: rows without a known value move to the end, which is why Euro Norm closes the list
 * of QXVLDE although the field table has it before Air Bags. A hidden row is not listed at all:
 * QXVLUK has no Seller Type, because the lot lacks one and the field hides when empty, while
 * DEZUVI tells it from another field as N/A. Amounts are in dollars on all sites, since the
 * currency comes from the lot.
 */
const ROWS: Record<string, string> = {
  QXVLUS: `
    Primary Damage: Front end
    Secondary Damage: Hail
    Odometer: [45,120 mi (actual): explain]
    Title Code: TX - Salvage title
    Highlights: [Run and Drive: explain], [Flood: explain]
    Keys: Yes
    Est. Retail Value: $18,400
    Seller Name: Harbour Mutual
    Sale Name: TX - Dallas
    Sublot Location: Dock 4
    VIN: [1HGCM82633A004352: copyVin]
    Engine Type: 2.4L 4
    Transmission: Automatic
    Body Style: Sedan
    Drive: FWD
    Fuel: Gas
    Color: Blue
    Cylinders: 4
    Vehicle Type: Automobile
    Total Loss: Yes
    Notes: V5 not available
    Last Updated: 03/01/2026 08:00 AM CST
    Vehicle History: [View Report: vehicleHistory]
    Condition Report: [View: purchasedReport]
    YES/NO CONDITION REPORT: [View Report: moreInformation]
    Vehicle Test Certificate: [Click Here: open]
    Build Sheet: [Click Here: buildSheet]
    Additional Photos: [View: open]
  `,
  QXVLCA: `
    Primary Damage: Front end
    Secondary Damage: Hail
    Odometer: [45,120 mi (actual): explain]
    Title Code: TX - Salvage title
    Highlights: [Run and Drive: explain], [Flood: explain]
    Keys: Yes
    Est. Retail Value: $18,400
    Repair Est: $5,200
    Seller Name: Harbour Mutual
    Sale Name: TX - Dallas
    Sublot Location: Dock 4
    VIN: [1HGCM82633A004352: copyVin]
    Engine Type: 2.4L 4
    Transmission: Automatic
    Body Style: Sedan
    Drive: FWD
    Fuel: Gas
    Color: Blue
    Cylinders: 4
    Vehicle Type: Automobile
    Total Loss: Yes
    Notes: V5 not available
    Last Updated: 03/01/2026 08:00 AM CST
    Vehicle History: [View Report: vehicleHistory]
    Condition Report: [View: purchasedReport]
    YES/NO CONDITION REPORT: [View Report: moreInformation]
    Vehicle Test Certificate: [Click Here: open]
  `,
  QXVLUK: `
    Primary Damage: Front end
    Secondary Damage: Hail
    Odometer: 45,120
    Category: Cat N
    Highlights: [Run and Drive: explain], [Flood: explain]
    Keys: Yes
    Est. Retail Value: $18,400
    Seller Name: Harbour Mutual
    VAT Added to sale: Yes
    Sale Name: TX - Dallas
    Sublot Location: Dock 4
    VIN: [1HGCM82633A004352: copyVin]
    VRN: AB12***
    Engine Type: 2.4L 4
    Transmission: Automatic
    Body Style: Sedan
    Drive: FWD
    Fuel: Gas
    Colour: Blue
    Special Notes: V5 not available
    Additional Info: [Additional Info for Lot # 41200035: explain]
    Condition Report: [View: purchasedReport]
    YES/NO CONDITION REPORT: [View Report: moreInformation]
    Vehicle Test Certificate: [Click Here: open]
  `,
  QXVLMEA: `
    Primary Damage: Front end
    Secondary Damage: Hail
    Odometer: 45,120
    Category: Cat N
    Highlights: [Run and Drive: explain], [Flood: explain]
    Keys: Yes
    Est. Retail Value: $18,400
    Seller Name: Harbour Mutual
    VAT Added to sale: Yes
    Sale Name: TX - Dallas
    Sublot Location: Dock 4
    VIN: [1HGCM82633A004352: copyVin]
    Engine Type: 2.4L 4
    Transmission: Automatic
    Body Style: Sedan
    Drive: FWD
    Fuel: Gas
    Colour: Blue
    Special Notes: V5 not available
    Additional Info: [Additional Info for Lot # 41200035: explain]
    Vehicle Test Certificate: [Click Here: open]
  `,
  QXVLIE: `
    Primary Damage: Front end
    Secondary Damage: Hail
    Odometer: 45,120
    Category: Cat N
    Highlights: [Run and Drive: explain], [Flood: explain]
    Keys: Yes
    Est. Retail Value: $18,400
    Repair Estimate: $5,200
    Seller Name: Harbour Mutual
    VAT Added to sale: Yes
    Sale Name: TX - Dallas
    Sublot Location: Dock 4
    VIN: [1HGCM82633A004352: copyVin]
    Engine Type: 2.4L 4
    Transmission: Automatic
    Body Style: Sedan
    Drive: FWD
    Fuel: Gas
    Colour: Blue
    VLC Notes: VLC not available
    Additional Info: [Additional Info for Lot # 41200035: explain]
    Condition Report: [View: purchasedReport]
    Vehicle Test Certificate: [Click Here: open]
  `,
  QXVLDE: `
    Primary Damage: Front end
    Secondary Damage: Hail
    Odometer: 45,120 mi
    Document: [Registration certificate: explain]
    First Reg. Date: 05/12/2019
    Highlights: [Run and Drive: explain], [Flood: explain]
    Keys: Yes
    Pre-Accident Value: $18,400
    Repair Estimate: $5,200
    VAT Eligible: Yes
    Sale Name: TX - Dallas
    VIN: [1HGCM82633A004352: copyVin]
    Engine Type: 2.4L 4
    Engine Output: 118 KW
    Engine Displacement: 2,354 CC
    Transmission: Automatic
    Body Style: Sedan
    Drive: FWD
    Fuel: Gas
    Colour: Blue
    Cylinders: 4
    Air Bags: [Yes: explain]
    Service Book: [Yes: explain]
    Additional Info: [Additional Info for Lot # 41200035: explain]
    Download PDF: [Lot Details: open]
    Euro Norm: N/A
    CO2 Emission: N/A
    Gross Weight: N/A
  `,
  QXVLES: `
    Primary Damage: Front end
    Secondary Damage: Hail
    Odometer: 45,120 mi
    Document: [Registration certificate: explain]
    First Reg. Date: 05/12/2019
    Highlights: [Run and Drive: explain], [Flood: explain]
    Keys: Yes
    Pre-Accident Value: $18,400
    Repair Estimate: $5,200
    VAT Eligible: [Yes: explain]
    Sale Name: TX - Dallas
    VIN: [1HGCM82633A004352: copyVin]
    Engine Type: 2.4L 4
    Engine Output: 118 KW
    Engine Displacement: 2,354 CC
    Transmission: Automatic
    Body Style: Sedan
    Drive: FWD
    Fuel: Gas
    Colour: Blue
    Cylinders: 4
    Air Bags: [Yes: explain]
    Service Book: [Yes: explain]
    Additional Info: [Additional Info for Lot # 41200035: explain]
    Download PDF: [Lot Details: open]
    Euro Norm: N/A
    CO2 Emission: N/A
    Gross Weight: N/A
  `,
  QXVLFI: `
    Primary Damage: Front end
    Secondary Damage: Hail
    Meter Readout: 45,120 mi
    Sale Term: [For repair: explain]
    Registration Year: 2019
    Highlights: [Run and Drive: explain], [Flood: explain]
    Number of Keys: 2
    Tax Rate: VAT 25.5 %
    VIN: 1HGCM82633A004352
    Engine Type: 2.4L 4
    Engine Output: 118 KW
    Engine Capacity: 2,354 CC
    Transmission: Automatic
    Body Style: Sedan
    Drive: FWD
    Fuel: Gas
    Colour: Blue
    Vehicle Type: Automobile
    Service Manual: [Yes: explain]
    Second Tire Set: Yes
    Dismantler: No
    Additional Info: [Additional Info for Lot # 41200035: explain]
    Model Specifier: N/A
    Model Generation: N/A
    Partner Product ID: N/A
    Equipment: N/A
  `,
  DEZUVI: `
    Announcements: Repainted door
    Odometer: [45,120 mi (actual): explain]
    Highlights: [Run and Drive: explain], [Flood: explain]
    Keys: Yes
    Black Book Value: [View >: explain]
    Seller Name: Harbour Mutual
    VIN: [1HGCM82633A004352: copyVin]
    Series: EX
    Engine Type: 2.4L 4
    Transmission: Automatic
    Body Style: Sedan
    Drive: FWD
    Fuel: Gas
    Color: Blue
    Cylinders: 4
    Owner's Manual: Yes
    Notes: V5 not available
    Last Updated: 03/01/2026 08:00 AM CST
    VadoZedaz: [3.8 | View >: gradeReport]
    Vehicle History: [View Report: vehicleHistory]
    Seller Type: N/A
    Interior Type: N/A
    Navigation: N/A
  `,
}

// Each site code becomes a test of its own, so a failure names the site.
it.each(Object.keys(ROWS))('shows the facts of a lot on %s', (siteCode) => {
  // The trim takes the blank ends off the template, and the split swallows each line break
  // together with the indent after it, so the lists may be indented freely. Whole arrays are
  // compared: a missing, an extra or a moved row fails.
  expect(list(siteCode)).toEqual(ROWS[siteCode].trim().split(/\n\s*/))
})

// Each case lays its changes over the lot and expects one complete row. The same zero is tried on
// two sites, as it reads N/A on QXVLUK but 0 mi and $0 on QXVLUS. An explicit undefined matters,
// because the spread overwrites the lot's value with it; leaving the key out would keep AUTOMATIC.
// The case without an engine has to clear kivoAppUser as well, since either of the two fields is
// enough for the rule to assume an engine.
it.each<[string, Partial<LotRecord>, string]>([
  ['QXVLUK', { odometer: 0 }, 'Odometer: N/A'],
  ['QXVLUS', { odometer: 0 }, 'Odometer: [0 mi (actual): explain]'],
  ['QXVLUK', { estRetailValue: 0 }, 'Est. Retail Value: N/A'],
  ['QXVLUS', { estRetailValue: 0 }, 'Est. Retail Value: $0'],
  ['QXVLUS', { transmission: undefined }, 'Has Transmission?: No'],
  ['QXVLFI', { transmission: undefined }, 'Transmission: N/A'],
  ['QXVLUS', { engine: 'ELECTRIC' }, 'Engine Type: Electric'],
  ['QXVLUS', { hasEngine: 'No', kivoAppUser: undefined }, 'Has Engine?: No'],
  ['QXVLDE', { airbagsDeployed: 2 }, 'Air Bags: No'],
  ['QXVLDE', { saleDocStatus: 'Received' }, 'Document: Registration certificate'],
  ['QXVLUS', { saleDateString: '' }, 'VIN: 1HGCM82633A004352'],
  ['QXVLFI', { modelSpecifier: 'FOCUS ZETEC' }, 'Model Specifier: Focus Zetec'],
])('%s with %o has the row "%s"', (siteCode, changes, row) => {
  // On an array toContain looks for an equal element, not for a part of one, so the row has to
  // match from its label to its last sign. Its position is not checked.
  expect(list(siteCode, changes)).toContain(row)
})

// Each case takes away one condition on which a row of QXVLUS rests, and leaves the others in
// place. The total loss, for example, stays true while the yard moves from ON to TX. The first
// item is there for the title of the test alone.
it.each<[string, Partial<LotRecord>, string]>([
  ['a certificate that is no web page', { testReportURL: 'javascript:alert(1)' }, 'Vehicle Test Certificate'],
  ['a total loss outside of Ontario', { yardTwoLetterState: 'TX' }, 'Total Loss'],
  ['a report that the seller programme alone makes', { kivoAppUser: '' }, 'YES/NO CONDITION REPORT'],
  ['a seller without a name', { sellerName: '' }, 'Seller Name'],
  ['photos of a sold lot', { soldFlag: true }, 'Additional Photos'],
])('leaves out %s', (_, changes, label) => {
  // Keeps what stands before the first colon. Colons in the values do no harm, as "Last Updated:
  // 03/01/2026 08:00 AM CST" still gives "Last Updated", but a label with a colon of its own would
  // be cut short.
  const labels = (rows: string[]) => rows.map((row) => row.split(':')[0])
  // The unchanged lot has to show the row first. Without this check a misspelt label would pass
  // the next one for the wrong reason.
  expect(labels(list('QXVLUS'))).toContain(label)
  // Asks for the row to be gone altogether. One that merely reads N/A keeps its label and would
  // fail here.
  expect(labels(list('QXVLUS', changes))).not.toContain(label)
})

// The last argument of the helper hands over an empty member. Its isAuthenticated is then
// undefined, which the rules treat like false.
it('gives guests no number to copy on the global stack, and no reports', () => {
  // The number itself stays visible to a guest, without the brackets of an action. QXVLDE belongs
  // to the global stack, where copying asks for a signed-in member; elsewhere a guest could copy
  // the number of this lot too.
  expect(list('QXVLDE', {}, false)).toContain('VIN: 1HGCM82633A004352')
  // The rows are joined into one string, so the words may not turn up anywhere in it, whatever the
  // value beside them would be.
  expect(list('QXVLUS', {}, false).join()).not.toContain('Vehicle History')
})
