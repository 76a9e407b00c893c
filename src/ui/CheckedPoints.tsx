/*
 * Draws points in a column, each with a tick beside its sentence. With a title, the text fills the
 * `value` of a translated pattern and the title goes to the sentence as its `label` gap; without
 * one the text stands alone.
 */
import { StyleSheet, View } from 'react-native'
import { fillText } from '../i18n/fillText'
import { Icon } from './Icon'
import { Sentence } from './Sentence'
import { theme } from './theme'

export interface CheckedPoint {
  title?: string
  /**
   * Also the React key, so no two points of a list may share it.
   */
  text: string
}

/** What one gets, each with a tick. */
export const CheckedPoints = ({ points }: { points: readonly CheckedPoint[] }) => (
  <View style={styles.points}>
    {points.map(({ title, text }) => (
      <View key={text} style={styles.point}>
        <View style={styles.tick}>
          <Icon name="check" size={16} color={theme.tones.success.text} />
        </View>
        <Sentence
          variant="small"
          text={title ? fillText('global.labelled', { value: text }) : text}
          gaps={{ label: { text: title ?? '' } }}
          style={styles.words}
        />
      </View>
    ))}
  </View>
)

const styles = StyleSheet.create({
  points: { gap: theme.spacing.sm },
  point: { flexDirection: 'row', gap: theme.spacing.sm },
  tick: { marginTop: 2 },
  words: { flex: 1 },
})
