import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { IconDisc } from './IconDisc'
import type { IconName } from './iconPaths'
import { Text } from './Text'
import { theme, type Tone } from './theme'
import { useAnnouncement } from './useAnnouncement'

export type OutcomeKind = 'done' | 'unknown' | 'refused'

interface OutcomeProps {
  kind: OutcomeKind
  /** Whom or what it is about, in a few words above the title. */
  about?: string
  title?: string
  /** What is true now: an amount, a method, what happens next. */
  text?: string
  /** Has a page for itself, in place of the last step of a sheet. */
  isPage?: boolean
  children?: ReactNode
}

const signs: Record<OutcomeKind, { icon: IconName; tone: Tone }> = {
  done: { icon: 'check', tone: 'success' },
  unknown: { icon: 'clock', tone: 'info' },
  refused: { icon: 'close', tone: 'danger' },
}

/** How something ended that was sent: the last step of a sheet. */
export function Outcome({ kind, about, title, text, isPage, children }: OutcomeProps) {
  useAnnouncement([about, title, text].filter(Boolean).join('\n'))
  return (
    <View role="status" style={styles.outcome}>
      <IconDisc {...signs[kind]} size={isPage ? 'large' : 'medium'} />
      {about && (
        <Text variant="label" color="textMuted" center>
          {about}
        </Text>
      )}
      {title && (
        <Text variant={isPage ? 'display' : 'title'} heading={2} center>
          {title}
        </Text>
      )}
      {text && <Text center>{text}</Text>}
      {children}
    </View>
  )
}

const styles = StyleSheet.create({
  outcome: { alignItems: 'center', gap: theme.spacing.sm, paddingHorizontal: theme.spacing.sm, paddingBottom: theme.spacing.xs },
})
