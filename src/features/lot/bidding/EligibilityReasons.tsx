import { StyleSheet, View } from 'react-native'
import { piecesOf } from '../../../i18n/fillText'
import { i18n } from '../../../i18n/i18n'
import type { Navigator } from '../../../shell/Navigator'
import { openWebLink } from '../../../state/site/openWebLink'
import { BrandButton } from '../../../ui/BrandButton'
import { Text } from '../../../ui/Text'
import { theme } from '../../../ui/theme'
import { openDocuments } from './openDocuments'
import { REASON_LINKS, type EligibilityLink, type Reason } from './whyNotEligible'

interface EligibilityReasonsProps {
  reasons: readonly Reason[]
  navigator: Navigator
  /** Closes what the reasons stand in, before a way out of them is followed. */
  onLeave: () => void
}

/** Every reason why the member may not bid on the lot, each with the way to put it right. */
export function EligibilityReasons({ reasons, navigator, onLeave }: EligibilityReasonsProps) {
  function follow(link: EligibilityLink) {
    onLeave()
    if (link === 'documents') openDocuments(navigator)
    else openWebLink(link)
  }
  /** In its sentence a way out may begin with a small letter. */
  const label = (text: string) => text.charAt(0).toUpperCase() + text.slice(1)
  const words = (piece: string) => (REASON_LINKS[piece] ? i18n.translate(REASON_LINKS[piece].text) : piece)
  return reasons.map((reason) => {
    const paragraphs = reason.map((text) => piecesOf(i18n.translate(text)))
    const ways = paragraphs.flat().flatMap((piece) => REASON_LINKS[piece] ?? [])
    return (
      <View key={reason[0]} style={styles.reason}>
        {paragraphs.map((pieces, index) => (
          <Text key={reason[index]}>{pieces.map(words).join('')}</Text>
        ))}
        {ways.length > 0 && (
          <View style={styles.ways}>
            {ways.map(({ text, target }) => (
              <BrandButton key={text} kind="quiet" text={label(i18n.translate(text))} onSubmit={() => follow(target)} customContainerStyles={styles.way} />
            ))}
          </View>
        )}
      </View>
    )
  })
}

const { spacing } = theme

const styles = StyleSheet.create({
  reason: { gap: spacing.sm },
  ways: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm, marginTop: spacing.sm },
  way: { flexGrow: 1, maxWidth: '100%' },
})
