import { useMemo, useState, type ReactNode } from 'react'
import { Keyboard, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import { i18n } from '../i18n/i18n'
import { FormContext, type FormContents, type FormField } from './formContext'
import { SubmitButton } from './SubmitButton'
import { theme } from './theme'
import { fieldFailure, type FieldValue, type FormModel } from './validation/fieldFailure'

interface FormProps {
  children: ReactNode
  /** Called with the values once every field is in order. */
  onSubmit: (model: FormModel) => void
  /** Called with the first error in words when one is not. */
  showErrorMessage?: (text: string) => void
  /** The caller's last answer; one with an error lets the reader submit again. */
  response?: { hasError?: boolean }
  displayButton?: boolean
  buttonDisplayText?: string
  customContainerStyles?: StyleProp<ViewStyle>
  testId?: string
  /** "Yes": can be submitted again at once. */
  multipleAttempts?: 'Yes' | 'No'
  /** Replaces the text of every error. */
  SpecificError?: boolean
  SpecificErrorMessgage?: string
}

/** Keeps the values of the fields inside it, and checks them when they change and when they are submitted. */
export function Form(props: FormProps) {
  const { children, onSubmit, response, displayButton, buttonDisplayText = '', testId } = props
  const [model, setModel] = useState<FormModel>({})
  const [fields, setFields] = useState<readonly FormField[]>([])
  const [touched, setTouched] = useState<ReadonlySet<string>>(new Set())
  /** The answer there was at the last submit: the button rests until one with an error replaces it. */
  const [submitted, setSubmitted] = useState<{ response: FormProps['response'] }>()
  const isSubmitting = !!submitted && !(response?.hasError && response !== submitted.response)

  const failureOf = (field: FormField) => fieldFailure(field, model[field.name], model)

  const changes = useMemo(
    () => ({
      attachToForm(field: FormField, value: FieldValue) {
        setFields((all) =>
          all.some(({ name }) => name === field.name)
            ? all.map((known) => (known.name === field.name ? field : known))
            : [...all, field],
        )
        setModel((values) => (field.name in values ? values : { ...values, [field.name]: value }))
      },
      detachFromForm(name: string) {
        setFields((all) => all.filter((field) => field.name !== name))
        setModel(({ [name]: _gone, ...rest }) => rest)
      },
      setValue(name: string, value: FieldValue) {
        setModel((values) => ({ ...values, [name]: value }))
        setTouched((names) => (names.has(name) ? names : new Set(names).add(name)))
      },
    }),
    [],
  )

  const contents: FormContents = {
    ...changes,
    valueOf: (name) => model[name],
    errorOf(name) {
      const field = touched.has(name) && fields.find((each) => each.name === name)
      return field ? failureOf(field) : ''
    },
    submit,
  }

  function submit() {
    if (isSubmitting) return
    Keyboard.dismiss()
    setTouched(new Set(fields.map(({ name }) => name)))
    const faulty = fields.find(failureOf)
    if (faulty) {
      props.showErrorMessage?.(
        props.SpecificError
          ? (props.SpecificErrorMessgage ?? i18n.translate('forms.generalError'))
          : `${faulty.label}  ${failureOf(faulty)}`,
      )
      return
    }
    setSubmitted(props.multipleAttempts === 'Yes' ? undefined : { response })
    onSubmit(model)
  }

  return (
    <FormContext value={contents}>
      <View style={styles.form}>
        {children}
        {displayButton && (
          <SubmitButton
            displayText={buttonDisplayText}
            onSubmit={submit}
            loading={isSubmitting}
            spinner
            customContainerStyles={props.customContainerStyles}
            testId={testId}
          />
        )}
      </View>
    </FormContext>
  )
}

const styles = StyleSheet.create({
  form: { gap: theme.spacing.md, paddingVertical: theme.spacing.sm },
})
