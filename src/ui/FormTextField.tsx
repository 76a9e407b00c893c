import { useFormField } from './formContext'
import { PasswordField } from './PasswordField'
import { TextInputField, type TextInputFieldProps } from './TextInputField'
import { typedText } from './typedText'
import type { FieldRules } from './validation/fieldFailure'

type PassedOn =
  | 'autoCompleteType'
  | 'editable'
  | 'hint'
  | 'keyboardType'
  | 'maxLength'
  | 'onSubmitEditing'
  | 'placeholder'
  | 'ref'
  | 'returnKeyType'
  | 'testId'
  | 'textContentType'

interface FormTextFieldProps extends FieldRules, Pick<TextInputFieldProps, PassedOn> {
  name: string
  type?: 'text' | 'number' | 'password'
  /** What the field holds at first. */
  value?: string
  labelName?: string
  /** Names the field in its error text, in place of its placeholder. */
  customErrorMessage?: string
  /** Blanks are part of the value. */
  docUploadForm?: boolean
  onChange?: (text: string) => void
}

/** A text field of the `Form` around it. */
export function FormTextField(props: FormTextFieldProps) {
  const { name, type, value, labelName, customErrorMessage, docUploadForm, onChange, validations, required, ...passedOn } = props
  const label = customErrorMessage ?? props.placeholder ?? labelName ?? ''
  const field = useFormField({ name, label, validations, required, type }, value)
  const shared: TextInputFieldProps = {
    // The last field's key on the keyboard does what the form's button does.
    ...(props.returnKeyType === 'go' && { onSubmitEditing: field.submit }),
    // A limit would cut what is pasted without a word; the rules tell what is too long.
    maxLength: Infinity,
    ...passedOn,
    label: labelName,
    'aria-label': labelName ?? props.placeholder,
    required,
    inputText: String(field.value),
    error: field.error && `${label} ${field.error}`.trim(),
    autoCapitalize: 'none',
    autoCorrect: false,
    onChange(typed) {
      const text = typedText(typed, type, docUploadForm)
      field.setValue(text)
      onChange?.(text)
    },
  }
  return type === 'password' ? <PasswordField {...shared} /> : <TextInputField {...shared} />
}
