import { textFormat } from '../i18n/textFormat'
import type { FieldsOf } from './fieldsOf'

/** Who has a vehicle delivered, as the delivery services know the member. */
interface Buyer {
  buyerNumber?: number
  user: string
}

/** A British address as its form asks for it. */
export interface DeliveryAddressForm {
  companyLocationName: string
  addressLine1: string
  addressLine2: string
  city: string
  postCode: string
  phoneNumber: string
}

/** An address to which vehicles can be brought from then on. */
export interface NewDeliveryLocation extends Buyer, DeliveryAddressForm {
  lotNumber: number
  yardNumber?: number
}

export interface DeliveryOrder extends Buyer {
  lotNumber: number
  locationKey: number
  /** As quoted for the postcode of the location. */
  price: number
  quoteId?: number | string
  subhaulerId?: number | string
  towZone?: number | string
}

const AREA_CODE_LENGTH = 3

/** The service wants every field, those that no form asks for as well. */
export function newDeliveryLocation(location: NewDeliveryLocation) {
  const { buyerNumber, user, lotNumber, yardNumber, companyLocationName, addressLine1, addressLine2, city, postCode, phoneNumber, ...unsent } = location
  void (unsent satisfies FieldsOf<{}, typeof unsent>)
  const [locationZip1, locationZip2] = textFormat.getLocationZips(postCode)
  const phone = textFormat.truncateLeadingZero(phoneNumber.replace(/\D/g, ''))
  return {
    errorCode: '',
    buyerNumber,
    source: 'mobile',
    locationName: companyLocationName,
    phoneAreaCode: phone.slice(0, AREA_CODE_LENGTH),
    phoneNumber: phone.slice(AREA_CODE_LENGTH),
    phoneExt: '',
    phoneAreaCode2: '',
    phoneNumber2: '',
    phoneExt2: '',
    locationAddr1: addressLine1,
    locationAddr2: addressLine2,
    locationCity: city,
    locationState: 'GB',
    locationZip1,
    locationZip2,
    locationCountry: 'GBR',
    locationInstruction1: '',
    locationInstruction2: '',
    locationInstruction3: '',
    locationInstruction4: '',
    saveLocation: 'Y',
    lotnumber: lotNumber,
    action: 'ADD',
    updateOrDelete: '',
    locationKey: 0,
    yard: yardNumber,
    user,
    nonSyncedBuyer: false,
    anonymous: false,
  }
}

export const deliveryOrder = (order: DeliveryOrder) => ({
  buyerNumber: order.buyerNumber,
  deliveryQuote: String(order.price),
  deliveryRate: '0',
  locationKey: order.locationKey,
  lotNumber: order.lotNumber,
  quoteId: order.quoteId ?? '',
  subhaulerId: order.subhaulerId ?? '',
  // Members without a last name order under this one.
  userId: order.user || 'testID',
  zone: order.towZone,
})

/** An order, a cancellation or a new address can be refused in an answer that otherwise succeeds. */
export interface DeliveryAnswer {
  successful?: boolean
  /** Of a new address. */
  locationKey?: number
  businessCode?: { message?: string }
}

/** Where everything that the member wins is brought by itself. */
export interface AutomaticDelivery {
  deliveryDirections?: string
  /** Yards whose vehicles are brought. */
  preferredAutoYards?: readonly (number | string)[]
}

/** An address that the member has saved. */
export interface DeliveryLocation {
  locationKey: number
  name: string
  /** "18 Park Row, Leeds, LS1 4DY" */
  address: string
  postcode: string
}

interface SavedLocation {
  locationKey?: number | string
  buyerAddress?: { locationName?: string; address1?: string; address2?: string; city?: string }
  buyerZipCode?: { zip1?: string; zip2?: string }
}

const joined = (parts: (string | undefined)[], separator: string) =>
  parts.map((part) => part?.trim()).filter(Boolean).join(separator)

/** In the order of the service; what has no number cannot be ordered to. */
export const convertDeliveryLocations = (locations: readonly SavedLocation[]): DeliveryLocation[] =>
  locations.flatMap(({ locationKey, buyerAddress, buyerZipCode }) => {
    const { locationName, address1, address2, city } = buyerAddress ?? {}
    const { zip1, zip2 } = buyerZipCode ?? {}
    const postcode = joined([zip1, zip2], ' ')
    const address = joined([address1, address2, city, postcode], ', ')
    return Number(locationKey) ? [{ locationKey: Number(locationKey), name: locationName?.trim() || address, address, postcode }] : []
  })
