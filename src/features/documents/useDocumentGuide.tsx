/*
 * Gathers what a form or page says about the documents a site accepts, all of it drawn from the
 * site configuration and the user's language. The hook returns `title`, `text` and `more`
 * separately, so the caller decides where each one stands. The flags derived at the start choose
 * one short text and switch the parts of `more` on or off. Accepted documents run from the site's
 * table through collapsible sections down to single lines and bullet points.
 */
import { StyleSheet, View } from 'react-native'
import { i18n } from '../../i18n/i18n'
import type { TextKey } from '../../i18n/textKey'
import { useAppState } from '../../state/appStateStore'
import { openWebLink } from '../../state/site/openWebLink'
import { Card } from '../../ui/Card'
import { CollapsibleSection } from '../../ui/CollapsibleSection'
import { Text } from '../../ui/Text'
import { theme } from '../../ui/theme'
import { Touchable } from '../../ui/Touchable'
import { ACCEPTED_DOCUMENT_LISTS, type AcceptedDocument } from './acceptedDocumentLists'

/** Which documents a member needs on this site, and where to read more about them: for a form, or for a page without any. */
export function useDocumentGuide({ isListEmpty = false } = {}) {
  const { siteCode, isGlobalStack, hasLicenceGuide, knowsPapersByNumber, documents } = useAppState((state) => state.siteConfig)
  const language = useAppState((state) => state.settings.userLanguageCode ?? '')
  // Since this needs a site that is not `onlyForUK`, the UK text and the longer explanation
  // exclude each other, and the link they share is drawn once.
  const explainsMore = isListEmpty && documents?.extendedMessage && !documents.onlyForUK
  // Falls back to an empty array off the global stack, without a site code or without an entry for
  // it, so `length` and `map` below need no further check.
  const lists = (isGlobalStack && siteCode && ACCEPTED_DOCUMENT_LISTS[siteCode]) || []
  // The short form also leaves out the lists, even where the site has some.
  const isShort = knowsPapersByNumber && isListEmpty

  // The first match wins. A site that knows papers by number gets its own wording whether or not
  // it has lists; on other sites lists replace the text, which is then undefined.
  const text = isShort
    ? i18n.translate('documentUpload.toContinue')
    : knowsPapersByNumber
      ? i18n.translate('global.uploadNewDocumentFI')
      : lists.length
        ? undefined
        : i18n.translate('global.uploadNewDocument')
  // The licence link takes only the part of the language code before the hyphen, so `fr-CA` is
  // sent as `fr`. Labels and line texts serve as keys and must not repeat within their list.
  const more = (
    <>
      {hasLicenceGuide && (
        <GuideLink
          text={i18n.translate('global.licenseRequirementsLink')}
          center={isListEmpty}
          onPress={() => openWebLink('licensingRequirements', { lang: language.split('-')[0] })}
        />
      )}
      {knowsPapersByNumber && !isListEmpty && <Text color="textMuted">{i18n.translate('global.uploadNewDocumentAdditionalInfo')}</Text>}
      {lists.length > 0 && !isShort && (
        <Card lines outlined={isListEmpty} style={styles.lists}>
          {lists.map(({ label, content }) => (
            <CollapsibleSection key={label} title={i18n.translate(label)}>
              {content.map((line) => (
                <AcceptedLine key={line.text} line={line} />
              ))}
            </CollapsibleSection>
          ))}
        </Card>
      )}
      {documents?.onlyForUK && (
        <Text color="textMuted" center={isListEmpty}>
          {i18n.translate('documentUpload.uploadDoc.ukText')}
        </Text>
      )}
      {explainsMore && <Text variant="label">{i18n.translate('global.newMembers')}</Text>}
      {(documents?.onlyForUK || explainsMore) && (
        <GuideLink text={i18n.translate('global.learnAboutDocuments')} center={isListEmpty} onPress={() => openWebLink('acceptedRegistrationDocuments')} />
      )}
      {explainsMore && <Text variant="label">{i18n.translate('global.catBLicense')}</Text>}
      {explainsMore && <GuideLink text={i18n.translate('global.catBFullList')} center={isListEmpty} onPress={() => openWebLink('CategoryBBuyer')} />}
    </>
  )
  return { title: i18n.translate('documentUpload.uploadLicenses'), text, more }
}

const GuideLink = ({ text, center, onPress }: { text: string; center: boolean; onPress: () => void }) => (
  <Touchable role="link" onPress={onPress} style={styles.link}>
    <Text color="link" center={center}>
      {text}
    </Text>
  </Touchable>
)

const Point = ({ text }: { text: TextKey }) => (
  <View style={styles.point}>
    <Text>•</Text>
    <Text style={styles.words}>{i18n.translate(text)}</Text>
  </View>
)

/**
 * Documents named by a line follow it as bullet points, whatever the style of the line itself;
 * without any, only the line is drawn.
 */
const AcceptedLine = ({ line: { text, style, documents = [] } }: { line: AcceptedDocument }) => (
  <View style={styles.line}>
    {style === 'point' ? <Point text={text} /> : <Text variant={style === 'heading' ? 'label' : 'body'}>{i18n.translate(text)}</Text>}
    {documents.map((document) => (
      <Point key={document} text={document} />
    ))}
  </View>
)

const styles = StyleSheet.create({
  lists: { alignSelf: 'stretch', overflow: 'hidden' },
  link: { minHeight: theme.target, justifyContent: 'center' },
  line: { gap: theme.spacing.xs },
  point: { flexDirection: 'row', gap: theme.spacing.sm },
  words: { flex: 1 },
})
