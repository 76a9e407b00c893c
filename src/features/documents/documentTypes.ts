/**
 * Keeps the kinds of documents as short rows and turns them into a lookup by code. The codes of
 * the rows also form the key type, so `DOCUMENT_TYPES.VATID` is checked by the compiler and a
 * misspelt code is refused.
 */
export const DOCUMENT_CATEGORIES = { TAX: 'TAX', ID: 'ID', MISC: 'MISC', LIC: 'LIC' } as const

interface DocumentType {
  /**
   * No key to a type: 25 stands for both `C1` and `CRPID`.
   */
  Id: number
  code: string
  categoryCode: keyof typeof DOCUMENT_CATEGORIES
  name: string
}

/**
 * Columns are read by position: code, `Id`, category, name. `as const` keeps the codes as
 * literals, without which no union of codes could be drawn from them.
 */
const rows = [
  ['SSN', 39, 'ID', 'Social Security Number'],
  ['TRDRG', 16, 'LIC', 'Trade Registration'],
  ['Z1', 24, 'MISC', 'Other Documents'],
  ['TAXID', 32, 'TAX', 'TAX ID'],
  ['VATID', 29, 'TAX', 'VAT ID'],
  ['DRILC', 4, 'ID', "Driver's License"],
  ['GOISI', 5, 'ID', 'Government Issued ID'],
  ['PSPRT', 6, 'ID', 'Passport'],
  ['DIS', 36, 'LIC', 'Dismantler'],
  ['CATOV', 17, 'LIC', 'CATV - Centers Authorized for Treatment of Vehicles'],
  ['RTTOV', 18, 'LIC', '6541 - Retail Trade of Vehicles'],
  ['RTAPV', 19, 'LIC', '6542 - Retail Trade of Accessories and Parts for Vehicles'],
  ['MILID', 10, 'ID', 'Military ID'],
  ['SC', 21, 'MISC', 'Sales Contract'],
  ['L3', 11, 'ID', 'Photo ID'],
  ['L4', 20, 'LIC', 'Business License'],
  ['L5', 30, 'TAX', 'Confirmation of VAT ID'],
  ['L6', 22, 'MISC', 'Certificate of Authority'],
  ['L7', 23, 'MISC', 'Credit Rating'],
  ['C1', 25, 'TAX', 'C-Form'],
  ['CRPID', 25, 'TAX', 'Corporate ID'],
] as const

/**
 * Grows with the rows by itself. A code entered twice would go unnoticed here, and the later row
 * would win in the lookup.
 */
type DocumentTypeCode = (typeof rows)[number][0]

/** The document service's types by code; an `Id` can belong to two of them. */
export const DOCUMENT_TYPES = Object.fromEntries(
  rows.map(([code, Id, categoryCode, name]) => [code, { Id, code, categoryCode, name }]),
) as Record<DocumentTypeCode, DocumentType>
