import { useRef } from 'react'
import type { FieldValues, Path, UseFormReturn } from 'react-hook-form'
import { Keyboard } from 'react-native'
import { fieldsOf, type FormField, type FormRow } from './formFields'

export interface FormContents<Answers extends FieldValues> {
  form: UseFormReturn<Answers>
  fields: readonly FormRow<Answers>[]
  /** Called when every answer is in order; the main button turns its wheel until it is done. */
  onSubmit: (answers: Answers) => unknown
}

/** What the main button of a form does: it sends the answers, or shows the first mistake. */
export function useSubmit<Answers extends FieldValues>({ form, fields, onSubmit }: FormContents<Answers>) {
  const isSending = useRef(false)

  /** Keyboards that complete words leave a blank behind the last one. */
  function trimTexts(all: readonly FormField<Answers>[]) {
    for (const field of all) {
      const name = field.name as Path<Answers>
      const answer: unknown = form.getValues(name)
      const isText = !('kind' in field) || field.kind === 'text'
      if (isText && typeof answer === 'string' && answer !== answer.trim()) form.setValue(name, answer.trim() as never)
    }
  }

  return async function submit() {
    if (isSending.current) return
    isSending.current = true
    const all = fieldsOf(fields)
    trimTexts(all)
    try {
      await form.handleSubmit(
        (answers) => {
          Keyboard.dismiss()
          return onSubmit(answers) as Promise<void>
        },
        (mistakes) => {
          // What is no field of the list stands below it.
          const first = all.find(({ name }) => mistakes[name])?.name ?? Object.keys(mistakes)[0]
          if (first) form.setFocus(first as Path<Answers>)
        },
      )()
    } finally {
      isSending.current = false
    }
  }
}
