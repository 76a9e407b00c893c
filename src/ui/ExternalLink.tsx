import type { StyleProp, TextStyle } from 'react-native'
import { openLink } from '../platform/openLink'
import { Text } from './Text'
import { Touchable } from './Touchable'

interface ExternalLinkProps {
  displayText: string
  url: string
  style?: StyleProp<TextStyle>
  /** Called once the link is open. */
  logEvent?: () => void
}

export function ExternalLink({ displayText, url, style, logEvent }: ExternalLinkProps) {
  async function open() {
    if (await openLink(url)) logEvent?.()
  }
  return (
    <Touchable role="link" hitSlop={12} onPress={() => void open()} style={({ pressed }) => pressed && { opacity: 0.6 }}>
      <Text color="link" style={style}>
        {displayText}
      </Text>
    </Touchable>
  )
}
