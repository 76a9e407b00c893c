/*
 * Draws three cards from the theme: colours with their tones, type styles, and icons. Tones, type
 * variants and icons are listed from the keys of their own tables, so an entry added there appears
 * here without an edit, while plain colours come from a list kept by hand. The component holds no
 * state and takes its values from module constants.
 */
import { StyleSheet, View } from 'react-native'
import { Card } from '../../src/ui/Card'
import { Icon } from '../../src/ui/Icon'
import { iconPaths, type IconName } from '../../src/ui/iconPaths'
import { Text } from '../../src/ui/Text'
import { theme, type ColorName, type Tone, type TypeName } from '../../src/ui/theme'

const { colors, radii, spacing, tones } = theme

/**
 * A selection, not the whole palette: a new theme colour is drawn once its name is added here, and
 * the type rejects a name the theme lacks.
 */
const swatches: ColorName[] = ['brand', 'primary', 'chosenSoft', 'link', 'text', 'textMuted', 'borderStrong', 'background']

/**
 * Object.keys returns plain strings, so the keys are cast back to their union types before they
 * index a table. The display variant is shown with a sum of money, the other variants with words.
 */
export function FoundationSamples() {
  return (
    <>
      <Card title="Colour">
        <View style={styles.wrap}>
          {swatches.map((name) => (
            <View key={name} style={styles.swatch}>
              <View style={[styles.color, { backgroundColor: colors[name] }]} />
              <Text variant="caption" color="textMuted" numberOfLines={1}>
                {name}
              </Text>
            </View>
          ))}
        </View>
        <View style={styles.wrap}>
          {(Object.keys(tones) as Tone[]).map((tone) => (
            <View key={tone} style={[styles.tone, { backgroundColor: tones[tone].soft, borderColor: tones[tone].border }]}>
              <Text variant="captionStrong" tone={tone}>
                {tone}
              </Text>
            </View>
          ))}
        </View>
      </Card>
      <Card title="Type">
        {(Object.keys(theme.type) as TypeName[]).map((variant) => (
          <View key={variant} style={styles.specimen}>
            <Text variant={variant} numberOfLines={1} style={styles.words}>
              {variant === 'display' ? '$12,450' : 'Sold on approval'}
            </Text>
            <Text variant="caption" color="textMuted">
              {variant} {theme.type[variant].fontSize}
            </Text>
          </View>
        ))}
      </Card>
      <Card title="Icons">
        <View style={styles.icons}>
          {(Object.keys(iconPaths) as IconName[]).map((name) => (
            <Icon key={name} name={name} size={22} color={colors.textMuted} label={name} />
          ))}
        </View>
      </Card>
    </>
  )
}

/**
 * The shrinking of words lets a long sample be cut to its one line and leaves room for the caption
 * beside it.
 */
const styles = StyleSheet.create({
  wrap: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  swatch: { width: 68, gap: 4 },
  color: { height: 40, borderRadius: radii.control, borderWidth: 1, borderColor: colors.border },
  tone: { paddingHorizontal: 10, paddingVertical: 6, borderWidth: 1, borderRadius: radii.small },
  specimen: { flexDirection: 'row', alignItems: 'baseline', justifyContent: 'space-between', gap: spacing.sm },
  words: { flexShrink: 1 },
  icons: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
})
