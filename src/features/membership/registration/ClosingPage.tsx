import { StyleSheet, View } from 'react-native'
import { countText } from '../../../i18n/countText'
import { i18n } from '../../../i18n/i18n'
import { Banner } from '../../../ui/Banner'
import { BrandButton } from '../../../ui/BrandButton'
import { Foot } from '../../../ui/Foot'
import { Outcome } from '../../../ui/Outcome'
import { theme } from '../../../ui/theme'
import { typeName } from '../../documents/describeDocument'
import type { QueuedDocument } from '../../documents/UploadQueue'
import { fillText } from '../../../i18n/fillText'
import type { ClosingWords } from './closingWords'

interface ClosingPageProps {
  words: ClosingWords
  documents?: readonly QueuedDocument[]
  onGoOn: () => void
}

const namesOf = (documents: readonly QueuedDocument[]) =>
  documents.map(({ upload }) => (upload.type ? typeName(upload.type) : i18n.translate('lotdetails.lotInfo.lotDocument'))).join(', ')

/** The last page of a registration or an upgrade: what is done, and what has not arrived. */
export function ClosingPage({ words: { title, text, button }, documents = [], onGoOn }: ClosingPageProps) {
  const unclear = documents.filter(({ progress }) => progress.is === 'unknown')
  const missing = documents.filter(({ progress }) => progress.is !== 'unknown' && progress.is !== 'sent')
  return (
    <View style={styles.page} testID="closingPage">
      <View style={styles.words}>
        <Outcome kind="done" about={title} title={i18n.translate('registration.success')} text={text} />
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
      <Foot>
        <BrandButton text={button} onSubmit={onGoOn} testId="closingGoOn" />
      </Foot>
    </View>
  )
}

const { colors, spacing } = theme

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.surface },
  words: { flex: 1, justifyContent: 'center', width: '100%', maxWidth: theme.readableWidth, alignSelf: 'center', gap: spacing.md, padding: spacing.md },
})
