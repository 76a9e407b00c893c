import type { MemberDocument } from '../../services/documentConverters'
import { DOCUMENT_STATUSES } from '../../site/appConstants'

/** Whether the member has done his part, and somebody has to look at a document. */
export const areUnderReview = (documents?: readonly Pick<MemberDocument, 'documentStatus'>[]) =>
  !!documents?.some(({ documentStatus }) => documentStatus === DOCUMENT_STATUSES.PENDING)
