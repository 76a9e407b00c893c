import { outsidePage } from '../platform/outsidePage'

/** A country to which vehicles are shipped. */
export interface Ports {
  countryName: string
  /** Three letters. */
  countryCode: string
  portCities?: { portName: string; portCode: string }[]
}

/** Where a vehicle goes by ship. */
export interface ShippingPort {
  countryName: string
  countryCode: string
  portName: string
  portCode: string
}

/** What shippers want to know of a lot. */
export interface ShippedLot {
  lotNumber: number
  yardName?: string
  yardCityName?: string
  yardZipCode?: string
  yardTwoLetterState?: string
  vin?: string
  lotYear?: number | string
  bodyStyle?: string
}

/** One shipper's offer. It goes back to the service as it came, with whatever else is in it. */
export interface ShippingQuote {
  providerName: string
  /** The shipper's own number for it. He may have none, or the one that another shipper has. */
  clientRefId?: string | number
  destinationPortName?: string
  /** In US dollars. */
  totalQT: number
  /** The shipper's page on which it is ordered. */
  transactionUrl?: string
}

export const quoteRequest = (lot: ShippedLot, port: ShippingPort, domainUrl = '') => ({
  yardCityName: lot.yardCityName,
  yardZipCode: lot.yardZipCode,
  yardTwoLetterState: lot.yardTwoLetterState,
  destinationPortCode: port.portCode,
  destinationIso3CountryCode: port.countryCode,
  lotNumber: lot.lotNumber,
  requestOriginator: '',
  yardName: lot.yardName,
  vin: lot.vin,
  year: lot.lotYear,
  bodyType: lot.bodyStyle,
  domainUrl,
  mobileDomainUrl: outsidePage.returnAddress,
  intlShippingMobileAppUser: 'Y',
})

/** Notes that a member goes to order what was offered. */
export const takenQuote = (quote: ShippingQuote, lotNumber: number, countryName: string, buyerNumber: number | undefined) => ({
  errorCode: '',
  buyerNumber,
  clientRefId: quote.clientRefId,
  txnBatchId: lotNumber,
  productType: 'lotNumber',
  memberShippingItemDetails: {
    ...quote,
    buyerNumber,
    destinationCountryName: countryName,
    trackingStatus: 'INITIATED',
    redirectUrl: '',
    trackingUrl: '',
    callBackSuccessUrl: '',
    callBackFailUrl: '',
    failureReason: '',
  },
})
