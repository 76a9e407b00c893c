/*
 * Shows what the member has on file, with a button that opens the upload form. An unfinished
 * registration comes first and replaces the page, then an empty list does; loading, failure and
 * the documents themselves share one page with the button at its foot. Each document draws its own
 * row, which decides from its status and the site whether it can be confirmed through a bank,
 * replaced, or neither.
 */
import { useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import { i18n } from '../../i18n/i18n'
import type { MemberDocument } from '../../services/documentConverters'
import type { ScreenProps } from '../../shell/screenProperties'
import { DOCUMENT_STATUSES } from '../../site/appConstants'
import type { SiteDefinition } from '../../site/siteDefinition'
import { useAppState } from '../../state/appStateStore'
import { BrandButton } from '../../ui/BrandButton'
import { Card } from '../../ui/Card'
import { DocumentRow } from '../../ui/DocumentRow'
import { ErrorState } from '../../ui/ErrorState'
import { FormPage } from '../../ui/form/FormPage'
import { Skeleton } from '../../ui/Skeleton'
import { Text } from '../../ui/Text'
import { theme } from '../../ui/theme'
import { describeDocument } from './describeDocument'
import { DOCUMENT_TYPES } from './documentTypes'
import { NoDocuments } from './NoDocuments'
import { RegisterFirst } from './RegisterFirst'
import { useBankConfirmation } from './useBankConfirmation'
import { useMemberDocuments } from './useMemberDocuments'

const { ACTIVE, APPROVED, LAPSED, PENDING, REJECTED } = DOCUMENT_STATUSES
/**
 * Chooses the icon with the check mark, nothing else.
 */
const GOOD: readonly string[] = [ACTIVE, APPROVED]
/**
 * ACTIVE is not among them: such a document has the good icon and can still be replaced.
 */
const SETTLED: readonly string[] = [APPROVED, REJECTED]
const UNCONFIRMED: readonly string[] = [PENDING, LAPSED]

/**
 * On a site with isGlobalStack a PENDING or ACTIVE document can be replaced, an APPROVED or
 * REJECTED one cannot. On other sites none can, whatever its status.
 */
const canBeReplaced = ({ documentStatus }: MemberDocument, { isGlobalStack }: SiteDefinition) =>
  !!isGlobalStack && !SETTLED.includes(documentStatus)

/** The member's documents on file, how each stands, and the way to add one. */
export function MyDocuments({ navigator }: ScreenProps<'LICENSES' | 'LICENSES_NEW'>) {
  const site = useAppState((state) => state.siteConfig)
  // Compared with false on purpose: where the user, the details or the alert are missing, the
  // result is undefined and the member counts as registered.
  const isUnfinished = useAppState(
    ({ auth }) => auth.user?.details?.accountAlert?.memberRegistration?.isRegistrationComplete === false,
  )
  // Hooks have to run on every drawing, so this one cannot wait below the early return; enabled
  // keeps it from loading for a member who is sent to register first.
  const documents = useMemberDocuments({ enabled: !isUnfinished })
  const count = documents.data?.length

  const title = i18n.translate('global.myDocuments')
  // Runs again when the count changes. Zero and a count not yet known both leave the title without
  // a number.
  useEffect(() => navigator.setTitle({ title, count: count ? i18n.formatCount(count) : undefined }), [count, navigator, title])

  if (isUnfinished) return <RegisterFirst navigator={navigator} />
  const addText = i18n.translate(site.knowsPapersByNumber ? 'documentUpload.attachFiles' : 'global.addNewLicense')
  const add = () => navigator.push('IMAGE_UPLOAD_NEW')
  // Zero exactly: while loading or after a failure the count is undefined, and the page below has
  // to show that instead.
  if (count === 0) return <NoDocuments addText={addText} onAdd={add} />
  // The order of the cases matters, because data is there to be mapped only after pending and a
  // failed first load are ruled out. Documents without a number of their own use their position as
  // key.
  return (
    <FormPage
      testId="myDocuments"
      foot={<BrandButton text={addText} onSubmit={add} testId="addDocument" />}
    >
      {documents.isPending ? (
        <Bones />
      ) : documents.isLoadingError ? (
        <ErrorState failure={documents.error} onRetry={() => void documents.refetch()} />
      ) : (
        <>
          <Card lines testId="documentsOnFile">
            {documents.data.map((document, index) => (
              <DocumentOnFile key={document.memberDocumentId ?? index} document={document} site={site} navigator={navigator} />
            ))}
          </Card>
          {site.documents?.onlyForUK && <Text color="textMuted">{i18n.translate('global.accountActiveText')}</Text>}
        </>
      )}
    </FormPage>
  )
}

interface DocumentOnFileProps extends Pick<ScreenProps<'LICENSES'>, 'navigator'> {
  document: MemberDocument
  site: SiteDefinition
}

function DocumentOnFile({ document, site, navigator }: DocumentOnFileProps) {
  const { title, facts, status, reason } = describeDocument(document, site)
  const confirmByBank = useBankConfirmation(navigator)
  const knowsBanks = useAppState(({ settings }) => !!settings.clientConfigs?.ENABLE_SSN_AUTHENTICATION)
  // All five conditions must hold: the setting is on, the site knows papers by number, and the
  // document is a Finnish SSN that is PENDING or LAPSED. An APPROVED one gets no bank button.
  const isForBank =
    knowsBanks &&
    site.knowsPapersByNumber &&
    document.country === 'FIN' &&
    document.documentCode === DOCUMENT_TYPES.SSN.Id &&
    UNCONFIRMED.includes(document.documentStatus)

  // The document goes along as the one replaced, so the upload form asks for a single picture and
  // leaves out the list of accepted documents.
  const replace = () => navigator.push('IMAGEUPLOAD', { replaced: document })
  // Both buttons can stand side by side. The second then reads "global.upload", as the other way
  // to confirm the same document; alone it reads "global.replace".
  return (
    <DocumentRow title={title} facts={facts} icon={GOOD.includes(document.documentStatus) ? 'document-check' : 'document'} standing={status}>
      {reason && (
        <Text variant="note" style={styles.reason}>
          {reason}
        </Text>
      )}
      {(isForBank || canBeReplaced(document, site)) && (
        <View style={styles.buttons}>
          {isForBank && (
            <BrandButton small text={i18n.translate('docUpload.tupas.authentication')} onSubmit={() => confirmByBank(document)} testId="confirmByBank" />
          )}
          {canBeReplaced(document, site) && (
            <BrandButton
              kind="quiet"
              small
              text={i18n.translate(isForBank ? 'global.upload' : 'global.replace')}
              onSubmit={replace}
              testId="replaceDocument"
            />
          )}
        </View>
      )}
    </DocumentRow>
  )
}

/**
 * Three rows in the place of documents while they load, each with an icon, a title and two lines.
 */
const Bones = () => (
  <Card lines>
    {[0, 1, 2].map((row) => (
      <View key={row} style={styles.bones}>
        <Skeleton style={styles.boneIcon} />
        <View style={styles.boneLines}>
          <Skeleton style={styles.boneTitle} />
          <Skeleton style={styles.boneLine} />
          <Skeleton style={styles.boneLine} />
        </View>
      </View>
    ))}
  </Card>
)

const { spacing } = theme

const styles = StyleSheet.create({
  reason: { marginTop: spacing.sm },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm, marginTop: spacing.sm },
  bones: { flexDirection: 'row', gap: spacing.ms, padding: spacing.md },
  boneIcon: { width: 44, height: 44 },
  boneLines: { flex: 1, gap: 10 },
  boneTitle: { height: 14, width: '50%' },
  boneLine: { height: 12, width: '70%' },
})
