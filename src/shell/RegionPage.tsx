import type { ReactNode } from 'react'
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { SceneLogo } from '../ui/SceneLogo'
import { Scene } from '../ui/scenes/Scene'
import { theme } from '../ui/theme'

/** From this width on the choice has room beside the scene. */
const BESIDE = 900

/** Whoever has left the introduction without a region chooses one below its first scene: there is nothing else to see yet. */
export function RegionPage({ label, children }: { label: string; children: ReactNode }) {
  const isBeside = useWindowDimensions().width >= BESIDE
  const { bottom } = useSafeAreaInsets()
  return (
    <View role="dialog" aria-label={label} style={[styles.page, isBeside && styles.row]}>
      <View style={isBeside ? styles.sceneBeside : styles.scene}>
        <Scene file={require('../ui/scenes/intro-network.webp')} focus={40} style={StyleSheet.absoluteFill} />
        <SceneLogo />
      </View>
      <ScrollView style={isBeside ? styles.side : styles.below} contentContainerStyle={[styles.choice, isBeside && styles.choiceBeside, { paddingBottom: bottom + spacing.lg }]}>
        {children}
      </ScrollView>
    </View>
  )
}

const { colors, spacing } = theme

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.surface },
  row: { flexDirection: 'row' },
  scene: { flex: 1, overflow: 'hidden' },
  sceneBeside: { width: '58.6%', overflow: 'hidden' },
  below: { flexGrow: 0, flexShrink: 1 },
  side: { flex: 1 },
  choice: { gap: spacing.md, paddingTop: 20, paddingHorizontal: spacing.lg },
  choiceBeside: { flexGrow: 1, justifyContent: 'center', paddingHorizontal: 2 * spacing.lg },
})
