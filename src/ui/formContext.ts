import { createContext, useContext, useEffect } from 'react'
import type { FieldRules, FieldValue } from './validation/fieldFailure'

export interface FormField extends FieldRules {
  name: string
  /** Stands before the field's error text. */
  label: string
}

export interface FormContents {
  attachToForm: (field: FormField, value: FieldValue) => void
  detachFromForm: (name: string) => void
  setValue: (name: string, value: FieldValue) => void
  valueOf: (name: string) => FieldValue
  /** What is wrong with a field, once it may be shown. */
  errorOf: (name: string) => string
  submit: () => void
}

export const FormContext = createContext<FormContents | null>(null)

/** Makes a control a field of the form around it. */
export function useFormField(field: FormField, firstValue: FieldValue = '') {
  const form = useContext(FormContext)
  if (!form) throw new Error(`The field ${field.name} stands outside a form`)
  const { name, label, validations, required, type } = field
  const { attachToForm, detachFromForm } = form
  useEffect(() => {
    attachToForm({ name, label, validations, required, type }, firstValue)
  }, [attachToForm, name, label, validations, required, type, firstValue])
  useEffect(() => () => detachFromForm(name), [detachFromForm, name])
  return {
    value: form.valueOf(name) ?? firstValue,
    error: form.errorOf(name),
    setValue: (value: FieldValue) => form.setValue(name, value),
    submit: form.submit,
  }
}
