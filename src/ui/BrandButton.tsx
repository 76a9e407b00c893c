import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import { Icon } from './Icon'
import type { IconName } from './iconPaths'
import { ScalableText } from './ScalableText'
import { Text } from './Text'
import { theme } from './theme'
import { Touchable, type PressState } from './Touchable'
import { getTestProperty } from './uiUtils'
import { useTimeToLook } from './useTimeToLook'
import { Wheel } from './Wheel'

const { colors, radii, spacing, tones } = theme

/**
 * `main`: one on a screen; `quiet`: others beside it; `plain`: the least; `accept`: agrees to a price; `delete`: cannot
 * be undone.
 */
export type ButtonKind = 'main' | 'quiet' | 'plain' | 'accept' | 'delete'

interface BrandButtonProps {
  text: string
  onSubmit?: () => void
  kind?: ButtonKind
  icon?: IconName
  disabled?: boolean
  /** Turns a wheel and takes no press while its action runs. */
  busy?: boolean
  /** Binds the member, answers for good or ends a step that has to be read: takes no press before there was time to look at it. */
  commits?: boolean
  /** For rows and cards, where a full-size button is too loud. */
  small?: boolean
  /** What lies behind is grey or tinted: a quiet button is white there. */
  onGround?: boolean
  numberOfLines?: number
  /** Shrinks a long label in place of cutting it. */
  isScalable?: boolean
  /** Spoken in place of the text, where "Bid" alone does not say on what. */
  label?: string
  customContainerStyles?: StyleProp<ViewStyle>
  testId?: string
}

const wordColors: Record<ButtonKind, string> = {
  main: colors.onPrimary,
  quiet: colors.text,
  plain: colors.link,
  accept: colors.inverse,
  delete: colors.inverse,
}

function ground(kind: ButtonKind, { small, onGround }: BrandButtonProps, { pressed, hovered }: PressState): ViewStyle {
  if (kind === 'main') {
    return { backgroundColor: pressed ? colors.primaryPressed : hovered ? colors.primaryHovered : colors.primary }
  }
  if (kind === 'accept' || (kind === 'delete' && !small)) {
    const tone = kind === 'accept' ? tones.success : tones.danger
    return { backgroundColor: small ? tone.soft : tone.solid, opacity: pressed ? 0.8 : hovered ? 0.92 : 1 }
  }
  if (kind === 'quiet') return { backgroundColor: pressed || hovered ? colors.border : onGround ? colors.surface : colors.sunken }
  return { backgroundColor: pressed || hovered ? colors.sunken : undefined }
}

function ink(kind: ButtonKind, small: boolean) {
  // In a row a full ground would outshine the lot.
  if (small && kind === 'accept') return tones.success.text
  return small && kind === 'delete' ? tones.danger.text : wordColors[kind]
}

export function BrandButton(props: BrandButtonProps) {
  const { text, onSubmit, kind = 'main', icon, disabled = false, busy = false, commits = false, small = false, testId } = props
  const wordColor = disabled ? colors.textDisabled : ink(kind, small)
  const variant = small ? 'label' : 'bodyStrong'
  const isOffered = commits && !disabled && !busy
  const { isSeen, onPress } = useTimeToLook(isOffered ? `${testId} ${text}` : undefined, onSubmit)
  return (
    <Touchable
      // The key that has pressed what stood here before can do it again, too.
      onPress={onPress}
      disabled={disabled || busy}
      aria-label={props.label}
      aria-busy={busy}
      hitSlop={small ? 2 : undefined}
      style={(state) => [
        styles.body,
        small && (kind === 'plain' ? styles.word : styles.small),
        ground(kind, props, state),
        disabled && (kind === 'plain' ? styles.disabledPlain : styles.disabled),
        props.customContainerStyles,
        !isSeen && styles.untouchable,
      ]}
      {...(testId && getTestProperty(testId))}
    >
      {icon && <Icon name={icon} size={small ? 16 : 20} color={busy ? 'transparent' : wordColor} />}
      {props.isScalable ? (
        <ScalableText variant={variant} widthForOneChar={5} numberOfLines={4} center style={[{ color: wordColor }, busy && styles.unseen]}>
          {text}
        </ScalableText>
      ) : (
        <Text variant={variant} numberOfLines={props.numberOfLines} center style={[styles.words, small && kind === 'plain' && styles.large, { color: wordColor }, busy && styles.unseen]}>
          {text}
        </Text>
      )}
      {busy && (
        <View style={styles.wheel} aria-hidden>
          <Wheel color={wordColor} />
        </View>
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
    borderRadius: radii.control,
  },
  small: { minHeight: 40, paddingHorizontal: 14, paddingVertical: 6, borderRadius: radii.picture },
  word: { minHeight: 44, paddingHorizontal: spacing.ms },
  disabled: { backgroundColor: colors.sunken },
  disabledPlain: { backgroundColor: 'transparent' },
  words: { flexShrink: 1 },
  large: { fontSize: 15 },
  // The button keeps its width, and a screen reader its name.
  unseen: { opacity: 0 },
  wheel: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  untouchable: { pointerEvents: 'none' },
})
