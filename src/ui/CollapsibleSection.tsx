/*
 * A titled head that shows or hides what is below it at a press. Whether it is open is kept here,
 * and the owner is told of changes but cannot steer them later. The summary stands in the head
 * only while the section is closed.
 */
import { useState, type ReactNode } from 'react'
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import { Icon } from './Icon'
import type { IconName } from './iconPaths'
import { Text } from './Text'
import { theme } from './theme'
import { Touchable } from './Touchable'
import { getTestProperty } from './uiUtils'

const { colors, spacing } = theme

interface CollapsibleSectionProps {
  title: string
  /** What the closed section holds, in a few words. */
  summary?: string
  icon?: IconName
  /**
   * Read at the first render alone; a later change of it neither opens nor closes the section.
   */
  initiallyOpen?: boolean
  /**
   * Told the new state after a press, not the one it starts with.
   */
  onToggle?: (open: boolean) => void
  /**
   * Mounted only while open: closing discards any state they hold themselves, so what must outlast
   * it belongs further up.
   */
  children: ReactNode
  style?: StyleProp<ViewStyle>
  testId?: string
}

export function CollapsibleSection(props: CollapsibleSectionProps) {
  const { title, summary, icon, initiallyOpen = false, onToggle, children, style, testId } = props
  const [open, setOpen] = useState(initiallyOpen)
  return (
    <View style={[styles.section, style]}>
      <Touchable
        aria-expanded={open}
        onPress={() => {
          // `open` is still the old value in this handler, so both calls get the same new one:
          // from closed, both get true.
          setOpen(!open)
          onToggle?.(!open)
        }}
        style={({ pressed, hovered }) => [styles.head, hovered && styles.hovered, pressed && styles.pressed]}
        {...(testId && getTestProperty(testId))}
      >
        {icon && <Icon name={icon} size={22} color={colors.textMuted} />}
        <Text variant="subheading" style={styles.title}>
          {title}
        </Text>
        {summary && !open && (
          <Text variant="small" color="textMuted" numberOfLines={1} style={styles.summary}>
            {summary}
          </Text>
        )}
        <Icon name={open ? 'chevron-up' : 'chevron-down'} color={colors.textMuted} />
      </Touchable>
      {open && <View style={styles.content}>{children}</View>}
    </View>
  )
}

const styles = StyleSheet.create({
  section: { backgroundColor: colors.surface, borderBottomWidth: 1, borderBottomColor: colors.border },
  head: { minHeight: 56, flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: spacing.md },
  hovered: { backgroundColor: colors.surfaceHovered },
  pressed: { backgroundColor: colors.sunken },
  title: { flex: 1 },
  summary: { maxWidth: '45%' },
  content: { paddingHorizontal: spacing.md, paddingBottom: spacing.md, gap: 12 },
})
