import { Text as NativeText, type TextProps as NativeTextProps } from 'react-native'
import { theme, type ColorName, type Tone, type TypeName } from './theme'

export interface TextProps extends NativeTextProps {
  variant?: TypeName
  color?: ColorName
  /** Colours the words by their meaning; wins over `color`. */
  tone?: Tone
  center?: boolean
  /** Makes the text a heading for a screen reader, of this level. */
  heading?: 1 | 2 | 3
}

/** All words of the application: one type scale, not enlarged by the system's font setting. */
export function Text({ variant = 'body', color = 'text', tone, center, heading, style, ...rest }: TextProps) {
  return (
    <NativeText
      allowFontScaling={false}
      {...(heading && { role: 'heading', 'aria-level': heading })}
      {...rest}
      style={[
        theme.type[variant],
        { color: tone ? theme.tones[tone].text : theme.colors[color] },
        center && { textAlign: 'center' },
        style,
      ]}
    />
  )
}
