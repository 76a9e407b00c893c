/*
 * Binds one question, given as data, to react-hook-form and draws the control that its kind calls
 * for. The stored answer goes into the control, and what the control reports comes back through
 * change, which stores it and then tells the field's own listener and the form around it. Mistakes
 * come from fieldFault and reach the control as the error among the shared props. When the form
 * moves the focus here, the field is also scrolled into sight.
 */
import { useContext, useImperativeHandle, useRef } from 'react'
import { StyleSheet, View, type TextInput } from 'react-native'
import { useController, type Control } from 'react-hook-form'
import { CheckBox } from '../CheckBox'
import { Chip } from '../Chip'
import { DateField } from '../DateField'
import { DropdownField } from '../DropdownField'
import { FieldFrame } from '../FieldFrame'
import { PasswordField } from '../PasswordField'
import { PhoneNumberField } from '../PhoneNumberField'
import { RadioButtonGroup } from '../RadioButtonGroup'
import { TextInputField, type TextInputFieldProps } from '../TextInputField'
import { theme } from '../theme'
import { typedText } from './typedText'
import { bringIntoSight } from './bringIntoSight'
import { fieldFault, limitFault } from './fieldFault'
import type { DrawnField } from './formFields'
import { FormScroll } from './FormScroll'

/**
 * The two password kinds have no entry: the lookup gives undefined, which spreads into nothing.
 */
const KEYBOARDS: Record<string, Partial<TextInputFieldProps> | undefined> = {
  text: {},
  code: { autoCapitalize: 'none', autoCorrect: false },
  email: {
    autoCapitalize: 'none',
    autoCorrect: false,
    keyboardType: 'email-address',
    autoCompleteType: 'email',
    textContentType: 'emailAddress',
  },
  digits: { keyboardType: 'number-pad' },
}

interface FieldViewProps {
  control: Control
  field: DrawnField
  onChange: () => void
  /** The key of the keyboard that ends a text: to the next one, or, in the last, to what the main button does. */
  enterKey: Pick<TextInputFieldProps, 'returnKeyType' | 'onSubmitEditing'>
}

/** One field, drawn with the kit's control of its kind. */
export function FieldView({ control, field, onChange, enterKey }: FieldViewProps) {
  // A text from fieldFault becomes the message of an error of type 'validate', the type that
  // FormRows looks for when it checks again; undefined means that the answer is valid.
  const { field: bound, fieldState } = useController({
    control,
    name: field.name,
    rules: { validate: (answer, answers) => fieldFault(field, answer, answers as never) },
  })
  const page = useContext(FormScroll)
  const place = useRef<View>(null)
  const entry = useRef<TextInput & View>(null)
  // The form gets this handle in place of the control itself, so that setFocus, which the enter
  // key of the field before uses, scrolls as well as focuses.
  useImperativeHandle(bound.ref, () => ({
    focus() {
      entry.current?.focus()
      bringIntoSight(place.current, page)
    },
  }))

  // The answer is stored first, so that the field's listener and the form's renewed check already
  // find the new value among the answers.
  function change(answer: unknown) {
    bound.onChange(answer)
    field.onChange?.(answer as never)
    onChange()
  }

  const shared = {
    ref: entry,
    label: field.label,
    hint: field.hint,
    required: field.required,
    error: fieldState.error?.message,
    testId: field.testId ?? field.name,
  }
  return (
    <View ref={place}>
      {drawControl()}
    </View>
  )

  function drawControl() {
    switch (field.kind) {
      // Without words the box draws the label itself. With them, the label is still passed on as
      // the name that a screen reader tells.
      case 'tick': {
        const box = { ref: entry, isChecked: bound.value, disabled: field.readOnly, onPress: change, testId: shared.testId }
        return (
          <FieldFrame error={shared.error} hint={field.hint}>
            {field.words ? (
              <View style={styles.tick}>
                <CheckBox {...box} aria-label={field.label} />
                <View style={styles.words}>{field.words}</View>
              </View>
            ) : (
              <CheckBox {...box} label={field.label} />
            )}
          </FieldFrame>
        )
      }
      case 'list':
        return (
          <DropdownField
            {...shared}
            defaultText={field.placeholder}
            options={field.options}
            chosen={bound.value}
            onChoose={change}
            disabled={field.readOnly}
          />
        )
      // Just the first chip takes the ref, so focusing the field leads to the first choice.
      case 'chips':
        return (
          <FieldFrame {...shared}>
            <View role="group" aria-label={field.label} style={styles.chips}>
              {field.options.map(({ key, text }, index) => (
                <Chip key={key} ref={index ? undefined : entry} text={text} chosen={key === bound.value} onPress={() => change(key)} />
              ))}
            </View>
          </FieldFrame>
        )
      case 'rings':
        return (
          <FieldFrame {...shared}>
            <RadioButtonGroup
              firstRef={entry}
              aria-label={field.label}
              childArray={field.options.map(({ key, text }) => ({ key: key as string, label: text }))}
              selectedKey={bound.value}
              disableAll={field.readOnly}
              onRadioButtonPress={change}
              testId={shared.testId}
            />
          </FieldFrame>
        )
      // A day outside the limits is reported as soon as it is chosen, without waiting for the
      // form's validation: with 10 May as the latest, 12 May shows its fault at once. An error
      // from the form goes before it.
      case 'date':
        return (
          <DateField
            {...shared}
            error={shared.error || limitFault(field, bound.value)}
            date={bound.value}
            onChange={change}
            earliest={field.earliest}
            latest={field.latest}
            isNarrow={field.isNarrow}
          />
        )
      case 'phone':
        return <PhoneNumberField {...shared} phone={bound.value} defaultCountry={field.defaultCountry} onChange={change} />
    }
    // The cases above all return, so what arrives here is a kind of text; a field without a kind
    // counts as 'text'.
    const { kind = 'text', write, input } = field
    // Later entries win. The field's input can overrule the keyboard of its kind and the endless
    // maxLength, but editable, inputText and onChange stand last, since the binding to the form
    // depends on them.
    const text = {
      ...shared,
      ...enterKey,
      // A limit would cut what is pasted without a word; the rules tell what is too long.
      maxLength: Infinity,
      ...KEYBOARDS[kind],
      ...input,
      editable: !field.readOnly,
      inputText: bound.value,
      // What write returns is stored, shown, and handed in again with the next key. It therefore
      // has to accept its own result, as maskDate does: 123 becomes 12/3, and 12/3 stays 12/3.
      onChange(typed: string) {
        const kept = typedText(typed, kind)
        change(write ? write(kept) : kept)
      },
    }
    return kind === 'password' || kind === 'newPassword' ? (
      <PasswordField {...text} isNew={kind === 'newPassword'} />
    ) : (
      <TextInputField {...text} />
    )
  }
}

const styles = StyleSheet.create({
  // The box has room around it for a finger.
  tick: { flexDirection: 'row', alignItems: 'flex-start', marginTop: -6 },
  words: { flex: 1, marginLeft: -8, paddingTop: 10 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: theme.spacing.sm },
})
