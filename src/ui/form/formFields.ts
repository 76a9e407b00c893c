import { isValidElement, type ReactElement, type ReactNode } from 'react'
import type { Phone } from '../phoneNumber'
import type { TextInputFieldProps } from '../TextInputField'
import type { TextRule } from '../validation/textFault'
import type { ValidationResponse } from '../validation/validationResponse'

/** A mistake in words, or the answer of a validator; nothing, or one that is valid, when all is well. */
type Verdict = ValidationResponse | string | false | undefined

interface AnyField<Answers, Name extends keyof Answers> {
  name: Name
  label: string
  /** What to enter, in a few words under the field. */
  hint?: string
  /** "(label) is required" is told of an empty field; a `check` that looks at empty answers itself needs no `required`. */
  required?: boolean
  /** Hears the other answers too; runs when the form is sent, and from then on with every change. */
  check?: (answer: Answers[Name], answers: Answers) => Verdict
  /** After the change: what follows from an answer, such as a new country that empties the state. */
  onChange?: (answer: Answers[Name]) => void
  readOnly?: boolean
  testId?: string
}

interface TextKind {
  /** `code`: holds no blanks, such as a member number. A password is kept as typed; `newPassword` is one being chosen. */
  kind?: 'text' | 'code' | 'email' | 'digits' | 'password' | 'newPassword'
  /** For what needs no function of its own; the label stands before what they find. */
  rules?: readonly TextRule[]
  /** Puts what was typed into its form while it is typed. */
  write?: (typed: string) => string
  /** What the kind does not say about keyboard and autofill. */
  input?: Pick<TextInputFieldProps, 'autoCapitalize' | 'autoCompleteType' | 'keyboardType' | 'leading' | 'maxLength' | 'placeholder' | 'textContentType'>
}

interface ChoiceKind<Key> {
  /** A list that opens, rings under each other, or a row of chips. */
  kind: 'list' | 'rings' | 'chips'
  options: readonly { key: Key; text: string }[]
  placeholder?: string
}

interface TickKind {
  kind: 'tick'
  /** Drawn in place of the label: the same words, with links among them. */
  words?: ReactNode
}

interface DateKind {
  kind: 'date'
  earliest?: Date
  latest?: Date
  /** Why a day after the latest one will not do. */
  tooLate?: string
  /** Beside another field there is no room for the way to the calendar. */
  isNarrow?: boolean
}

interface PhoneKind {
  kind: 'phone'
  /** Two letters; for a phone without a country. */
  defaultCountry?: string
}

/** What a field can be follows from the type of its answer. */
type KindFor<Answer> = [Answer] extends [string]
  ? TextKind | ChoiceKind<Answer>
  : [Answer] extends [boolean]
    ? TickKind
    : [Answer] extends [number | undefined]
      ? ChoiceKind<Answer>
      : [Answer] extends [Date | undefined]
        ? DateKind
        : [Answer] extends [Partial<Phone>]
          ? PhoneKind
          : never

/** One question of a form, as data. */
export type FormField<Answers> = { [Name in keyof Answers]-?: AnyField<Answers, Name> & KindFor<Answers[Name]> }[keyof Answers]

/** A field as it is drawn, whatever the answers of its form are. */
export type DrawnField = AnyField<Record<string, never>, string> &
  (TextKind | ChoiceKind<string | number> | TickKind | DateKind | PhoneKind)

/** Fields that belong together, as a card with a heading. */
interface FormSection<Answers> {
  title?: string
  rows: readonly FormRow<Answers>[]
}

/** A field, several side by side, a section, or anything else that stands between them; nothing where a field is not asked for. */
export type FormRow<Answers> = FormField<Answers> | readonly FormField<Answers>[] | FormSection<Answers> | ReactElement | false | undefined

/** All fields in the order in which they are read. */
export const fieldsOf = <Answers>(rows: readonly FormRow<Answers>[]): FormField<Answers>[] =>
  rows.flatMap((row) => {
    if (!row || isValidElement(row)) return []
    if (isBeside(row)) return row
    return isSection(row) ? fieldsOf(row.rows) : [row as FormField<Answers>]
  })

export const isBeside = <Answers>(row: FormRow<Answers>): row is readonly FormField<Answers>[] => Array.isArray(row)

export const isSection = <Answers>(row: FormRow<Answers>): row is FormSection<Answers> => !!row && 'rows' in row
