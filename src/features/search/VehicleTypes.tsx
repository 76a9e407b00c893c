/*
 * Draws the vehicle types as a row of picture cards that scrolls sideways and acts as one radio
 * group. The choice is the owner's: a press reports the type through onChoose, and the mark moves
 * when the owner passes it back as chosen. The visible label is hidden from screen readers because
 * the group carries the same words itself.
 */
import { ScrollView, StyleSheet, View } from 'react-native'
import { breakable } from '../../i18n/breakable'
import { i18n } from '../../i18n/i18n'
import { ordinaryLetters } from '../../i18n/ordinaryLetters'
import type { FinderOption } from '../../services/finderDataConverter'
import { Icon } from '../../ui/Icon'
import { Scene } from '../../ui/scenes/Scene'
import { Text } from '../../ui/Text'
import { theme } from '../../ui/theme'
import { Touchable } from '../../ui/Touchable'
import { getTestProperty } from '../../ui/uiUtils'

/** By the code of the type; the second one for automobiles is a category's. */
const PICTURES: Readonly<Record<string, number | undefined>> = {
  V: require('../../ui/scenes/type-automobiles.webp'),
  A: require('../../ui/scenes/type-automobiles.webp'),
  C: require('../../ui/scenes/type-motorcycles.webp'),
  M: require('../../ui/scenes/type-trucks.webp'),
  B: require('../../ui/scenes/type-boats.webp'),
}

interface VehicleTypesProps {
  types: readonly FinderOption[]
  /**
   * Has to be the very object from types, since the cards compare by identity; an equal copy would
   * leave them all unmarked. With undefined nothing is marked.
   */
  chosen: FinderOption | undefined
  onChoose: (type: FinderOption) => void
}

/** What kind of vehicle is looked for, by its picture; the line runs past the edge of the screen. */
export const VehicleTypes = ({ types, chosen, onChoose }: VehicleTypesProps) => (
  <View>
    <Text variant="label" style={styles.label} aria-hidden>
      {i18n.translate('finder.form.vehicle')}
    </Text>
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      role="radiogroup"
      aria-label={i18n.translate('finder.form.vehicle')}
      style={styles.line}
      contentContainerStyle={styles.types}
    >
      {types.map((type) => {
        const isChosen = type === chosen
        // A code without an entry in PICTURES gives undefined, and the card shows a car icon in a
        // box of the same size instead.
        const picture = PICTURES[type.code]
        // The key joins both codes, so two types may share a code as long as their typeCode
        // differs. In the style list later entries win: a chosen card keeps its background under
        // the pointer, and a pressed one shows the press even when chosen.
        return (
          <Touchable
            key={`${type.typeCode} ${type.code}`}
            role="radio"
            aria-checked={isChosen}
            onPress={() => onChoose(type)}
            style={({ pressed, hovered }) => [styles.type, hovered && styles.hovered, isChosen && styles.chosen, pressed && styles.pressed]}
            {...getTestProperty(`vehicleType_${type.code}`)}
          >
            {picture ? (
              <Scene file={picture} style={styles.picture} />
            ) : (
              <View style={[styles.picture, styles.noPicture]}>
                <Icon name="car" size={36} color={colors.borderStrong} />
              </View>
            )}
            <Text variant={isChosen ? 'noteStrong' : 'note'} color={isChosen ? 'chosen' : 'text'} center style={[styles.name, !isChosen && styles.other]}>
              {breakable(ordinaryLetters.phrase(type.description))}
            </Text>
          </Touchable>
        )
      })}
    </ScrollView>
  </View>
)

/**
 * Stands below the component that uses it, which works because the component reads it when it
 * renders, after the module has run.
 */
const { colors, spacing } = theme

/**
 * The negative margin of the line and the equal padding inside it cancel out: the first card
 * starts in line with the label, yet cards scroll to the edge of an owner padded by spacing.md. A
 * card is 108 wide for a picture of 96, two paddings of 5 and two borders of 1. The chosen mark
 * thickens the border with an inset shadow, so the card does not change its size.
 */
const styles = StyleSheet.create({
  label: { marginBottom: 6 },
  line: { flexGrow: 0, marginHorizontal: -spacing.md },
  // Their height is that of what comes.
  types: { minHeight: 116, gap: spacing.ms, paddingHorizontal: spacing.md, paddingBottom: spacing.xs },
  type: {
    width: 108, alignItems: 'center', gap: 4, paddingVertical: 10, paddingHorizontal: 5, borderRadius: theme.radii.card, backgroundColor: colors.surface,
    borderWidth: 1, borderColor: colors.border,
  },
  hovered: { backgroundColor: colors.surfaceHovered },
  pressed: { backgroundColor: colors.sunken },
  chosen: { borderColor: colors.chosen, boxShadow: `inset 0 0 0 1px ${colors.chosen}`, backgroundColor: colors.chosenSoft },
  picture: { width: 96, height: 60 },
  noPicture: { alignItems: 'center', justifyContent: 'center' },
  name: { lineHeight: 17 },
  other: { fontWeight: '500' },
})
