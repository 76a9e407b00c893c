/*
 * Draws a card with a picture on top and, below it, a title, the caller's content and an optional
 * group of buttons. One width, compared with one threshold, decides the picture's height, the
 * padding and how the buttons are laid out.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Card } from '../../../ui/Card'
import { useRoomWidth } from '../../../ui/roomWidth'
import { Scene } from '../../../ui/scenes/Scene'
import { Text } from '../../../ui/Text'
import { theme } from '../../../ui/theme'

const WELCOME = require('../../../ui/scenes/welcome.webp') as number

/** From this width on buttons are as wide as their words. */
const WIDE = 560

interface MembershipCardProps {
  title: string
  children: ReactNode
  buttons?: ReactNode
  testId?: string
}

/** What a membership is, or lacks, under a scene of what it is good for. */
export function MembershipCard({ title, children, buttons, testId }: MembershipCardProps) {
  // 560 itself counts as wide: at 559 the scene is 116 high and the buttons stand below one
  // another, at 560 it is 180 high and they form a row that wraps.
  const isWide = useRoomWidth() >= WIDE
  return (
    <Card style={styles.card} testId={testId}>
      <Scene file={WELCOME} focus={50} style={[styles.scene, isWide && styles.tallScene]} />
      <View style={[styles.words, !!buttons && styles.withButtons, isWide && styles.wideWords]}>
        <Text variant="title" heading={2}>
          {title}
        </Text>
        {children}
        {buttons && <View style={[styles.buttons, isWide && styles.row]}>{buttons}</View>}
      </View>
    </Card>
  )
}

const { spacing } = theme

/**
 * The card gives up its padding and gap so that the scene reaches its edges; `words` brings the
 * padding back for the text.
 */
const styles = StyleSheet.create({
  card: { gap: 0, padding: 0, overflow: 'hidden' },
  scene: { width: '100%', height: 116 },
  tallScene: { height: 180 },
  words: { gap: spacing.sm, padding: spacing.md },
  withButtons: { gap: spacing.ms },
  wideWords: { paddingTop: 20, paddingHorizontal: spacing.lg, paddingBottom: spacing.lg },
  buttons: { gap: spacing.ms, marginTop: spacing.xs },
  row: { flexDirection: 'row', flexWrap: 'wrap' },
})
