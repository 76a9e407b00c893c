import { Text as NativeText, type TextProps as NativeTextProps } from 'react-native'
import { theme, type ColorName, type Tone, type TypeName } from './theme'

export interface TextProps extends NativeTextProps {
  variant?: TypeName
  color?: ColorName
  /** Colours the words by their meaning; wins over `color`. */
  tone?: Tone
  center?: boolean
}

/** All words of the application: one type scale, not enlarged by the system's font setting. */
export function Text({ variant = 'body', color = 'text', tone, center, style, ...rest }: TextProps) {
  return (
    <NativeText
      allowFontScaling={false}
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
