import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Card } from '../../../ui/Card'
import { Scene } from '../../../ui/scenes/Scene'
import { Text } from '../../../ui/Text'
import { theme } from '../../../ui/theme'

const WELCOME = require('../../../ui/scenes/welcome.webp') as number

/** What a membership is, or lacks, under a scene of what it is good for. */
export const MembershipCard = ({ title, children, testId }: { title: string; children: ReactNode; testId?: string }) => (
  <Card style={styles.card} testId={testId}>
    <Scene file={WELCOME} focus={70} style={styles.scene} />
    <View style={styles.words}>
      <Text variant="title" heading={2}>
        {title}
      </Text>
      {children}
    </View>
  </Card>
)

const styles = StyleSheet.create({
  card: { padding: 0, overflow: 'hidden' },
  scene: { width: '100%', aspectRatio: 3.2 },
  words: { gap: theme.spacing.ms, padding: theme.spacing.md, paddingTop: 0 },
})
