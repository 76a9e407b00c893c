import type { ReactNode } from 'react'
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import { Icon } from './Icon'
import { Text } from './Text'
import { theme, type Tone } from './theme'
import { toneIcons } from './toneIcons'

interface NoticeProps {
  text: string
  title?: string
  tone?: Tone
  /** Under the words: a link or a small button. */
  children?: ReactNode
  style?: StyleProp<ViewStyle>
}

/** Words that stay on the screen beside what they are about; a passing message is a toast. */
export function Notice({ text, title, tone = 'info', children, style }: NoticeProps) {
  const look = theme.tones[tone]
  return (
    <View
      role={tone === 'danger' ? 'alert' : undefined}
      style={[styles.box, { backgroundColor: look.soft, borderColor: look.border }, style]}
    >
      <Icon name={toneIcons[tone]} size={20} color={look.text} />
      <View style={styles.words}>
        {title && <Text variant="label">{title}</Text>}
        <Text variant="small">{text}</Text>
        {children}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  box: { flexDirection: 'row', gap: 12, padding: 12, borderWidth: 1, borderRadius: theme.radii.control },
  words: { flex: 1, gap: 4 },
})
