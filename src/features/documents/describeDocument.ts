import { dotted } from '../../i18n/dotted'
import { dateTimeUtils } from '../../i18n/dateTimeUtils'
import { i18n } from '../../i18n/i18n'
import { ordinaryLetters } from '../../i18n/ordinaryLetters'
import type { DocumentType, MemberDocument } from '../../services/documentConverters'
import { DOCUMENT_STATUSES } from '../../site/appConstants'
import type { SiteDefinition } from '../../site/siteDefinition'
import type { Tone } from '../../ui/theme'

type Site = Pick<SiteDefinition, 'isGlobalStack'>

const TONES: Record<string, Tone | undefined> = {
  ACTIVE: 'success',
  APPROVED: 'success',
  PENDING: 'info',
  EXPIRED: 'danger',
  EXPIRES_IN_30_DAYS: 'danger',
  REJECT: 'danger',
  REJECTED: 'danger',
}

const SHOWN = 4
const UNNAMED = 'UNPROCESSED IMAGE'

/** The service's name for a kind of document, or ours where we have a better one. */
export const typeName = ({ documentCategoryCode, documentCategoryName }: Pick<DocumentType, 'documentCategoryCode' | 'documentCategoryName'>) =>
  i18n.translateIfKnown(`documentUpload.documentType.${documentCategoryCode}`) || documentCategoryName

/** Enough of a document's number to know it by. */
export function maskNumber(number: string, { isGlobalStack }: Site): string {
  if (number.length <= SHOWN) return number
  return isGlobalStack ? `${number.slice(0, SHOWN)} ••••` : `•••• ${number.slice(-SHOWN)}`
}

function statusText(status: string): string {
  if (status === DOCUMENT_STATUSES.EXPIRES_IN_30_DAYS) return i18n.translate('accountInfo.expLess30Days')
  return ordinaryLetters.phrase(i18n.trServiceData(status === DOCUMENT_STATUSES.REJECT ? DOCUMENT_STATUSES.REJECTED : status))
}

/** An expiry date counts where it is near or past, and on the global stack as long as the document is good. */
function showsExpiry({ expiryDate, documentStatus }: MemberDocument, { isGlobalStack }: Site): boolean {
  if (!expiryDate || documentStatus === DOCUMENT_STATUSES.REJECT) return false
  return !!isGlobalStack || ([DOCUMENT_STATUSES.EXPIRED, DOCUMENT_STATUSES.EXPIRES_IN_30_DAYS] as string[]).includes(documentStatus)
}

/** What the row of a document on file says. */
export function describeDocument(document: MemberDocument, site: Site) {
  const { documentName, documentNumber, documentStatus, documentCategory, country, state, uploadDate, expiryDate, documentReasons } = document
  const place = [!site.isGlobalStack && state, country].filter(Boolean).join(', ')
  // Until somebody has looked at a picture the service has no name for it; the member has said what it is.
  const uploadedAs = typeName({ documentCategoryCode: documentCategory ?? '', documentCategoryName: '' })
  const isRefused = documentStatus === DOCUMENT_STATUSES.REJECT
  return {
    title: (documentName === UNNAMED && uploadedAs) || i18n.trServiceData(documentName || UNNAMED),
    facts: [
      dotted([place, maskNumber(documentNumber, site)]),
      uploadDate && !site.isGlobalStack
        ? `${i18n.translate('accountInfo.uploadDate')} ${dateTimeUtils.getDateByFormat(uploadDate, 'L')}`
        : '',
      showsExpiry(document, site)
        ? `${i18n.translate('global.expiryDate')} ${dateTimeUtils.getDateByFormat(expiryDate, 'L')}`
        : '',
    ].filter(Boolean),
    status: { text: statusText(documentStatus), tone: TONES[documentStatus] ?? 'neutral' },
    reason: isRefused ? i18n.trServiceData(documentReasons?.reasonDesc ?? '') || documentReasons?.reasonCode : undefined,
  }
}
