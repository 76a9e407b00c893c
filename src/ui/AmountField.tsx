import { useId, useRef } from 'react'
import { Pressable, StyleSheet, View, type TextInput } from 'react-native'
import { FieldFrame, type FieldFrameProps } from './FieldFrame'
import { IconButton } from './IconButton'
import { Text } from './Text'
import { TextInputField } from './TextInputField'

interface AmountStep {
  /** For a screen reader. */
  label: string
  /** Left out where there is no further step. */
  onPress?: () => void
  testId?: string
}

interface AmountFieldProps extends FieldFrameProps {
  /** As it was typed. */
  amount: string
  onChange: (amount: string) => void
  /** Stands before the figures: "$". */
  unit?: string
  less?: AmountStep
  more?: AmountStep
  /** Smaller figures and steps, for where it stands beside other things. */
  isCompact?: boolean
  /** The label is spoken alone: what stands beside the field says it to the eye. */
  hidesLabel?: boolean
  autoFocus?: boolean
  disabled?: boolean
  onSubmit?: () => void
  onBlur?: () => void
  testId?: string
}

/** Figures are of equal width, so that the field can be as wide as what it holds. */
const SIZES = {
  large: { letters: 28, figure: 19, field: 64, step: 52, gap: 12 },
  compact: { letters: 24, figure: 16.5, field: 56, step: 48, gap: 8 },
}

/** The one amount that a step asks for, in large figures between a step down and a step up. */
export function AmountField(props: AmountFieldProps) {
  const { label, required, hint, error, width, amount, onChange, unit, less, more, isCompact, disabled, testId } = props
  const size = SIZES[isCompact ? 'compact' : 'large']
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
        <Pressable accessible={false} tabIndex={-1} onPress={() => field.current?.focus()} style={styles.box}>
          <TextInputField
            ref={field}
            aria-label={label}
            aria-describedby={error || hint ? noteId : undefined}
            isWrong={!!error}
            inputText={amount}
            onChange={onChange}
            leading={
              unit && (
                <Text color="textMuted" style={[styles.unit, { fontSize: size.letters }]}>
                  {unit}
                </Text>
              )
            }
            height={size.field}
            maxLength={20}
            keyboardType="decimal-pad"
            autoFocus={props.autoFocus}
            editable={!disabled}
            onSubmitEditing={props.onSubmit}
            onBlur={props.onBlur}
            customStyles={[styles.figures, { fontSize: size.letters, width: Math.max(1, amount.length) * size.figure }]}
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
  unit: { lineHeight: 36, fontWeight: '500' },
  figures: { flex: 0, flexBasis: 'auto', flexShrink: 1, fontWeight: '700', letterSpacing: -0.5, fontVariant: ['tabular-nums'] },
})
