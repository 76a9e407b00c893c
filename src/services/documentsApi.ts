import type { DocumentUpload, OnProgress } from './backEnds/backEnd'
import { documentConverters, type DocumentType, type MemberDocument } from './documentConverters'
import type { HttpFailure } from './httpClient'
import { mcs } from './mcs'
import { memberApi } from './memberApi'
import { site } from './serviceSite'

/** The member's documents, whichever back end keeps them. */
export const documentsApi = {
  getDocuments: async (memberId: number): Promise<MemberDocument[]> => (await memberApi.getMemberLicenses(memberId)).data,

  /** What can be uploaded; on the global stack that depends on the country of the document. */
  getTypes: async (countryCode = ''): Promise<DocumentType[]> => (await memberApi.getDocumentTypes(countryCode)).data,

  /** States of a country, for the address under which tax is paid. */
  getStates: async (countryCode: string) => (await mcs.getStates(countryCode)).data.statesOfCountry ?? [],

  /** Completes with the answer of any status; rejects without one. */
  upload: async (upload: DocumentUpload, memberId: number, onProgress: OnProgress): Promise<HttpFailure> =>
    documentConverters.convertUploadAnswer(await memberApi.uploadLicense(upload, memberId, onProgress)),

  /** The global stack says so where it has taken a document, in one way or the other; any other answer of success has kept nothing. */
  hasTaken: ({ status, crmId }: { status?: string; crmId?: unknown }): boolean => !site.isGlobalStack || status === 'CREATED' || !!crmId,
}
