/*
 * Draws words that open a link when pressed, and tells the caller once `openLink` has answered
 * with a truthy result.
 */
import { StyleSheet, type StyleProp, type TextStyle } from 'react-native'
import { openLink } from '../platform/openLink'
import { Text } from './Text'
import { theme } from './theme'
import { Touchable } from './Touchable'

interface ExternalLinkProps {
  displayText: string
  url: string
  /**
   * Reaches the words only; the pressable area around them keeps its own style.
   */
  style?: StyleProp<TextStyle>
  /** Called once the link is open. */
  logEvent?: () => void
}

export function ExternalLink({ displayText, url, style, logEvent }: ExternalLinkProps) {
  async function open() {
    // Awaited, so that a press whose link did not open is not logged.
    if (await openLink(url)) logEvent?.()
  }
  return (
    <Touchable role="link" onPress={() => void open()} style={({ pressed }) => [styles.link, pressed && styles.pressed]}>
      <Text color="link" style={style}>
        {displayText}
      </Text>
    </Touchable>
  )
}

const styles = StyleSheet.create({
  link: { minHeight: theme.target, justifyContent: 'center' },
  pressed: { opacity: 0.6 },
})
