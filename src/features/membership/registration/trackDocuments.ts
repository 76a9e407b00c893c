import type { MembershipReceipt } from '../../../services/secureMds'
import { analyticsUtils } from '../../../state/analytics/analyticsUtils'
import type { QueuedDocument } from '../../documents/UploadQueue'

/** What analytics hear of the papers of a registration: which document belongs to which address, and nothing that stands on it. */
export function trackDocuments(documents: readonly QueuedDocument[], receipt?: MembershipReceipt): void {
  const home = receipt?.contactPreferences?.addresses?.find(({ addressType }) => addressType?.toLowerCase().includes('physical'))
  for (const { upload, progress } of documents) {
    const isKnown = progress.is === 'sent' && progress.memberDocumentId && home?.communicationId
    analyticsUtils.logEventToGoogleAnalytics(
      'REGISTRATION_NEW',
      { fromScreenForAnalytics: 'RegistrationStep3Complete' },
      isKnown
        ? { mbr_doc_id: String(progress.memberDocumentId), doc_category: upload.type?.documentCategoryName, comm_id: String(home.communicationId) }
        : { error: 'step3 incomplete' },
    )
  }
}
