/*
 * Draws the page of a lot's facts. `LotScreen` turns the id into a lot and passes it to `Facts`,
 * which gets rows, notices and one shared `follow` from `useLotFacts`.
 */
import { observer } from 'mobx-react-lite'
import { ScrollView, StyleSheet } from 'react-native'
import type { LotRecord } from '../../../lots/lotRecord'
import type { Navigator } from '../../../shell/Navigator'
import type { ScreenProps } from '../../../shell/screenProperties'
import { theme } from '../../../ui/theme'
import { LotScreen } from '../LotScreen'
import { LotFactLines } from '../../../lots/facts/LotFacts'
import { LotTerms } from './LotTerms'
import { useLotFacts } from './useLotFacts'

/**
 * Adds the page to the shared interface, for types only; this is what gives
 * `ScreenProps<'LOTINFO'>` its numeric `id`.
 */
declare module '../../../shell/screenProperties' {
  interface ScreenProperties {
    LOTINFO: { id: number }
  }
}

/** The facts of a lot, for whoever is about to make an offer on it. */
export function LotInfo({ id, navigator }: ScreenProps<'LOTINFO'>) {
  return <LotScreen id={id}>{(lot) => <Facts lot={lot} navigator={navigator} />}</LotScreen>
}

/**
 * A component of its own, because the hook needs a lot, and hooks may not be called inside the
 * render callback of `LotScreen`.
 */
const Facts = observer(function Facts({ lot, navigator }: { lot: LotRecord; navigator: Navigator }) {
  // The four groups are joined in this order into one list, with the missing facts last.
  const { deciding, sale, others, missing, notices, follow } = useLotFacts(lot, navigator)
  return (
    <ScrollView style={styles.page} contentContainerStyle={styles.content}>
      <LotFactLines rows={[...deciding, ...sale, ...others, ...missing]} onPress={follow} />
      <LotTerms notices={notices} follow={follow} />
    </ScrollView>
  )
})

/**
 * The content fills narrow screens and stops growing at `readableWidth`.
 */
const styles = StyleSheet.create({
  page: { backgroundColor: theme.colors.surface },
  content: { width: '100%', maxWidth: theme.readableWidth, gap: theme.spacing.md, padding: theme.spacing.md },
})
