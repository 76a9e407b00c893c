import { useId, useRef } from 'react'
import { Pressable, StyleSheet, View, type TextInput } from 'react-native'
import { FieldFrame, type FieldFrameProps } from './FieldFrame'
import { IconButton } from './IconButton'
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

interface AmountFieldProps extends FieldFrameProps {
  /** As it was typed. */
  amount: string
  onChange: (amount: string) => void
  /** Stands before the figures: "$". */
  unit?: string
  less?: AmountStep
  more?: AmountStep
  autoFocus?: boolean
  disabled?: boolean
  onSubmit?: () => void
  onBlur?: () => void
  testId?: string
}

/** Of equal width, so that the field can be as wide as what it holds. */
const FIGURE_WIDTH = 19

/** The one amount that a step asks for, in large figures between a step down and a step up. */
export function AmountField(props: AmountFieldProps) {
  const { label, required, hint, error, width, amount, onChange, unit, less, more, disabled, testId } = props
  const field = useRef<TextInput>(null)
  const noteId = useId()
  const step = (icon: 'minus' | 'plus', { label: spoken, onPress, testId: stepId }: AmountStep) => (
    <IconButton
      icon={icon}
      label={spoken}
      ground="soft"
      disabled={disabled || !onPress}
      onPress={onPress}
      style={styles.step}
      testId={stepId}
    />
  )
  return (
    <FieldFrame label={label} required={required} hint={hint} error={error} width={width} noteId={noteId}>
      <View style={styles.row}>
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
                <Text color="textMuted" style={styles.unit}>
                  {unit}
                </Text>
              )
            }
            height={64}
            maxLength={20}
            keyboardType="decimal-pad"
            autoFocus={props.autoFocus}
            editable={!disabled}
            onSubmitEditing={props.onSubmit}
            onBlur={props.onBlur}
            customStyles={[styles.figures, { width: Math.max(1, amount.length) * FIGURE_WIDTH }]}
            testId={testId}
          />
        </Pressable>
        {more && step('plus', more)}
      </View>
    </FieldFrame>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: theme.spacing.ms },
  box: { flex: 1 },
  unit: { fontSize: 28, lineHeight: 36, fontWeight: '500' },
  figures: { flex: 0, flexBasis: 'auto', flexShrink: 1, fontSize: 28, fontWeight: '700', letterSpacing: -0.5, fontVariant: ['tabular-nums'] },
  step: { width: 52, height: 52 },
})
