import { i18n } from '../i18n/i18n'
import type { TransferAnswer } from '../platform/fileTransfer'
import { listOf, rowsOf, type ServiceRow } from './answerRows'
import type { HttpFailure } from './httpClient'

/** A document of the member that is on file: buyer's or dealer's licence, identity card, tax form. */
export interface MemberDocument {
  documentName: string
  documentNumber: string
  documentStatus: string
  country: string
  state: string
  /** 20290124 */
  expiryDate?: string
  uploadDate?: string
  documentCategory?: string
  memberDocumentId?: number | string
  /** Number of the type, on the global stack: 39 is a social security number. */
  documentCode?: number
  attachments?: readonly { attachmentId: number | string; uploadDate?: string }[]
  /** Why it was refused. */
  documentReasons?: { reasonDesc?: string; reasonCode?: string } | null
}

/** What a document can be. */
export interface DocumentType {
  /** Of the category, such as "ID"; on the global stack of the type itself, such as "PSPRT". */
  documentCategoryCode: string
  documentCategoryName: string
  /** Global stack: code of the category, such as "TAX", and the number under which the service keeps the type. */
  documentCode?: string
  code?: string
  /** The sites that take it; all of them without one. */
  siteGroupCode?: string
}

const trimmed = (value: unknown) => (typeof value === 'string' || typeof value === 'number' ? String(value).trim() : '')

/** Written for what never expires. */
const NO_EXPIRY = /^2099/
const expiryOf = (date: unknown) => (date && !NO_EXPIRY.test(String(date)) ? String(date) : undefined)

const fromProcedure = (row: ServiceRow): MemberDocument => ({
  documentName: trimmed(row.LICENSETYPE) || trimmed(row.LICENSEDESC),
  documentNumber: trimmed(row.LICENSENUMBER),
  documentStatus: trimmed(row.LICENSESTATUS),
  country: trimmed(row.LICENSECOUNTRY),
  state: trimmed(row.LICENSESTATE),
  expiryDate: expiryOf(row.LICENSEEXPIREDATE),
})

const fromGlobalStack = (document: ServiceRow): MemberDocument => ({
  documentName: i18n.trServiceData(document.documentType?.description ?? ''),
  documentNumber: trimmed(document.docNumber),
  documentStatus: document.approvalStatus?.description ?? '',
  country: document.country?.code ?? '',
  state: document.state?.code ?? '',
  expiryDate: expiryOf(document.docExpiryDate),
  uploadDate: document.attachments?.[0]?.uploadDate,
  documentCategory: document.docCategoryType?.description,
  memberDocumentId: document.documentId,
  documentCode: document.documentType?.codeId,
  attachments: document.attachments,
})

const fromMemberData = (document: ServiceRow): MemberDocument => ({
  documentName: trimmed(document.documentName),
  documentNumber: trimmed(document.documentNumber),
  documentStatus: trimmed(document.documentStatus),
  country: trimmed(document.country),
  state: trimmed(document.state),
  expiryDate: expiryOf(document.expiryDate),
  uploadDate: document.uploadDate ?? undefined,
  documentCategory: document.documentCategory,
  memberDocumentId: document.memberDocumentId,
  documentReasons: document.documentReasons,
})

/** The documents as each of the three back ends tells them, and what can be uploaded. */
export const documentConverters = {
  convertMemberLicenses: (answer: unknown): MemberDocument[] => rowsOf(answer).map(fromProcedure),
  convertDocumentResponse: (documents: unknown): MemberDocument[] => listOf(documents).map(fromGlobalStack),
  convertMdsLicenses: (documents: unknown): MemberDocument[] => listOf(documents).map(fromMemberData),

  convertFileTypes: (types: unknown): DocumentType[] =>
    listOf(types).map(({ code, docCode, docCategoryCode, description }) => ({
      code: String(code ?? ''),
      documentCategoryCode: docCode,
      documentCode: docCategoryCode,
      documentCategoryName: i18n.trServiceData(description),
    })),

  /** Makes a file's answer like any other. */
  convertUploadAnswer({ respInfo: { status }, data }: TransferAnswer): HttpFailure {
    try {
      return { status, data: JSON.parse(data) }
    } catch {
      return { status, data }
    }
  },
}
