import { i18n } from '../i18n/i18n'
import { listOf, rowsOf, type ServiceRow } from './answerRows'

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

const trimmed = (value: unknown) => (typeof value === 'string' ? value.trim() : '')

const fromProcedure = (row: ServiceRow): MemberLicense => ({
  country: trimmed(row.LICENSECOUNTRY),
  description: trimmed(row.LICENSEDESC),
  expdate: row.LICENSEEXPIREDATE,
  number: trimmed(row.LICENSENUMBER),
  state: trimmed(row.LICENSESTATE),
  status: trimmed(row.LICENSESTATUS),
  type: trimmed(row.LICENSETYPE),
})

const fromGlobalStack = (document: ServiceRow): MemberLicense => ({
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

const fromMemberData = (document: ServiceRow): MemberLicense => ({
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

export const documentConverters = {
  convertMemberLicenses: (answer: any, isGlobalStack = false): MemberLicense[] =>
    isGlobalStack ? listOf(answer).map(fromGlobalStack) : rowsOf(answer).map(fromProcedure),

  /** The same of the member-data service. */
  convertMdsLicenses: (documents: unknown): MemberLicense[] => listOf(documents).map(fromMemberData),

  /** Names and codes side by side, as the pickers of the document forms take them. */
  getUniqueDocTypes(categories: { documentCategoryName: string; documentCategoryCode: string }[]) {
    const codes = new Map<string, string>()
    for (const { documentCategoryName: name, documentCategoryCode: code } of categories) {
      if (name !== 'Registration' && name !== 'Unknown' && !codes.has(name)) codes.set(name, code)
    }
    return [[...codes.keys()].map((name) => i18n.trServiceData(name)), [...codes.values()]]
  },
}
