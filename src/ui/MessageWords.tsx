/*
 * Renders the parts of a message as one running text, in which parts with a link can be pressed
 * and open it.
 */
import type { MessagePart } from '../state/messages/snackbarStore'
import { openWebLink } from '../state/site/openWebLink'
import { Text, type TextProps } from './Text'

interface MessageWordsProps extends Omit<TextProps, 'children'> {
  /**
   * A linked part gets a full stop and a space after it, a plain one just a space.
   */
  parts: readonly MessagePart[]
  linkColor?: TextProps['color']
}

/** A message with the ways that it names. */
export const MessageWords = ({ parts, linkColor = 'link', ...text }: MessageWordsProps) => (
  <Text {...text}>
    {parts.map(({ text: words, link }) =>
      link ? (
        <Text key={words} variant={text.variant} color={linkColor} role="link" style={{ textDecorationLine: 'underline' }} onPress={() => openWebLink(link)}>
          {`${words}. `}
        </Text>
      ) : (
        `${words} `
      ),
    )}
  </Text>
)
