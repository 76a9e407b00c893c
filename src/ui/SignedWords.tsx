import type { ReactNode } from 'react'
import type { StyleProp, TextStyle } from 'react-native'
import { Text } from './Text'
import type { ColorName, TypeName } from './theme'

interface SignedWordsProps {
  children: string
  variant: TypeName
  color?: ColorName
  textStyle?: StyleProp<TextStyle>
  /** Between the last word and the sign. */
  space?: string
  sign: ReactNode
}

/** Stands within a text: words whose sign never begins a line without the last of them. */
export const SignedWords = ({ children: text, variant, color, textStyle, space = '\u00a0', sign }: SignedWordsProps) => {
  const last = text.lastIndexOf(' ') + 1
  return (
    <>
      {text.slice(0, last)}
      {/* Browsers break a line before a sign even behind a fixed space, but not within a text of one line. */}
      <Text variant={variant} color={color} style={textStyle} numberOfLines={1}>
        {text.slice(last)}
        {space}
        {sign}
      </Text>
    </>
  )
}
