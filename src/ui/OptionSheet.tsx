/*
 * Lists a few options as radio buttons in a sheet and ticks the one whose value equals `chosen`.
 * It keeps no state: a press closes the sheet, then hands the value to the owner.
 */
import { StyleSheet, View } from 'react-native'
import { Icon } from './Icon'
import { Sheet } from './Sheet'
import { Text } from './Text'
import { theme } from './theme'
import { Touchable } from './Touchable'

interface OptionSheetProps<Value> {
  title: string
  /**
   * The text serves as the React key, since a value may be of any type; so no two options may
   * share a text.
   */
  options: readonly { text: string; value: Value }[]
  chosen?: Value
  onChoose: (value: Value) => void
  onClose: () => void
}

/** A few choices of which one holds, such as a range of time. Long lists have `OptionPicker`. */
export const OptionSheet = <Value,>({ title, options, chosen, onChoose, onClose }: OptionSheetProps<Value>) => (
  <Sheet title={title} onClose={onClose}>
    <View role="radiogroup" aria-label={title}>
      {options.map(({ text, value }) => {
        // Compared by identity: an object matches only if it is the same one, not an equal copy.
        // An option whose value is undefined is ticked while `chosen` is left out.
        const isChosen = value === chosen
        return (
          <Touchable
            key={text}
            role="radio"
            aria-checked={isChosen}
            onPress={() => {
              onClose()
              onChoose(value)
            }}
            style={styles.option}
          >
            <Text color={isChosen ? 'chosen' : 'text'} style={[styles.text, isChosen && styles.chosen]}>
              {text}
            </Text>
            {isChosen && <Icon name="check" size={20} color={theme.colors.chosen} />}
          </Touchable>
        )
      })}
    </View>
  </Sheet>
)

const styles = StyleSheet.create({
  option: { minHeight: 48, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  text: { fontWeight: '500' },
  chosen: { fontWeight: '600' },
})
