/*
 * Draws the page shown once a registration is done: the success words, a note when the identity
 * was proved, and up to two banners about papers that have not surely arrived. It holds no state
 * of its own; words, documents and flags come in as props, and the button hands control back
 * through onGoOn. The queue entries are sorted by their progress, and an entry that was sent turns
 * up in neither banner.
 */
import { useEffect } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { countText } from '../../../i18n/countText'
import { i18n } from '../../../i18n/i18n'
import type { ScreenProps } from '../../../shell/screenProperties'
import { Banner } from '../../../ui/Banner'
import { BrandButton } from '../../../ui/BrandButton'
import { Foot } from '../../../ui/Foot'
import { Outcome } from '../../../ui/Outcome'
import { Standing } from '../../../ui/Standing'
import { theme } from '../../../ui/theme'
import { typeName } from '../../documents/describeDocument'
import type { QueuedDocument } from '../../documents/UploadQueue'
import { fillText } from '../../../i18n/fillText'
import type { ClosingWords } from './closingWords'

interface ClosingPageProps extends Pick<ScreenProps<'REGISTRATION_NEW'>, 'navigator'> {
  words: ClosingWords
  /**
   * Left out or empty, neither banner is drawn.
   */
  documents?: readonly QueuedDocument[]
  /** The newcomer's identity has been proved a moment ago. */
  isVerified?: boolean
  onGoOn: () => void
}

/**
 * A paper without a type is named by the general word for a document, so the list has one name per
 * paper. Both callers ask for it after checking that there is at least one.
 */
const namesOf = (documents: readonly QueuedDocument[]) =>
  i18n.inSequence(documents.map(({ upload }) => (upload.type ? typeName(upload.type) : i18n.translate('documentUpload.document'))))

/** The last page of a registration or an upgrade: what is done, and what has not arrived. */
export function ClosingPage({ words: { title, text, button }, documents = [], isVerified, navigator, onGoOn }: ClosingPageProps) {
  // There is one way from here.
  useEffect(() => navigator.hideBar(), [navigator])
  // These have a banner of their own because sending such a paper again could deliver it twice;
  // the reader is asked to look first.
  const unclear = documents.filter(({ progress }) => progress.is === 'unknown')
  // Whatever is neither sent nor unknown counts as missing, so a new kind of progress would land
  // here too. Of four papers, two sent, one unknown and one in another state, this holds one and
  // unclear holds one.
  const missing = documents.filter(({ progress }) => progress.is !== 'unknown' && progress.is !== 'sent')
  return (
    <View style={styles.page} testID="closingPage">
      <ScrollView contentContainerStyle={styles.words}>
        <Outcome isPage kind="done" about={title} title={i18n.translate('registration.success')} text={text}>
          {isVerified && <Standing tone="success" text={i18n.translate('registration.idVerificationSuccessText')} />}
        </Outcome>
        <View style={styles.papers}>
          {missing.length > 0 && (
            <Banner
              tone="warning"
              title={countText('registration.filesMissing', missing.length, { names: namesOf(missing) })}
              text={i18n.translate('registration.sendAgain')}
              testId="filesMissing"
            />
          )}
          {unclear.length > 0 && (
            <Banner
              tone="info"
              title={fillText('registration.filesUnclear', { names: namesOf(unclear) })}
              text={i18n.translate('registration.lookAgain')}
              testId="filesUnclear"
            />
          )}
        </View>
      </ScrollView>
      <Foot style={styles.foot}>
        <BrandButton commits text={button} onSubmit={onGoOn} testId="closingGoOn" />
      </Foot>
    </View>
  )
}

const { colors, spacing } = theme

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.surface },
  words: { flexGrow: 1, justifyContent: 'center', width: '100%', maxWidth: theme.readableWidth, alignSelf: 'center', padding: spacing.md },
  papers: { gap: spacing.sm, marginTop: 20 },
  foot: { borderTopWidth: 0 },
})
