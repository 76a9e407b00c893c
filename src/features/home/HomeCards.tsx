/*
 * Sorts the ways into cards by group and draws each way as a line with icon, text and count. The
 * cards either share a row or are returned as a bare list, which takes its spacing from the
 * parent.
 */
import { StyleSheet, View } from 'react-native'
import { i18n } from '../../i18n/i18n'
import { isTablet } from '../../site/buildSettings'
import { Card } from '../../ui/Card'
import { LineItem } from '../../ui/LineItem'
import { COUNT_TONES, HOME_GROUPS } from './dashboardTiles'
import type { HomeWay } from './useHomeWays'

interface HomeCardsProps {
  ways: readonly HomeWay[]
  /** The cards stand beside each other. */
  inLine?: boolean
}

/** The ways that people take now and then: one card for each thing they come for. */
export const HomeCards = ({ ways, inLine }: HomeCardsProps) => {
  // `HOME_GROUPS` sets the order of the cards, and a way whose group is not in it is not drawn.
  // Empty groups must be dropped before the second `map`, which reads `lines[0]` for the key.
  const cards = HOME_GROUPS.map((group) => ways.filter(({ tile }) => tile.group === group))
    .filter(({ length }) => length)
    .map((lines) => (
      <Card key={lines[0].tile.group} lines style={inLine && styles.inLine}>
        {lines.map(({ tile, count, onPress, testId }) => (
          <LineItem
            key={tile.title}
            icon={tile.icon}
            text={i18n.translate(tile.titleKey)}
            count={tile.badgeCountKey && { value: count, tone: COUNT_TONES[tile.badgeCountKey] }}
            disabled={tile.locked}
            tall={isTablet()}
            onPress={onPress}
            testId={testId}
          />
        ))}
      </Card>
    ))
  return inLine ? <View style={styles.line}>{cards}</View> : cards
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'flex-start', gap: 16 },
  inLine: { flex: 1 },
})
