import type { ReactNode } from 'react'
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import { Icon } from './Icon'
import type { IconName } from './iconPaths'
import { Text } from './Text'
import { theme, type Tone } from './theme'
import { toneIcons } from './toneIcons'
import { Touchable } from './Touchable'
import { getTestProperty } from './uiUtils'
import { useAnnouncement } from './useAnnouncement'

interface BannerProps {
  text?: string
  title?: string
  tone?: Tone
  icon?: IconName
  /** Opens what settles it; an arrow says so. */
  onPress?: () => void
  /** Under the words: a link or a small button. */
  children?: ReactNode
  style?: StyleProp<ViewStyle>
  testId?: string
}

/** Something to settle or to know, beside what it is about, until it is settled. What has just happened is a message. */
export function Banner({ text, title, tone = 'info', icon = toneIcons[tone], onPress, children, style, testId }: BannerProps) {
  const isAlert = tone === 'danger' && !onPress
  useAnnouncement(isAlert && [title, text].filter(Boolean).join('\n'))
  const look = theme.tones[tone]
  const content = (
    <>
      <Icon name={icon} color={look.text} />
      <View style={styles.words}>
        {title && <Text variant="label">{title}</Text>}
        {text && <Text variant="small">{text}</Text>}
        {children}
      </View>
      {onPress && <Icon name="chevron-right" size={20} color={look.text} />}
    </>
  )
  const box = [styles.box, { backgroundColor: look.soft }, style]
  const test = testId && getTestProperty(testId)
  if (onPress) {
    return (
      <Touchable onPress={onPress} style={({ pressed, hovered }) => [box, (pressed || hovered) && styles.pressed]} {...test}>
        {content}
      </Touchable>
    )
  }
  return (
    <View role={isAlert ? 'alert' : undefined} style={box} {...test}>
      {content}
    </View>
  )
}

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 14,
    paddingVertical: 12,
    borderRadius: theme.radii.control,
  },
  words: { flex: 1 },
  pressed: { opacity: 0.8 },
})
