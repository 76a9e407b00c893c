import { documentConverters, type DocumentType, type MemberDocument } from './documentConverters'
import type { HttpFailure } from './httpClient'
import { mcs } from './mcs'
import { memberApi } from './memberApi'
import { secureMds } from './secureMds'
import { site } from './serviceSite'

interface Country {
  code: string
  twoCharCountryCode?: string
}

/** The name and address under which a member pays value added tax. */
export interface VatDetails {
  vatName: string
  /** Left out where it is the member's own. */
  address?: { line1: string; line2: string; city: string; postalCode: string; countryCode: string; stateCode: string }
}

/** A document on its way to the service. */
export interface DocumentUpload {
  /** The picture; some numbers go without one. */
  fileUri?: string
  type?: DocumentType
  country?: Country
  state?: string
  number?: string
  /** 01/24/2029 */
  expiry?: string
  vat?: VatDetails
  /** The document whose picture this one takes the place of. */
  replaced?: MemberDocument
  /** Of whoever registers and has no account to sign in to yet. */
  referenceId?: string
}

type OnProgress = (share: number) => void

const attachment = { filePos: 0, fileName: 'sample.png' }

function vatDetailsOf({ vatName, address }: VatDetails) {
  if (!address) return { vatName, sameAsPhysical: 'Y' }
  const { line1, line2, city, postalCode, countryCode, stateCode } = address
  return {
    vatName,
    vatAddressLine1: line1,
    vatCity: city,
    vatPostalCode: postalCode,
    vatCountryCode: countryCode,
    vatState: stateCode,
    ...(line2 && { vatAddressLine2: line2 }),
  }
}

/** The three kinds of records that the global stack takes. */
function globalStackRecord({ fileUri = '', type, country, number, expiry = '', vat, replaced }: DocumentUpload) {
  const { documentCategoryCode, documentCategoryName = '', documentCode = '', code = '' } = type ?? {}
  if (replaced) {
    return {
      documentCategoryCode: replaced.memberDocumentId,
      documentCountry: site.contentCountryCode,
      Id: replaced.memberDocumentId,
      attIDS: replaced.attachments?.map(({ attachmentId }) => attachmentId),
      replace: true,
      documentName: replaced.documentName,
      isStatic: true,
      uri: fileUri,
    }
  }
  if (vat) {
    return [{
      documentId: null,
      docCategoryType: { code: documentCode, description: documentCategoryName },
      country,
      state: null,
      documentType: { description: documentCategoryName, code },
      docExpiryDate: '2099-12-31T23:59:59 UTC',
      extendedInfo: { vatDetails: vatDetailsOf(vat) },
      ...(fileUri && { attachments: [attachment] }),
      ...(number && { docNumber: number }),
    }]
  }
  return {
    code, documentCode, documentCategoryCode, documentCategoryName,
    documentCountry: country?.code,
    documentCountryObj: country,
    documentState: '',
    documentNumber: number,
    documentExpiry: expiry,
    isStatic: true,
    uri: fileUri,
  }
}

const toGlobalStack = (upload: DocumentUpload, memberId: number, onProgress: OnProgress) =>
  memberApi.uploadLicense({
    category: upload.type?.documentCategoryCode ?? '',
    fileUri: upload.fileUri,
    memberId,
    country: upload.country?.code ?? '',
    document: globalStackRecord(upload),
    onProgress,
  })

const toMemberData = ({ fileUri, type, country, state, number, expiry, referenceId }: DocumentUpload, onProgress: OnProgress) =>
  secureMds.uploadDocumentNew(
    {
      documentCategoryCode: type?.documentCategoryCode ?? '',
      documentCountry: country?.code,
      documentState: state,
      documentNumber: number,
      documentExpiry: expiry,
      referenceId,
    },
    fileUri,
    onProgress,
  )

/** A picture alone; somebody there sees what it is. */
const toClassicService = ({ fileUri }: DocumentUpload, memberId: number, onProgress: OnProgress) =>
  memberApi.uploadLicense({ category: '', fileUri, memberId, country: site.contentCountryCode ?? '', onProgress })

/** The member's documents, whichever back end keeps them. */
export const documentsApi = {
  getDocuments: async (memberId: number): Promise<MemberDocument[]> => (await memberApi.getMemberLicenses(memberId)).data,

  /** What can be uploaded; on the global stack that depends on the country of the document. */
  getTypes: async (countryCode = ''): Promise<DocumentType[]> =>
    site.isGlobalStack ? (countryCode ? (await mcs.getFileTypes(countryCode)).data : [])
    : site.enableMds ? (await secureMds.getDocumentCategoryNames()).data
    : [],

  /** States of a country, for the address under which tax is paid. */
  getStates: async (countryCode: string) => (await mcs.getStates(countryCode)).data.statesOfCountry ?? [],

  /** Completes with the answer of any status; rejects without one. */
  upload: async (upload: DocumentUpload, memberId: number, onProgress: OnProgress): Promise<HttpFailure> =>
    documentConverters.convertUploadAnswer(
      await (site.isGlobalStack ? toGlobalStack(upload, memberId, onProgress)
        : site.enableMds ? toMemberData(upload, onProgress)
        : toClassicService(upload, memberId, onProgress)),
    ),

  /** The global stack says so where it has taken a document, in one way or the other; any other answer of success has kept nothing. */
  hasTaken({ data }: HttpFailure): boolean {
    const { status, crmId } = (data ?? {}) as { status?: string; crmId?: unknown }
    return !site.isGlobalStack || status === 'CREATED' || !!crmId
  },
}
