import { StyleSheet, useWindowDimensions, View } from 'react-native'
import { i18n } from '../i18n/i18n'
import { BrandButton } from './BrandButton'
import { CheckBox } from './CheckBox'
import { PagedList } from './PagedList'
import { theme } from './theme'

/** On a tall tablet the list stays a part of the form. */
const TALLEST_SCREEN = 1000

interface MultiSelectListProps<Key extends string | number> {
  data: readonly { key: Key; label: string }[]
  /** Holds the keys of what is ticked. */
  selectedItems?: Readonly<Partial<Record<Key, boolean>>>
  /** The owner puts the key into the selection or takes it out, and passes the new one back. */
  onItemPress: (key: Key) => void
  onClosePress?: () => void
  closeText?: string
  testId?: string
}

/**
 * Options of which any number can be ticked, open under their field inside a form:
 *
 *     <DropdownField label="Yards" dropdownText={names} onPress={toggle}>
 *       {isOpen && <MultiSelectList data={yards} selectedItems={chosen} onItemPress={tick} onClosePress={toggle} />}
 *     </DropdownField>
 */
export function MultiSelectList<Key extends string | number>(props: MultiSelectListProps<Key>) {
  const { data, selectedItems, onItemPress, onClosePress, closeText = i18n.translate('global.close') } = props
  const { height } = useWindowDimensions()
  return (
    <View style={[styles.box, { height: Math.min(height, TALLEST_SCREEN) * 0.35 }]} testID={props.testId ?? 'multiSelectList'}>
      <View style={styles.head}>
        <BrandButton text={closeText} kind="plain" small onSubmit={onClosePress} />
      </View>
      <PagedList
        rows={data}
        rowKey={({ key }) => String(key)}
        empty={<View />}
        renderRow={({ key, label }) => (
          <View style={styles.row}>
            <CheckBox label={label} isChecked={!!selectedItems?.[key]} onPress={() => onItemPress(key)} testId={`option_${key}`} />
          </View>
        )}
      />
    </View>
  )
}

const { colors, radii, spacing } = theme

const styles = StyleSheet.create({
  box: {
    overflow: 'hidden',
    backgroundColor: colors.surface,
    borderWidth: 1,
    borderTopWidth: 0,
    borderColor: colors.border,
    borderBottomLeftRadius: radii.control,
    borderBottomRightRadius: radii.control,
  },
  head: { minHeight: theme.target, alignItems: 'flex-end', borderBottomWidth: 1, borderBottomColor: colors.border },
  row: { paddingHorizontal: spacing.md },
})
