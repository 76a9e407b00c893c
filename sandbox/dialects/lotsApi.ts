/*
 * Answers the lots service with the details of one lot or with short records of several. For a
 * single lot, describe turns the lot and its lotFacts into the service's field names; lotDetails
 * then adds the bidding facts for whoever asks, the pictures, the film and the panoramic views.
 * The route for several lots skips all that and writes a handful of fields straight from the lot.
 * Lots come from the world by number, and nothing is changed on the way.
 */
import type { Lot } from '../data/lots'
import { lotName, vehicleType } from '../data/lots'
import { BODY_NAMES } from '../data/catalogue'
import { isoSeconds } from '../data/clock'
import { encryptVin, maskVin } from '../data/vinCipher'
import { filmOf } from '../pictures/lotVideo'
import { Refused, type Exchange, type Routes } from '../server/exchange'
import { biddingFacts } from './biddingFacts'
import { lotFacts, yardNotes } from './lotFacts'
import { lotPictures } from './lotPictures'
import { offsitePlace } from './offsitePlace'
import { sublotPlace } from './sublotPlace'

/**
 * Holds what is the same for every reader of the lot; whatever depends on the member is added by
 * lotDetails. Absent values mostly become empty strings here, where the live row has null, so the
 * two must not be merged without care.
 */
function describe(lot: Lot, address: string) {
  const { yard, site, sale, model } = lot
  // The global stack takes the bare vehicle type code, while the others want it with VEHTYPE_ in
  // front. It also gets a document address and no yard notes, which is the other way round
  // elsewhere.
  const global = site.stack === 'global'
  // Either all or nothing: with a sublot, its name, its street address and its zip with city are
  // joined by line breaks into one text, and without one the text is empty and sublotFlag is
  // false.
  const sublot = sublotPlace(lot)
  // updatedAt in here is counted back from the start of the process in thirds of a day, by the
  // number modulo 9: lot 15 leaves 6 and so was last updated two days before the start.
  const facts = lotFacts(lot)
  return {
    lotCountry: site.countryCode,
    siteCode: facts.ownSite,
    yardNumber: yard.number,
    physicalYardNumber: yard.number,
    yardName: yard.name,
    yardCityName: yard.city,
    yardTwoLetterState: yard.stateCode,
    yardZipCode: yard.zip,
    auctionHostName: yard.name,
    auctionHostId: yard.number,
    auctionLane: sale?.lane ?? '',
    auctionAssignmentNumber: sale ? lot.item : '',
    gridRow: lot.row,
    latitude: yard.latitude,
    longitude: yard.longitude,
    lotYear: lot.year,
    lotMakeCode: model.makeCode,
    lotMakeDesc: model.make,
    lotModelDesc: model.model,
    lotDescription: lotName(lot),
    series: lot.trim,
    vehicleTypeCode: global ? vehicleType(lot).code : `VEHTYPE_${vehicleType(lot).code}`,
    vehicleTypeDesc: vehicleType(lot).name,
    maskedVIN: maskVin(lot.vin),
    encryptedVIN: encryptVin(lot.vin),
    vehicleRegistrationNumber: facts.maskedPlate,
    encryptedVehicleRegistrationNumber: lot.plate && encryptVin(lot.plate),
    buildSheetFlag: facts.hasBuildSheet,
    saleDate: sale ? isoSeconds(sale.start) : null,
    timeZone: yard.zoneCode,
    auctionDateType: sale ? 'F' : '',
    isUpcomingLot: !sale,
    currencyCode: site.currency,
    estRetailValue: lot.value,
    repairEst: facts.repairCost,
    odometer: lot.odometer,
    odometerUOM: site.distanceUnit,
    odometerReadingDesc: lot.odometerBrand,
    primaryDamage: lot.damage.name,
    secDamage: lot.secondaryDamage?.name ?? '',
    bodyStyle: BODY_NAMES[model.body],
    color: lot.colour.name,
    engine: model.engine,
    hasEngine: 'Yes',
    cylinder: model.cylinders,
    drive: lot.drive,
    fuel: lot.fuel,
    hasTransmission: '',
    transmission: lot.transmission,
    transmissionType: lot.transmission,
    keys: lot.hasKeys ? 'YES' : 'NO',
    titleState: yard.stateCode,
    titleDescription: lot.title[2],
    category: lot.title[2],
    lotDocument: lot.title[1],
    saleDocStatus: facts.documentStatus,
    vatTosale: facts.isTaxed ? 'Yes' : 'No',
    notes: facts.specialNote,
    additionalInfo: facts.additionalInfo,
    additionalNotes: global ? [] : yardNotes(lot),
    lastUpdated: isoSeconds(facts.updatedAt),
    lotIconCodes: lot.highlights,
    highlights: lot.highlights,
    runLights: lot.lights,
    conditionReporting: lot.grade ?? '',
    announcements: facts.announcements,
    blackBookValueClean: facts.blackBook.clean,
    blackBookValueAverage: facts.blackBook.average,
    blackBookValueRough: facts.blackBook.rough,
    interiorType: facts.interior,
    navigation: facts.hasNavigation ? 'Yes' : 'No',
    hasOwnerManual: facts.hasManual,
    autoCheckFlag: site.group === 'RUDAVA',
    hasPurchasedConditionReport: facts.isReportBought,
    testReportURL: site.group === 'ZURIZE' && facts.hasTestReport ? `http://${address}${site.web}/documents/condition-${lot.number}.pdf` : '',
    documentURL: global ? `http://${address}${site.web}/documents/lot-${lot.number}.pdf` : '',
    kivoAppUser: facts.ownerEmail,
    isInsuranceSeller: lot.seller.insurance,
    sellerName: lot.seller.insurance ? lot.seller.name : '',
    sellerNameVy: lot.seller.name,
    sellerNumber: String(facts.sellerNumber),
    sellerType: lot.seller.type,
    sellerTypeVy: lot.seller.type,
    sellerSourceVy: lot.seller.type,
    sublotFlag: Boolean(sublot),
    subLotLocation: sublot ? `${sublot.name}\n${sublot.address}\n${sublot.zip} ${sublot.city}` : '',
    offsiteFlag: facts.isOffsite,
    offsiteLotDetails: facts.isOffsite ? offsitePlace(lot) : null,
    firstRegistrationDate: facts.firstRegistration,
    euroNorm: facts.euroNorm,
    engineOutput: facts.enginePower,
    engineUOM: 'kw',
    engineDisplacement: facts.engineSize || '',
    engineDisplacementUOM: 'cc',
    co2emission: facts.emission ? `${facts.emission} g/km` : '',
    grossWeight: `${facts.weight} kg`,
    airbagsDeployed: facts.airbagsDeployed,
    serviceBook: facts.hasServiceBook,
    partnerProductID: facts.partnerNumber,
    modelSpecifier: `${model.model} ${lot.trim}`,
    modelGeneration: facts.generation,
    saleTerm: facts.saleTerm,
    conditionalRepairDesc: facts.repairsNeeded,
    totalKeys: facts.keys,
    secondTireSet: facts.hasSecondTyres,
    taxRate: facts.taxRate,
    dismantler: facts.isForParts,
    equipment: facts.equipment,
  }
}

function lotDetails({ world, body, member, address }: Exchange) {
  const lot = world.lot(body.lotNumber)
  // An unknown lot is no failure here: the answer just has no record.
  if (!lot) return {}
  const pictures = lotPictures(address, lot)
  // The bidding facts are spread last and win over a field of the same name from describe. The
  // filter drops the eleventh picture: a QXVLUK lot whose number is a multiple of 25 has twelve
  // views and shows eleven, while lots with four or six lose none. Panoramic views exist for
  // numbers divisible by 4; the others answer with an empty object.
  return {
    lotDetails: { ...describe(lot, address), ...biddingFacts(world, lot, member) },
    lotImages: pictures.views.filter((_, index) => index !== 10).map(({ url, hdUrl }) => ({ url: `http://${url}`, hdUrl: `http://${hdUrl}`, hasHighResolutionUrl: true })),
    lotVideo: { lotVideoUrl: filmOf(lot, address) },
    lotPanoramicImages: lot.number % 4 ? {} : {
      interiorImage: `http://${pictures.interior360}`,
      exteriorImage: { ...pictures.exterior360, url: `http://${pictures.exterior360.url}` },
    },
  }
}

export const lotsApiRoutes: Routes = {
  'POST /lots-api/v1/lot-details': lotDetails,
  'POST /lots-api/v1/solr-lot-details': ({ world, body }) => {
    // The list may be the body itself or stand under either of two names. lotNumber is read only
    // where lotNumbers is missing or null.
    const numbers: unknown = Array.isArray(body) ? body : body.lotNumbers ?? body.lotNumber
    // A single number outside a list is refused as well, but an empty list passes and is answered
    // with an empty list.
    if (!Array.isArray(numbers)) throw new Refused(400, { errorId: 'LOT_NUMBERS_MISSING' })
    // Unknown numbers are left out without a word, so the answer can be shorter than the question
    // and has to be matched by lotNumber, not by position. Otherwise the order of the question is
    // kept.
    return numbers.map((number) => world.lot(number)).filter((lot) => lot !== undefined).map((lot) => ({
      lotNumber: lot.number, maskedVIN: maskVin(lot.vin), yardName: lot.yard.name, yardNumber: lot.yard.number,
      keys: lot.hasKeys ? 'YES' : 'NO', lotDescription: lotName(lot),
    }))
  },
}
