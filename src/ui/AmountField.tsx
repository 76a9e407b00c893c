import { useId, useRef, useState } from 'react'
import { Pressable, StyleSheet, View, type TextInput } from 'react-native'
import { i18n } from '../i18n/i18n'
import { FieldFrame, type FieldFrameProps } from './FieldFrame'
import { IconButton } from './IconButton'
import { sizeInSight } from './sizeInSight'
import { Text } from './Text'
import { TextInputField } from './TextInputField'
import { theme } from './theme'

interface AmountStep {
  /** For a screen reader. */
  label: string
  /** Left out where there is no further step. */
  onPress?: () => void
  testId?: string
}

const SIZES = {
  large: { letters: 28, field: 64, step: 52, gap: 12 },
  compact: { letters: 24, field: 56, step: 48, gap: 8 },
  low: { letters: 22, field: 52, step: 44, gap: 8 },
  /** Among other fields, and begins where they begin. */
  inForm: { letters: 24, field: 60, step: 44, gap: 8 },
}

export interface AmountFieldProps extends FieldFrameProps {
  /** As it was typed. */
  amount: string
  onChange: (amount: string) => void
  /** Stands before the figures: "$". */
  unit?: string
  less?: AmountStep
  more?: AmountStep
  /** Smaller figures and steps, for where it stands beside other things. */
  size?: keyof typeof SIZES
  /** The label is spoken alone: what stands beside the field says it to the eye. */
  hidesLabel?: boolean
  autoFocus?: boolean
  disabled?: boolean
  onSubmit?: () => void
  onBlur?: () => void
  testId?: string
}

/** Figures are of equal width, so that the field can be as wide as what it holds; by the size of the letters. */
const FIGURE_WIDTH = 0.68
/** Around the unit and the figures. */
const EDGES = 44

/** As amounts are written elsewhere. */
const grouped = (amount: string) => (/^\d+$/.test(amount) ? i18n.format(amount) : amount)

/** The one amount that a step asks for, in large figures between a step down and a step up. */
export function AmountField(props: AmountFieldProps) {
  const { label, required, hint, error, width, amount, onChange, unit, less, more, disabled, testId } = props
  const size = SIZES[props.size ?? 'large']
  const [room, setRoom] = useState(Infinity)
  const [isTyping, setTyping] = useState(false)
  const shown = grouped(amount)
  // While somebody types, the marks would move under his fingers. So the field never holds them; they are drawn over it.
  const isCovered = !isTyping && shown !== amount
  // No figure may be out of sight: a long amount is written smaller.
  const signs = Math.max(1, shown.length) + (unit?.length ?? 0)
  const letters = Math.min(size.letters, (room - EDGES) / signs / FIGURE_WIDTH)
  const fit = { width: Math.max(1, shown.length) * letters * FIGURE_WIDTH }
  const field = useRef<TextInput>(null)
  const noteId = useId()
  const step = (icon: 'minus' | 'plus', { label: spoken, onPress, testId: stepId }: AmountStep) => (
    <IconButton
      icon={icon}
      label={spoken}
      ground="soft"
      disabled={disabled || !onPress}
      onPress={onPress}
      style={{ width: size.step, height: size.step }}
      testId={stepId}
    />
  )
  return (
    <FieldFrame label={props.hidesLabel ? undefined : label} required={required} hint={hint} error={error} width={width} noteId={noteId}>
      <View style={[styles.row, { gap: size.gap }]}>
        {less && step('minus', less)}
        <Pressable
          accessible={false}
          tabIndex={-1}
          onPress={() => field.current?.focus()}
          onLayout={sizeInSight((size) => setRoom(size.width))}
          style={styles.box}
        >
          <TextInputField
            ref={field}
            aria-label={label}
            aria-describedby={error || hint ? noteId : undefined}
            isWrong={!!error}
            inputText={amount}
            onChange={onChange}
            leading={
              <View>
                {unit && (
                  <Text color="textMuted" style={[styles.unit, { fontSize: letters }]}>
                    {unit}
                  </Text>
                )}
                {isCovered && (
                  <View aria-hidden style={[styles.cover, fit]}>
                    <Text style={[styles.figures, { fontSize: letters }]}>{shown}</Text>
                  </View>
                )}
              </View>
            }
            height={size.field}
            maxLength={20}
            keyboardType="decimal-pad"
            autoFocus={props.autoFocus}
            editable={!disabled}
            onSubmitEditing={props.onSubmit}
            onFocus={() => setTyping(true)}
            onBlur={() => {
              setTyping(false)
              props.onBlur?.()
            }}
            customStyles={[
              styles.figures,
              { fontSize: letters },
              props.size === 'inForm' ? styles.fills : [styles.fits, fit],
              isCovered && styles.covered,
            ]}
            testId={testId}
          />
        </Pressable>
        {more && step('plus', more)}
      </View>
    </FieldFrame>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  box: { flex: 1 },
  // Closer to the figures than other signs to their field's text.
  unit: { lineHeight: 36, marginRight: -4, fontWeight: '500', letterSpacing: -0.5 },
  fills: { flexGrow: 1, flexBasis: 0 },
  fits: { flex: 0, flexBasis: 'auto', flexShrink: 1 },
  // Begins where the field's text does.
  cover: { position: 'absolute', top: 0, bottom: 0, left: '100%', marginLeft: theme.spacing.sm, justifyContent: 'center', pointerEvents: 'none' },
  // Android takes a black without opacity for no colour at all, and draws black.
  covered: { color: '#ffffff00' },
  figures: { fontWeight: '700', letterSpacing: -0.5, fontVariant: ['tabular-nums'] },
})
