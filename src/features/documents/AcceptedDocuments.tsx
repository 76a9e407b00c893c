import { StyleSheet, View } from 'react-native'
import { i18n } from '../../i18n/i18n'
import type { TextKey } from '../../i18n/textKey'
import { SITE_CODES, SITE_GROUP_CODES } from '../../site/appConstants'
import { useAppState } from '../../state/appStateStore'
import { openWebLink } from '../../state/site/openWebLink'
import { Card } from '../../ui/Card'
import { CollapsibleSection } from '../../ui/CollapsibleSection'
import { Text } from '../../ui/Text'
import { theme } from '../../ui/theme'
import { Touchable } from '../../ui/Touchable'
import { ACCEPTED_DOCUMENT_LISTS, type AcceptedDocument } from './acceptedDocumentLists'

const AMERICAN: readonly (string | undefined)[] = [SITE_CODES.QXVLUS, SITE_CODES.QXVLCA]
const LISTS_ALONE: readonly (string | undefined)[] = [SITE_CODES.QXVLDE, SITE_CODES.QXVLES]

/** Which documents a member needs on this site, and where to read more about them. */
export function AcceptedDocuments({ isListEmpty }: { isListEmpty?: boolean }) {
  const { siteCode, isGlobalStack, countryGroupCode, documents } = useAppState((state) => state.siteConfig)
  const language = useAppState((state) => state.settings.userLanguageCode ?? '')
  const isFinnish = siteCode === SITE_CODES.QXVLFI
  const lists = (isGlobalStack && siteCode && ACCEPTED_DOCUMENT_LISTS[siteCode]) || []

  return (
    <View style={styles.guide}>
      <Text variant="heading" heading={2}>
        {i18n.translate('documentUpload.uploadLicenses')}
      </Text>
      {isFinnish && isListEmpty ? (
        <Text color="textMuted">{i18n.translate('documentUpload.toContinue')}</Text>
      ) : (
        <>
          {!LISTS_ALONE.includes(siteCode) && (
            <Text color="textMuted">{i18n.translate(isFinnish ? 'global.uploadNewDocumentFI' : 'global.uploadNewDocument')}</Text>
          )}
          {AMERICAN.includes(siteCode) && (
            <GuideLink
              text={i18n.translate('global.licenseRequirementsLink')}
              onPress={() => openWebLink('licensingRequirements', { lang: language.split('-')[0] })}
            />
          )}
          {isFinnish && <Text color="textMuted">{i18n.translate('global.uploadNewDocumentAdditionalInfo')}</Text>}
          {lists.length > 0 && (
            <Card lines style={styles.lists}>
              {lists.map(({ label, content }) => (
                <CollapsibleSection key={label} title={i18n.translate(label)}>
                  {content.map((line) => (
                    <AcceptedLine key={line.text} line={line} />
                  ))}
                </CollapsibleSection>
              ))}
            </Card>
          )}
        </>
      )}
      {countryGroupCode === SITE_GROUP_CODES.QXVLUK && <Text color="textMuted">{i18n.translate('documentUpload.uploadDoc.ukText')}</Text>}
      {documents?.onlyForUK && (
        <GuideLink text={i18n.translate('global.learnAboutDocuments')} onPress={() => openWebLink('acceptedRegistrationDocuments')} />
      )}
    </View>
  )
}

const GuideLink = ({ text, onPress }: { text: string; onPress: () => void }) => (
  <Touchable role="link" onPress={onPress} style={styles.link}>
    <Text color="link">{text}</Text>
  </Touchable>
)

const Point = ({ text }: { text: TextKey }) => (
  <View style={styles.point}>
    <Text>•</Text>
    <Text style={styles.words}>{i18n.translate(text)}</Text>
  </View>
)

const AcceptedLine = ({ line: { text, style, documents = [] } }: { line: AcceptedDocument }) => (
  <View style={styles.line}>
    {style === 'point' ? <Point text={text} /> : <Text variant={style === 'heading' ? 'label' : 'body'}>{i18n.translate(text)}</Text>}
    {documents.map((document) => (
      <Point key={document} text={document} />
    ))}
  </View>
)

const styles = StyleSheet.create({
  guide: { gap: theme.spacing.ms },
  lists: { overflow: 'hidden' },
  link: { minHeight: theme.target, justifyContent: 'center' },
  line: { gap: theme.spacing.xs },
  point: { flexDirection: 'row', gap: theme.spacing.sm },
  words: { flex: 1 },
})
