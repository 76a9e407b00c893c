/*
 * Lets a member send the papers still missing when questions have not settled who he is.
 * AttachDocument, QueuedDocuments and useDocumentSubmit work on one upload queue, and a finished
 * submit ends the step with 'uploaded'. What is missing comes with the step, while what is still
 * to attach is worked out from the queue on each render. The presence of wayOut decides between
 * duty and choice: with it the missing papers are needed, without it the member may skip and end
 * with 'later'.
 */
import { observer } from 'mobx-react-lite'
import type { ComponentType, ReactNode } from 'react'
import { View } from 'react-native'
import { i18n } from '../../../i18n/i18n'
import type { TextKey } from '../../../i18n/textKey'
import { BrandButton } from '../../../ui/BrandButton'
import { Card } from '../../../ui/Card'
import { InlineError } from '../../../ui/InlineError'
import { Text } from '../../../ui/Text'
import { AttachDocument, type DocumentHome } from '../AttachDocument'
import { QueuedDocuments } from '../QueuedDocuments'
import { useDocumentSubmit } from '../useDocumentSubmit'
import { useUploadQueue } from '../useUploadQueue'
import type { IdentityFrameProps } from './IdentityFrame'
import type { IdentityPaper } from './identityNeed'
import type { IdentityResult, IdentityStep } from './IdentityStore'

interface IdentityPapersProps {
  step: Extract<IdentityStep, { is: 'papers' }>
  referenceId?: string
  home?: DocumentHome
  Frame: ComponentType<IdentityFrameProps>
  /** Without one the member may skip this. */
  wayOut: ReactNode
  onDone: (result: IdentityResult) => void
}

/** What counts as such a paper: a heading and its examples. */
const EXAMPLES: Record<IdentityPaper, readonly [heading: TextKey, ...examples: TextKey[]]> = {
  ID: ['registration.photoIdText', 'registration.photoIdText1', 'registration.photoIdText2', 'registration.photoIdText3'],
  POR: [
    'registration.proofOfResidenceText', 'registration.proofOfResidenceText1', 'registration.proofOfResidenceText2',
    'registration.proofOfResidenceText3', 'registration.proofOfResidenceText4', 'registration.proofOfResidenceText5',
  ],
}

/**
 * Used when a single paper is missing; with two the title is a general one. The list needs at
 * least one entry for this lookup, which stepAfter and identityNeed see to.
 */
const TITLES: Record<IdentityPaper, TextKey> = { ID: 'documentUpload.uploadId', POR: 'documentUpload.uploadPOR' }

/** Papers in place of the answers that did not do. */
export const IdentityPapers = observer(function IdentityPapers(props: IdentityPapersProps) {
  const { step: { missing, hasFailed }, referenceId, home, Frame, wayOut, onDone } = props
  const queue = useUploadQueue()
  // Whoever may skip this may also send the one paper that is at hand.
  const { submit, problem } = useDocumentSubmit({ queue, needed: wayOut ? missing : [], referenceId, onDone: () => onDone('uploaded') })
  // Failures are told once sending is over, so no message stands while documents are on their way.
  // An unknown outcome counts as a failure just as a refusal does.
  const hasFailures = !queue.isSending && queue.documents.some(({ progress }) => progress.is === 'refused' || progress.is === 'unknown')
  // With ID and POR missing and a document of category ID in the queue, only POR is left, and only
  // its examples stay on the page.
  const stillToAttach = missing.filter((paper) => !queue.documents.some(({ upload }) => upload.type?.documentCategoryCode === paper))
  return (
    <Frame
      title={i18n.translate(missing.length > 1 ? 'registration.uploadDocuments' : TITLES[missing[0]])}
      foot={
        <>
          <InlineError errorMessage={hasFailures ? i18n.translate('documentUpload.error.idVerificationUploadFailed') : problem} />
          <BrandButton commits text={i18n.translate('global.submit')} busy={queue.isSending || queue.isReading} onSubmit={() => void submit()} testId="submitDocuments" />
          {wayOut || <BrandButton kind="plain" text={i18n.translate('global.SkipStep')} onSubmit={() => onDone('later')} testId="skipPapers" />}
        </>
      }
    >
      {hasFailed && <Text>{i18n.translate('registration.idVerificationFailedNoDocText')}</Text>}
      <QueuedDocuments queue={queue} />
      {!queue.isSending && stillToAttach.length > 0 && (
        <>
          {stillToAttach.map((paper) => {
            // The first key is the heading and the rest are examples, so the order within EXAMPLES
            // matters.
            const [heading, ...examples] = EXAMPLES[paper]
            return (
              <Card key={paper}>
                <Text variant="label">{i18n.translate(heading)}</Text>
                <View>
                  {examples.map((example) => (
                    <Text key={example}>{i18n.translate(example)}</Text>
                  ))}
                </View>
              </Card>
            )
          })}
          <AttachDocument queue={queue} asked={stillToAttach} home={home} />
        </>
      )}
    </Frame>
  )
})
