/*
 * Reads a member's documents and uploads new ones or replacements. An upload is first shaped into
 * one of three records, then written as a JSON form part and sent together with the picture, if
 * there is one. Whether a document is being replaced settles both the record's shape and the
 * address, so the two choices have to stay in step.
 */
import { fileTransfer, type FormPart } from '../../platform/fileTransfer'
import { documentConverters } from '../documentConverters'
import { converted, httpClient } from '../httpClient'
import { mcs } from '../mcs'
import { asItCame } from '../readAnswer'
import { apiHost, site } from '../serviceSite'
import type { BackEnd, DocumentUpload, VatPayer } from './backEnd'

/**
 * Used by the replacement and tax records alike. The position is fixed at 0 because an upload
 * carries at most one file.
 */
const attachment = { filePos: 0, fileName: 'sample.png' }

/**
 * Without an address the tax details just say that the physical one applies.
 */
function vatDetailsOf({ vatName, address }: VatPayer) {
  if (!address) return { vatName, sameAsPhysical: 'Y' }
  // The second address line is added only when it has text; the other fields are always set.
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

/** The three kinds of records that the service takes. */
function recordOf({ fileUri = '', type, country, number, expiry = '', vat, replaced }: DocumentUpload) {
  // The defaults allow for an upload without a type. `documentCategoryCode` has none and stays
  // undefined then.
  const { documentCategoryCode, documentCategoryName = '', documentCode = '', code = '' } = type ?? {}
  // Checked before `vat`, so an upload that has both counts as a replacement.
  if (replaced) {
    return [[attachment], {
      documentCategoryCode: replaced.memberDocumentId,
      documentCountry: site.contentCountryCode,
      Id: replaced.memberDocumentId,
      attIDS: replaced.attachments?.map(({ attachmentId }) => attachmentId),
      replace: true,
      documentName: replaced.documentName,
      isStatic: true,
      uri: fileUri,
    }]
  }
  // The record goes in a list of one. Its expiry date is fixed, and the upload's own `expiry` is
  // not used; picture and number appear only where given.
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
  // All other documents go as a plain object, not a list.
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

/**
 * `JSON.stringify` drops object fields that are undefined.
 */
const json = (content: unknown): FormPart => ({ name: 'json', text: JSON.stringify(asItCame(content)) })

/** A member's documents on the global stack. */
export const globalStackDocuments = {
  getMemberLicenses: () => converted(httpClient.get('/members-ws/members/documents'), documentConverters.convertDocumentResponse),
  // An empty country code gives an empty list without a request.
  getDocumentTypes: async (countryCode) => (countryCode ? mcs.getFileTypes(countryCode) : { data: [] }),
  uploadLicense(upload, _memberId, onProgress) {
    const { fileUri, replaced } = upload
    const record = json(recordOf(upload))
    // A document without a picture is sent as the JSON part alone.
    const parts = fileUri ? [{ name: 'file', fileUri }, record] : [record]
    return fileTransfer.upload(`${apiHost()}/members-ws/members/${replaced ? 'attachments' : 'v2/documents'}/`, parts, { onProgress })
  },
} satisfies Partial<BackEnd>
