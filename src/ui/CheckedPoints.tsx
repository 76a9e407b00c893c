import { StyleSheet, View } from 'react-native'
import { Icon } from './Icon'
import { Text } from './Text'
import { theme } from './theme'

export interface CheckedPoint {
  title?: string
  text: string
}

/** What one gets, each with a tick. */
export const CheckedPoints = ({ points }: { points: readonly CheckedPoint[] }) => (
  <View style={styles.points}>
    {points.map(({ title, text }) => (
      <View key={text} style={styles.point}>
        <Icon name="check" size={18} color={theme.tones.success.text} />
        <Text variant="small" style={styles.words}>
          {title && <Text variant="label">{`${title}: `}</Text>}
          {text}
        </Text>
      </View>
    ))}
  </View>
)

const styles = StyleSheet.create({
  points: { gap: theme.spacing.sm },
  point: { flexDirection: 'row', gap: theme.spacing.sm },
  words: { flex: 1 },
})
