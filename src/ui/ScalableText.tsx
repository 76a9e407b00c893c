import { Dimensions, StyleSheet } from 'react-native'
import { scaledFontSize } from './scaledFontSize'
import { Text, type TextProps } from './Text'

interface ScalableTextProps extends Omit<TextProps, 'children'> {
  children: string
  maxWidth?: number
  widthForOneChar?: number
  /** The window is the limit in place of `maxWidth`. */
  considerDeviceWidth?: boolean
}

/** A text that takes a smaller size when it is long. */
export function ScalableText(props: ScalableTextProps) {
  const { children, style, maxWidth = 70, widthForOneChar = 10, considerDeviceWidth, ...rest } = props
  const base = StyleSheet.flatten(style)?.fontSize ?? 14
  const limit = considerDeviceWidth ? Dimensions.get('window').width : maxWidth
  return (
    <Text variant="small" {...rest} style={[style, { fontSize: scaledFontSize(children, base, limit, widthForOneChar) }]}>
      {children}
    </Text>
  )
}
