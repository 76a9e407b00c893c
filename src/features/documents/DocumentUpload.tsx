import { observer } from 'mobx-react-lite'
import { i18n } from '../../i18n/i18n'
import type { MemberDocument } from '../../services/documentConverters'
import type { ScreenProps } from '../../shell/screenProperties'
import { snackbarStore } from '../../state/messages/snackbarStore'
import { BrandButton } from '../../ui/BrandButton'
import { FormPage } from '../../ui/form/FormPage'
import { InlineError } from '../../ui/InlineError'
import { AcceptedDocuments } from './AcceptedDocuments'
import { AttachDocument } from './AttachDocument'
import { QueuedDocuments } from './QueuedDocuments'
import { useDocumentSubmit } from './useDocumentSubmit'
import { useUploadQueue } from './useUploadQueue'

interface DocumentUploadOpening {
  /** A document that gets another picture, in place of a new document. */
  replaced?: MemberDocument
}

declare module '../../shell/screenProperties' {
  interface ScreenProperties {
    IMAGEUPLOAD: DocumentUploadOpening
    IMAGE_UPLOAD_NEW: DocumentUploadOpening
  }
}

/** Chooses documents and sends them; closes when all have arrived. */
export const DocumentUpload = observer(function DocumentUpload({ navigator, replaced }: ScreenProps<'IMAGE_UPLOAD_NEW'>) {
  const queue = useUploadQueue()
  const { submit, problem } = useDocumentSubmit({
    queue,
    onDone() {
      snackbarStore.showSuccess(i18n.translate('global.licenseUploadSuccess'))
      navigator.pop()
    },
  })
  // One picture takes the place of another; everything else goes in any number.
  const asksForMore = !queue.isSending && !(replaced && queue.documents.length)
  // What has become of the documents comes before the next one.
  const hasGone = queue.documents.some(({ progress }) => progress.is !== 'chosen' && progress.is !== 'unusable')
  return (
    <FormPage
      testId="documentUpload"
      foot={
        <>
          <InlineError errorMessage={problem} />
          <BrandButton commits text={i18n.translate('global.submit')} busy={queue.isSending || queue.isReading} onSubmit={() => void submit()} testId="submitDocuments" />
        </>
      }
    >
      {/* Who has attached a document knows what is needed, and wants to see what became of it. */}
      {!queue.documents.length && !replaced && <AcceptedDocuments />}
      {hasGone && <QueuedDocuments queue={queue} />}
      {asksForMore && <AttachDocument queue={queue} replaced={replaced} />}
      {!hasGone && <QueuedDocuments queue={queue} />}
    </FormPage>
  )
})
