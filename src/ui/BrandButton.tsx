import { ActivityIndicator, StyleSheet, type StyleProp, type ViewStyle } from 'react-native'
import { Icon } from './Icon'
import type { IconName } from './iconPaths'
import { ScalableText } from './ScalableText'
import { Text } from './Text'
import { theme } from './theme'
import { Touchable, type PressState } from './Touchable'
import { getTestProperty } from './uiUtils'

const { colors, radii, spacing, tones } = theme

/**
 * `filled`: the one main action of a screen; `outlined`: others beside it; `plain`: the least; `buy`: takes or pays a
 * vehicle at its price; `danger`: cannot be undone.
 */
export type ButtonKind = 'filled' | 'outlined' | 'plain' | 'buy' | 'danger'

interface BrandButtonProps {
  text: string
  onSubmit?: () => void
  kind?: ButtonKind
  icon?: IconName
  disabled?: boolean
  /** Turns a wheel and takes no press while its action runs. */
  busy?: boolean
  /** For rows and cards, where a full-size button is too loud. */
  small?: boolean
  numberOfLines?: number
  /** Shrinks a long label in place of cutting it. */
  isScalable?: boolean
  /** Spoken in place of the text, where "Bid" alone does not say on what. */
  label?: string
  customContainerStyles?: StyleProp<ViewStyle>
  testId?: string
}

const wordColors: Record<ButtonKind, string> = {
  filled: colors.onPrimary,
  outlined: colors.brandText,
  plain: colors.link,
  buy: colors.inverse,
  danger: colors.inverse,
}

function ground(kind: ButtonKind, { pressed, hovered }: PressState): ViewStyle {
  if (kind === 'filled') {
    return { backgroundColor: pressed ? colors.primaryPressed : hovered ? colors.primaryHovered : colors.primary }
  }
  if (kind === 'buy' || kind === 'danger') {
    const tone = kind === 'buy' ? tones.success : tones.danger
    return { backgroundColor: tone.solid, opacity: pressed ? 0.8 : hovered ? 0.92 : 1 }
  }
  const backgroundColor = pressed ? colors.surfacePressed : hovered ? colors.surfaceHovered : undefined
  return kind === 'outlined' ? { backgroundColor: backgroundColor ?? colors.surface, borderColor: colors.brandText } : { backgroundColor }
}

export function BrandButton(props: BrandButtonProps) {
  const { text, onSubmit, kind = 'filled', icon, disabled = false, busy = false, small = false, testId } = props
  const wordColor = disabled ? colors.textMuted : wordColors[kind]
  const variant = small ? 'label' : 'bodyStrong'
  return (
    <Touchable
      onPress={onSubmit}
      disabled={disabled || busy}
      aria-label={props.label}
      aria-busy={busy}
      style={(state) => [
        styles.body,
        small && styles.small,
        ground(kind, state),
        disabled && (kind === 'plain' ? styles.disabledPlain : styles.disabled),
        props.customContainerStyles,
      ]}
      {...(testId && getTestProperty(testId))}
    >
      {busy ? (
        <ActivityIndicator size="small" color={wordColor} aria-hidden />
      ) : (
        icon && <Icon name={icon} size={20} color={wordColor} />
      )}
      {props.isScalable ? (
        <ScalableText variant={variant} widthForOneChar={5} numberOfLines={4} center style={{ color: wordColor }}>
          {text}
        </ScalableText>
      ) : (
        <Text variant={variant} numberOfLines={props.numberOfLines} center style={[styles.words, { color: wordColor }]}>
          {text}
        </Text>
      )}
    </Touchable>
  )
}

const styles = StyleSheet.create({
  body: {
    minHeight: 48,
    minWidth: theme.target,
    paddingHorizontal: spacing.md + spacing.xs,
    paddingVertical: spacing.sm,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.sm,
    borderRadius: radii.md,
    borderWidth: 1,
    borderColor: 'transparent',
  },
  small: { minHeight: theme.target, paddingHorizontal: spacing.md, paddingVertical: spacing.xs },
  disabled: { backgroundColor: colors.sunken, borderColor: 'transparent' },
  disabledPlain: { backgroundColor: 'transparent' },
  words: { flexShrink: 1 },
})
