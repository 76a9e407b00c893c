import { useForm, type DefaultValues, type FieldValues } from 'react-hook-form'

/**
 * What a form holds while it is filled in, and the way to set an answer or tell a mistake that only the service knows.
 * Belongs to whoever calls it: a screen whose steps come and go calls it for each, and nothing typed is lost.
 */
export const useFormAnswers = <Answers extends FieldValues>(first: Answers) =>
  // The form itself shows the first mistake, in the order in which its fields stand.
  useForm<Answers>({ defaultValues: first as DefaultValues<Answers>, shouldFocusError: false })
