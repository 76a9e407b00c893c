import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { View } from 'react-native'
import { Card } from '../../ui/Card'
import { QueuedDocumentRow } from './QueuedDocumentRow'
import type { UploadQueue } from './UploadQueue'

interface QueuedDocumentsProps {
  queue: UploadQueue
  /** Under the last one: the way to the next. */
  children?: ReactNode
}

/** What has been chosen so far; nothing before the first document. */
export const QueuedDocuments = observer(function QueuedDocuments({ queue, children }: QueuedDocumentsProps) {
  if (!queue.documents.length) return null
  return (
    <Card lines testId="queuedDocuments">
      {queue.documents.map((document) => (
        <View key={document.id}>
          <QueuedDocumentRow document={document} queue={queue} />
          {document === queue.documents.at(-1) && children}
        </View>
      ))}
    </Card>
  )
})
