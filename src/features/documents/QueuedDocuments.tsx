import { observer } from 'mobx-react-lite'
import { Card } from '../../ui/Card'
import { QueuedDocumentRow } from './QueuedDocumentRow'
import type { UploadQueue } from './UploadQueue'

/** What has been chosen so far; nothing before the first document. */
export const QueuedDocuments = observer(function QueuedDocuments({ queue }: { queue: UploadQueue }) {
  if (!queue.documents.length) return null
  return (
    <Card lines testId="queuedDocuments">
      {queue.documents.map((document) => (
        <QueuedDocumentRow key={document.id} document={document} queue={queue} />
      ))}
    </Card>
  )
})
