interface DeliveryPhone {
  phoneNumber?: string
  internationalDialCode?: number
  twoCharCountryCode?: string
  isValid?: boolean
}

/** A business address in the United States to which vehicles are brought. It goes back to the services as it came. */
export interface DeliveryAddress {
  communicationId?: number | string
  addressLine1?: string
  addressLine2?: string
  city?: string
  state?: string
  /** Answers may carry `zip1` in its place. */
  zipCode?: string
  zip1?: string
  country?: string
  primaryPhone?: DeliveryPhone
  /** Takes the address as it was typed, whatever the service suggests. */
  ignoreValidation?: boolean
  saveDeliveryAddressOnFile?: boolean
  additionalDetails?: {
    locationName?: string
    primaryPhone?: DeliveryPhone
    deliveryInstructions?: string
    deliveryLocationId?: number | string
  }
}

export interface DeliveryAddressResponse {
  addressMatched?: boolean
  originalAddress?: DeliveryAddress
  suggestedAddress?: DeliveryAddress
  /** As it was saved. */
  updatedDeliveryAddress?: DeliveryAddress
}

/** The lot of an invoice. */
export interface DeliveredLot {
  invoiceDescription: string
  lotNumber: number
  lotYardNumber: number
}

/** What a delivery costs; the order sends it back whole. */
export interface DomesticEstimate {
  successful?: boolean
  error?: { code?: string }
  deliveryPrice?: number
  quoteId?: number | string
}

export interface DeliveryOrderDetails {
  deliveryType?: string
  quoteId?: number | string
  deliveryPrice?: number
  deliveryStatus?: string
  deliveryAddress?: DeliveryAddress
}

/** Names a delivery that is ordered. */
export interface OrderedDelivery extends DeliveredLot {
  deliveryType?: string
  quoteId?: number | string
}
