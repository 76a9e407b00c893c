import { StyleSheet, View } from 'react-native'
import { i18n } from '../../../i18n/i18n'
import type { Navigator } from '../../../shell/Navigator'
import { openWebLink } from '../../../state/site/openWebLink'
import { BrandButton } from '../../../ui/BrandButton'
import { Text } from '../../../ui/Text'
import { theme } from '../../../ui/theme'
import type { EligibilityLink, Reason } from './eligibilityReasons'
import { openDocuments } from './openDocuments'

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
  return reasons.map((reason, row) => (
    <View key={row} style={styles.reason}>
      {reason.map((parts, index) => (
        <Text key={index}>{parts.map(({ text }) => i18n.translate(text).trim()).join(' ')}</Text>
      ))}
      {reason.flat().map(({ text, link }) => link && (
        <BrandButton key={text} kind="quiet" text={i18n.translate(text).trim()} onSubmit={() => follow(link)} />
      ))}
    </View>
  ))
}

const styles = StyleSheet.create({ reason: { gap: theme.spacing.sm } })
