/*
 * Stores the papers that members upload and rewrites a stored one into the shapes that different
 * back ends answer with. An upload goes through keepDocument, which finds its facts under several
 * names, brings the expiry date into one form and appends the result to the member's record;
 * replaceDocument finds it there again by id. The other exports only read such a document. They
 * look its type up in DOCUMENT_TYPES by code or id, and an unknown type counts as the first entry.
 */
import { compactDate } from '../data/clock'
import type { Member } from '../data/members'
import type { MemberDocument, World } from '../data/world'
import { Refused } from '../server/exchange'
import { DOCUMENT_TYPES } from './reference'

/** A member's documents, in the dialect of each back end. */

const typeOf = (document: MemberDocument) => DOCUMENT_TYPES.find(({ code, id }) => [code, String(id)].includes(document.type)) ?? DOCUMENT_TYPES[0]!

/** "01/24/2029" and "2029-01-24T…" alike. */
function readDay(text: string): string {
  // "01/24/2029" splits into 01, 24 and 2029 and is put together as "20290124". "2029-01-24T00:00"
  // misses the pattern, so it is cut to ten characters and loses its hyphens, with the same
  // result. An empty text stays empty.
  const [, month, day, year] = /^(\d\d)\/(\d\d)\/(\d{4})/.exec(text) ?? []
  return year ? year + month + day : text.slice(0, 10).replaceAll('-', '')
}

/** Takes what an upload says of its document; names differ from service to service. */
export function keepDocument(world: World, member: Member, facts: any): MemberDocument {
  // Absent facts end as an empty type, which the next check refuses, so the reads further down
  // need no guard for facts itself.
  const type = String(facts?.documentCategory ?? facts?.documentCategoryCode ?? facts?.documentType?.code ?? '')
  if (!type) throw new Refused(400, [{ code: 'MISSING_FIELD', message: 'The document has no type.' }])
  const document: MemberDocument = {
    id: world.newId(),
    type,
    number: String(facts.documentNumber ?? facts.docNumber ?? ''),
    country: String(facts.documentCountry ?? facts.country?.code ?? facts.country ?? ''),
    state: String(facts.documentState ?? ''),
    expiry: readDay(String(facts.documentExpiry ?? facts.docExpiryDate ?? '')),
    status: 'PENDING',
    uploaded: new Date(),
  }
  world.record(member).documents.push(document)
  return document
}

/** Another picture for a document that is on file. */
export function replaceDocument(world: World, member: Member, id: unknown): MemberDocument {
  // The id may arrive as text, hence the conversion; one that is not numeric becomes NaN and
  // matches no document.
  const document = world.record(member).documents.find((each) => each.id === Number(id))
  if (!document) throw new Refused(400, { messageCode: 'MR9001', message: 'There is no such document.' })
  // Changes the stored object in place: id, type and number stay, while the judgement starts
  // afresh.
  return Object.assign(document, { status: 'PENDING', uploaded: new Date() })
}

export const categoryOf = (document: MemberDocument) => typeOf(document).category

export const memberDataDocument = (document: MemberDocument) => ({
  memberDocumentId: document.id,
  documentName: typeOf(document).description,
  documentCategory: typeOf(document).category,
  documentCode: document.type,
  documentNumber: document.number,
  documentStatus: document.status,
  expiryDate: document.expiry,
  uploadDate: String(compactDate(document.uploaded)),
  country: document.country,
  state: document.state,
  documentExtensionCode: 'PNG',
  attachments: [{ attachmentId: document.id * 10, uploadDate: String(compactDate(document.uploaded)) }],
  documentReasons: document.status === 'REJECT' ? { reasonCode: 'BLURRED', reasonDesc: 'The picture is not legible.' } : null,
})

export const globalDocument = (document: MemberDocument) => ({
  documentId: document.id,
  documentType: { codeId: typeOf(document).id, code: document.type, description: typeOf(document).description },
  docCategoryType: { code: typeOf(document).category, description: typeOf(document).description },
  approvalStatus: { code: document.status, description: document.status },
  docNumber: document.number,
  docExpiryDate: document.expiry,
  documentExtensionCode: 'PNG',
  country: { code: document.country },
  state: document.state ? { code: document.state } : '',
  attachments: [{ attachmentId: document.id * 10, uploadDate: String(compactDate(document.uploaded)) }],
})

export const licenceRow = (document: MemberDocument) => ({
  LICENSECOUNTRY: document.country,
  LICENSEDESC: typeOf(document).description,
  LICENSEEXPIREDATE: document.expiry,
  LICENSENUMBER: document.number,
  LICENSESTATE: document.state,
  LICENSESTATUS: document.status,
  LICENSETYPE: typeOf(document).description,
})
