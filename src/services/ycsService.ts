import { i18n } from '../i18n/i18n'
import { ENDPOINT_CONFIG } from '../site/buildSettings'
import { listOf, type Wrapped } from './answerRows'
import { converted, httpClient, path } from './httpClient'

// There is one queue for all sites.
const { get, post, put } = httpClient.under(() => `${ENDPOINT_CONFIG.C3_API_HOST}/ycs-api/v1`)

export interface VisitReason {
  code: string
  desc: string
  order: number
}

export interface ClosestYard {
  yardNumber: number
  yardName: string
  yardStateCode: string
  /** "S" marks a yard whose state belongs to its name. */
  facilityTypeCode?: string
  /** Latitude and longitude. */
  yardLocation0Coordinate?: number
  yardLocation1Coordinate?: number
}

/** "Open" waits, "Processing" is served; the service may add others. */
export type RequestStatus = 'Open' | 'Processing' | 'Completed' | 'Cancelled' | 'Closed' | (string & {})

export interface WalkInRequest {
  userType: 'MBR'
  firstName: string
  lastName: string
  /** Digits, those of the dial code first. */
  phoneNumber: string
  lots: { lot_number: string; reasons: readonly string[] }[]
  /** Each code under itself. */
  reason: Record<string, string>
  latitude: number
  longitude: number
  yardNumber: number
  // The service wants these two, whatever the phone number and the yard.
  dialCode: '1'
  state: 'ON'
  source: 'Member_app'
  isTextAllowed: 'Y' | 'N'
  requestAttributes: { member_request_id: string }
}

export interface RequestSummary {
  uniqId: string
  firstName?: string
  lastName?: string
  phoneNumber?: string | number
  /** The number of the yard. */
  facilityId?: number
  requestStatus: RequestStatus
  /** "PMRMBR": a premier member, who is served first. */
  userTypeCd?: string
  showPosition?: boolean
  position?: number
  showWaitTime?: boolean
  /** Minutes. */
  waitTime?: number
  /** Number 0: a lot that was not named. */
  requestDetails?: { lot_number: number; reasons?: string[] }[]
}

export interface RequestHistoryEntry {
  uniqId: string
  requestStatus: RequestStatus
  address?: { addressLine1?: string; addressLine2?: string; addressLine3?: string; city?: string; state?: string }
  /** 2026-05-01T09:15 and what follows, in the time of the service's zone. */
  checkInTime?: string
}

/** The queue at the yards, in which a member reserves a place before the visit. */
export const ycsService = {
  stateList: () => converted(post('/references/states', { data_type: 'states' }), (states) => (listOf(states) as { code: string }[]).map(({ code }) => code)),
  reasonList: () =>
    converted(post('/references/reasons', { data_type: 'reasons' }), (reasons) =>
      (listOf(reasons) as VisitReason[]).map((reason) => ({ ...reason, desc: i18n.trServiceData(reason.desc) })).sort((one, other) => one.order - other.order)),
  closestYard: (position: { latitude: number; longitude: number } | object = {}) =>
    converted(post('/virtual-q/closest_yard', position), (answer) => listOf(answer?.data) as ClosestYard[]),

  /** A refusal tells `errors`, whose first entry says `yard_closed`, and a `message` of several texts. */
  saveWalkIn: (request: WalkInRequest) => post<Wrapped<{ uniqId?: string } | undefined> | undefined>('/virtual-q/save-walk-in-request', request),
  getSummary: (uid: string) =>
    converted(get(path`/virtual-q/request-summary/${uid}`), (answer): RequestSummary | undefined => answer?.data ?? undefined),
  removeFromQueue: (uid: string) => put(path`/virtual-q/cancel-walk-in-request/${uid}`),
  getRequests: (email: string) =>
    converted(get(path`/virtual-q/member/${email}`), (answer) => listOf(answer?.data) as RequestHistoryEntry[]),
}
