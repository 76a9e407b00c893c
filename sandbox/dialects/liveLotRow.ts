/*
 * Builds the row under which the live auction shows one lot. liveLotRow gathers the lot's own
 * record, the derived values of lotFacts, the place of a sublot and the pictures, and puts them
 * under the field names of that screen. The stack of the lot's site decides how some values are
 * written: the global stack gets whole picture addresses and full colour names, while the others
 * may get bare paths and shortened colours. livePictures makes the picture part, which is spread
 * into the row.
 */
import { BODY_NAMES } from '../data/catalogue'
import { lotName, vehicleType, type Lot } from '../data/lots'
import { lotFacts } from './lotFacts'
import { lotPictures, pictureHolder, PICTURE_PATH } from './lotPictures'
import { storageOf } from './offsitePlace'
import { sublotPlace } from './sublotPlace'

/** Of five letters at most. */
const COLOUR_CODES: Record<string, string | undefined> = { SILVER: 'SILVR', BURGUNDY: 'BURG', ORANGE: 'ORANG', YELLOW: 'YELLO' }

/** The older stacks name most pictures by their path alone; who has them depends on the lot. */
function livePictures(address: string, lot: Lot) {
  const { views, small } = lotPictures(address, lot)
  // The lot number modulo 3 picks the holder: lot 300 gets the object store, 301 the image host
  // and 302 none. On the global stack no lot has one.
  const holder = lot.site.stack === 'global' ? undefined : pictureHolder(lot)
  // With a holder the host is cut off, so host/pictures/301/front.svg becomes
  // /website/data/pix/301/front.svg and the reader has to add the host. Without one the scheme is
  // put in front, because lotPictures leaves it out.
  const write = (place: string) => (holder ? place.replace(`${address}/pictures`, PICTURE_PATH) : `http://${place}`)
  // Paths of both holders look alike, so swiftStackImage is what tells them apart. Just the first
  // picture has a small version; the later ones use their full-size address as thumbnail too.
  return {
    swiftStackImage: holder === 'objectStore',
    images: views.map(({ url, hdUrl }, index) => ({ thumbnailImage: write(index ? url : small), fullsizeImage: write(url), highDefinitionImage: write(hdUrl) })),
  }
}

/**
 * Not for every yes or no of the row: some fields carry Yes and No or a plain boolean instead, so
 * keep the form that each field has.
 */
const flag = (value: boolean) => (value ? 'Y' : 'N')

/** A lot as the live auction lists it, with the facts that are read beside the bidding. */
export function liveLotRow(lot: Lot, address: string) {
  const { site, model, yard } = lot
  const facts = lotFacts(lot)
  // Besides the pictures this settles two fields: repairValue is left undefined on the global
  // stack, and the colour is shortened only elsewhere, where a name without a code, such as BLUE,
  // stays whole.
  const isGlobal = site.stack === 'global'
  const sublot = sublotPlace(lot)
  // The row has exactly three places for lights. Missing ones become empty strings, and a fourth
  // would be dropped.
  const [runLight = '', secondaryRunLight = '', tertiaryRunLight = ''] = lot.lights
  return {
    lotNumber: lot.number,
    itemNumber: lot.item,
    lane: lot.sale?.lane,
    description: lotName(lot),
    year: String(lot.year),
    make: model.make,
    model: model.model,
    modelDescription: `${model.model} ${lot.trim}`,
    series: lot.trim,
    yardNumber: yard.number,
    yardName: yard.name,
    physicalYardName: facts.isOffsite ? storageOf(lot).name : yard.name,
    regionName: yard.stateName,
    gridRow: lot.row,
    ...livePictures(address, lot),

    currentBid: lot.currentBid,
    highestPrelimBidder: lot.highBidder ? String(lot.highBidder) : null,
    approvalFlag: flag(lot.reserve > 0 && lot.number % 3 === 0),
    hasMinBid: lot.reserve > 0,
    minMet: lot.currentBid >= lot.reserve,

    vin: lot.vin,
    vrn: lot.plate,
    // Nobody reads a meter that does not count.
    odometer: lot.odometerBrand === 'EXEMPT' ? null : lot.odometer,
    odometerCode: lot.odometerBrand === 'ACTUAL' ? 'A' : 'N',
    odometerUOM: site.distanceUnit,
    odometerReadingDesc: lot.odometerBrand,
    primaryDamage: lot.damage.name,
    secondaryDamage: lot.secondaryDamage?.name ?? '',
    retailValue: lot.value,
    estRetailValue: lot.value,
    repairEst: String(facts.repairCost),
    repairValue: isGlobal ? undefined : facts.repairCost,
    docType: lot.title[2],
    bodyStyle: BODY_NAMES[model.body],
    itemType: vehicleType(lot).name,
    color: isGlobal ? lot.colour.name : COLOUR_CODES[lot.colour.name] ?? lot.colour.name,
    engine: model.engine,
    engineOutput: `${facts.enginePower} kW`,
    enginepower: facts.enginePower,
    engineUOM: 'kW',
    cubicCapacity: facts.engineSize ? `${facts.engineSize} cc` : null,
    cylinders: model.cylinders,
    transmission: lot.transmission,
    drive: lot.drive,
    fuel: lot.fuel,
    keys: flag(lot.hasKeys),
    numberOfKeys: facts.keys,
    interiorType: facts.interior,
    navigation: facts.hasNavigation ? 'Yes' : 'No',
    has_owner_manual: facts.hasManual ? 'Yes' : 'No',
    hasServiceManual: flag(facts.hasServiceBook),
    hasSpareTire: flag(facts.hasSecondTyres),
    dismantlerFlag: flag(facts.isForParts),
    equipment: facts.equipment,
    firstRegistrationDate: facts.firstRegistration,
    euronorm: facts.euroNorm,
    co2emission: facts.emission ? `${facts.emission} g/km` : null,
    lotSaleCondition: facts.saleTerm,
    taxationPolicy: facts.taxRate,
    vat: facts.isTaxed ? 'Yes' : 'No',
    notes: site.group === 'ZURIZE' ? 'LISTED ABROAD TOO' : facts.specialNote,
    specialNotes: facts.specialNote,
    additionalLotNotes: facts.additionalInfo ? [facts.additionalInfo] : [],
    announcement: facts.announcements,
    subLot: sublot?.name,
    subLotCity: sublot?.city,
    subLotState: sublot?.state,
    sellerName: lot.seller.insurance ? lot.seller.name : null,
    sellerType: lot.seller.type,
    lotSeller: lot.seller.name,
    sellerCode: `S|${facts.sellerNumber}`,
    lotDetailIconCodes: lot.highlights.map((code) => ({ code })),
    runLight,
    secondaryRunLight,
    tertiaryRunLight,
    conditionReportGradeApproved: lot.grade ?? 0,
    bbwaCleanValue: facts.blackBook.clean,
    bbwaAvgValue: facts.blackBook.average,
    bbwaROughtValue: facts.blackBook.rough,
  }
}
