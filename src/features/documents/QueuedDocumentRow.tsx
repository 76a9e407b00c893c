/*
 * Draws one queued document and follows its progress, which the upload queue changes while it
 * sends. The row keeps only whether its picture is shown large; removing the document or giving it
 * another picture goes through the queue by the document's id. Which controls appear depends on
 * the progress of this document and on whether the queue as a whole is sending.
 */
import { Image } from 'expo-image'
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { Pressable, StyleSheet } from 'react-native'
import { dotted } from '../../i18n/dotted'
import { dateTimeUtils } from '../../i18n/dateTimeUtils'
import { i18n } from '../../i18n/i18n'
import { labelled } from '../../i18n/labelled'
import { useAppState } from '../../state/appStateStore'
import { BrandButton } from '../../ui/BrandButton'
import { readDate, writeDate } from '../../ui/calendarDate'
import { DocumentRow } from '../../ui/DocumentRow'
import { ModalOverlay } from '../../ui/ModalOverlay'
import { theme } from '../../ui/theme'
import { choosePicture } from './choosePicture'
import { maskNumber, typeName } from './describeDocument'
import type { QueuedDocument, UploadQueue } from './UploadQueue'

interface QueuedDocumentRowProps {
  document: QueuedDocument
  queue: UploadQueue
}

/** A document that was chosen, with what has become of it. */
export const QueuedDocumentRow = observer(function QueuedDocumentRow({ document: { id, upload, progress }, queue }: QueuedDocumentRowProps) {
  const site = useAppState((state) => state.siteConfig)
  // The queue drops fileUri once a document is sent, so the large view below tests for it and
  // closes by itself even if it was open.
  const { type, country, state, number = '', expiry, fileUri, replaced } = upload
  const title = type ? typeName(type) : replaced?.documentName || i18n.translate('documentUpload.document')
  // Empty parts fall out before joining: a code US with state CA gives "US / CA", the code alone
  // just "US".
  const place = [country?.code, state].filter(Boolean).join(' / ')
  const [isLarge, setLarge] = useState(false)
  // Leaves out "unknown": that document may have arrived, so its text is shown but no other
  // picture is offered.
  const isFailed = progress.is === 'refused' || progress.is === 'unusable'

  async function chooseAnother() {
    // setReading can be passed bare because the queue binds its methods. While it is set, the
    // submit button of the form is busy, so nobody sends without the picture on its way.
    const picture = await choosePicture(queue.setReading)
    // The row may have been removed during the wait; setPicture then finds no document and forgets
    // the picture. An unreadable one is passed on too and marks the row unusable.
    if (picture) queue.setPicture(id, picture)
  }

  // A sent document cannot be removed, and while the queue sends only failed ones can. With the
  // first refused, the second on its way and the third chosen, only the first keeps its remove
  // button.
  return (
    <DocumentRow
      title={title}
      icon="image"
      picture={fileUri}
      onPicturePress={() => setLarge(true)}
      facts={[
        dotted([place, maskNumber(number, site)]),
        expiry && progress.is !== 'sending'
          ? `${i18n.translate('global.expiryDate')} ${dateTimeUtils.getDateByFormat(writeDate(readDate(expiry), 'YYYYMMDD'), 'L')}`
          : '',
      ]}
      standing={progress.is === 'sent' ? { text: i18n.translate('accountInfo.uploadDate'), tone: 'success' } : undefined}
      sending={progress.is === 'sending' ? { share: progress.share, text: i18n.translate('global.uploading') } : undefined}
      error={'text' in progress ? progress.text : undefined}
      remove={
        progress.is === 'sent' || (queue.isSending && !isFailed)
          ? undefined
          : { label: labelled(i18n.translate('global.remove'), title), onPress: () => queue.remove(id) }
      }
    >
      {isLarge && fileUri && (
        <ModalOverlay onBack={() => setLarge(false)}>
          <Pressable aria-label={i18n.translate('global.close')} onPress={() => setLarge(false)} style={styles.large}>
            <Image source={fileUri} accessibilityLabel={title} contentFit="contain" style={styles.large} />
          </Pressable>
        </ModalOverlay>
      )}
      {isFailed && (
        <BrandButton
          kind="quiet"
          small
          icon="attachment"
          text={i18n.translate('documentUpload.attachFiles')}
          onSubmit={() => void chooseAnother()}
          customContainerStyles={styles.another}
        />
      )}
    </DocumentRow>
  )
})

const styles = StyleSheet.create({
  large: { width: '100%', height: '100%' },
  another: { alignSelf: 'flex-start', marginTop: theme.spacing.sm },
})
