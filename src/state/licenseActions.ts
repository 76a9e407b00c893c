/*
 * Loads the documents of a member and brings three different forms of answer into one shape,
 * `MemberLicense`. `getMemberLicenses` takes a ticket, marks the list as loading, asks the service
 * and converts the answer as the site's configuration demands. `setMemberLicenses` makes no
 * request and hands documents already loaded to the same action. The tickets are shared by the
 * whole module, so an answer that a later request has overtaken is dropped.
 */
import { listOf, rowsOf } from '../services/answerRows'
import { memberApi } from '../services/memberApi'
import type { SiteDefinition } from '../site/siteDefinition'
import { ACTION_TYPES } from './actionTypes'
import type { DeferredAction, ServiceRecord } from './appState'
import { onMemberLeft } from './memberSession'
import { createRequestTickets } from './requestTickets'

/** A document of the member: buyer's or dealer's licence, identity card, tax form. */
export interface MemberLicense {
  country?: string
  description?: string
  expdate?: string
  number?: string
  state?: string
  status?: string
  type?: string
  /** Global stack only. */
  docTypeId?: number
  documentId?: number | string
  attachments?: readonly { attachmentId: number | string; uploadDate?: string }[]
  /** Member-data service only. */
  uploadDate?: string
  documentReasons?: { reasonDesc?: string; reasonCode?: string }
}

/**
 * Anything but a string gives '', so a missing or null field becomes empty text; ' CA ' becomes
 * 'CA'.
 */
const trimmed = (value: unknown) => (typeof value === 'string' ? value.trim() : '')

const fromProcedure = (row: ServiceRecord): MemberLicense => ({
  country: trimmed(row.LICENSECOUNTRY),
  description: trimmed(row.LICENSEDESC),
  expdate: row.LICENSEEXPIREDATE,
  number: trimmed(row.LICENSENUMBER),
  state: trimmed(row.LICENSESTATE),
  status: trimmed(row.LICENSESTATUS),
  type: trimmed(row.LICENSETYPE),
})

/**
 * The nested objects may be absent; their fields are then undefined, where the other two
 * converters give '' for missing text.
 */
const fromGlobalStack = (document: ServiceRecord): MemberLicense => ({
  country: document.country?.code,
  description: document.docCategoryType?.description,
  expdate: document.docExpiryDate,
  number: document.docNumber,
  state: document.state?.code,
  status: document.approvalStatus?.description,
  type: document.documentType?.description,
  docTypeId: document.documentType?.codeId,
  documentId: document.documentId,
  attachments: document.attachments,
})

/**
 * `documentName` fills both `description` and `type`, so the two are equal for these documents.
 */
const fromMemberData = (document: ServiceRecord): MemberLicense => ({
  country: trimmed(document.country),
  description: trimmed(document.documentName),
  expdate: document.expiryDate,
  number: trimmed(document.documentNumber),
  state: trimmed(document.state),
  status: trimmed(document.documentStatus),
  type: trimmed(document.documentName),
  uploadDate: document.uploadDate,
  documentReasons: document.documentReasons,
})

/**
 * The order of the tests counts: a site of the global stack is converted as such even if
 * `enableMds` is set too. The converter has to fit the service that answered, as rows of another
 * form would give empty or undefined fields rather than an error.
 */
export function convertLicenses({ isGlobalStack, enableMds }: SiteDefinition, answer: any): MemberLicense[] {
  if (isGlobalStack) return listOf(answer).map(fromGlobalStack)
  if (enableMds) return listOf(answer).map(fromMemberData)
  return rowsOf(answer).map(fromProcedure)
}

const tickets = createRequestTickets()
// A request still under way when the member leaves must not fill the list afterwards.
onMemberLeft(tickets.invalidate)

export const licenseActions = {
  getMemberLicenses:
    (memberId: number): DeferredAction<Promise<void>> =>
    async (dispatch, getState) => {
      // Taken before the request goes out: once a second call takes its ticket, the first call's
      // answer no longer counts, in whichever order the two arrive.
      const isNewest = tickets.take()
      dispatch({ type: ACTION_TYPES.LOADING_MEMBER_LICENSES })
      try {
        const { data } = await memberApi.getMemberLicenses(memberId)
        if (isNewest()) dispatch({ type: ACTION_TYPES.GET_MEMBER_LICENSES, response: convertLicenses(getState().siteConfig, data) })
      } catch {
        // An overtaken request leaves the loading mark alone, since by then it belongs to the
        // newer one. The error is not passed on: the promise resolves, also when the conversion
        // throws.
        if (isNewest()) dispatch({ type: ACTION_TYPES.LOADING_MEMBER_LICENSES, response: false })
      }
    },

  /** Takes over documents that another screen has loaded from the member-data service. */
  setMemberLicenses: (documents: readonly object[] = []) => ({
    type: ACTION_TYPES.GET_MEMBER_LICENSES,
    response: documents.map(fromMemberData),
  }),
}
