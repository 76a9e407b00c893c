/** One heading of the yard list. */
export interface LocationGroup {
  state_name: string
  locations: YardSummary[]
}

export interface YardSummary {
  yard_number: number
  yard_name: string
  saleDay?: string
  /** 0 or the empty text when the yard has no sale time. */
  saleTime?: string | number
  yard_state?: string
  partnerLocation?: boolean
  /** Set for the yard map. */
  latlng?: { latitude: number; longitude: number }
}

export interface YardAddress {
  line1?: string
  line2?: string
  city?: string
  state?: string
  zip?: string
}

export interface FacilityDetails {
  yard_number?: number
  yard_name?: string
  office_hours?: string
  sale_day?: string
  address?: YardAddress
  mailing_address?: YardAddress
  storageFeesUrl?: string
  phone_number?: string | number
  fax_number?: string | number
  gm_fullName?: string
  gm_email?: string
  rm_fullName?: string
  rm_email?: string
  lat?: number
  lng?: number
  site_code?: string
  saleTime?: string | number
  yard_days?: string
  facilityBusinessHours?: OfficeHours[]
  timeZone?: string
  company_code?: string
  wifi?: string
}

/** Business hours of one weekday. */
export interface OfficeHours {
  /** "monday" to "sunday" */
  day: string
  ofcTime: { status?: string; startTime?: string; endTime?: string }[]
}

/** What the caller's formatter of phone numbers is given. */
export interface PhoneParts {
  areaCode?: string
  dataField?: string
  dataField1?: string
  siteCode?: string
  yardCountryCode?: string
}
