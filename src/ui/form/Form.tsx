import type { FieldValues } from 'react-hook-form'
import { useFormState } from 'react-hook-form'
import { StyleSheet, View } from 'react-native'
import { BrandButton } from '../BrandButton'
import { theme } from '../theme'
import { FormRows } from './FormRows'
import { useSubmit, type FormContents } from './useSubmit'

interface FormProps<Answers extends FieldValues> extends FormContents<Answers> {
  submitText: string
  /** The answers bind the member: the button takes no press before there was time to look at it. */
  commits?: boolean
  /** Of the main button; a field has its name, if it is given no other. */
  testId?: string
}

/**
 * Questions under each other with the button that sends the answers:
 *
 *     const form = useFormAnswers({ email: '', country: 'US', hasTerms: false })
 *     return (
 *       <Form
 *         form={form}
 *         fields={[
 *           { name: 'email', kind: 'email', label: 'E-mail', required: true, rules: ['isEmail'] },
 *           { name: 'country', kind: 'list', label: 'Country', options: [{ key: 'US', text: 'United States' }] },
 *           { name: 'hasTerms', kind: 'tick', label: 'I have read the terms', required: true },
 *         ]}
 *         submitText="Register"
 *         onSubmit={async (answers) => {
 *           if (await isKnown(answers.email)) form.setError('email', { message: 'There is an account with this address' })
 *         }}
 *       />
 *     )
 *
 * `form.watch('country')` hands an answer to whatever depends on it: fields that come and go, the states of a country.
 */
export function Form<Answers extends FieldValues>({ form, fields, onSubmit, submitText, commits, testId }: FormProps<Answers>) {
  const { isSubmitting } = useFormState({ control: form.control })
  const submit = useSubmit({ form, fields, onSubmit })
  return (
    <View style={styles.form}>
      <FormRows form={form} fields={fields} submit={submit} />
      <BrandButton commits={commits} text={submitText} busy={isSubmitting} onSubmit={submit} testId={testId} />
    </View>
  )
}

const styles = StyleSheet.create({
  form: { gap: theme.spacing.lg },
})
