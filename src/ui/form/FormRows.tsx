/*
 * Draws the rows of a form in their order, be they fields, fields side by side, cards or other
 * elements, with the error of the whole form below them. The same rows, flattened by fieldsOf,
 * form the chain along which the enter key leads from text to text and at last to submit. A change
 * in a field comes back through checkAgain, which validates the fields that already had a mistake.
 */
import { Fragment, isValidElement, useContext, type ReactNode } from 'react'
import { useFormState, type Control, type FieldValues, type Path, type UseFormReturn } from 'react-hook-form'
import { StyleSheet, View } from 'react-native'
import { Card } from '../Card'
import { InlineError } from '../InlineError'
import { theme } from '../theme'
import { FieldView } from './FieldView'
import { FormScroll } from './FormScroll'
import { fieldsOf, isBeside, isSection, type DrawnField, type FormField, type FormRow } from './formFields'

interface FormRowsProps<Answers extends FieldValues> {
  form: UseFormReturn<Answers>
  fields: readonly FormRow<Answers>[]
  submit: () => void
}

const CHOSEN = ['tick', 'list', 'rings', 'chips']

const isTick = (row: object | false | undefined) => !!row && 'kind' in row && row.kind === 'tick'

/**
 * Dates and phones count as typed too, so the enter key of a text can lead to them.
 */
const isTyped = ({ kind }: { kind?: string }) => !kind || !CHOSEN.includes(kind)

/** The fields of a form, and below them what the service has against the whole. */
export function FormRows<Answers extends FieldValues>({ form, fields, submit }: FormRowsProps<Answers>) {
  const { errors } = useFormState({ control: form.control })
  const isOnPage = useContext(FormScroll) !== null
  const typed = fieldsOf(fields).filter(isTyped)

  function enterKey(field: FormField<Answers>) {
    // With an email and a password, the first leads to the second, and the second finds nothing at
    // index 2 and submits. A chosen field is not in the list and would get the first typed one,
    // but FieldView uses the key for texts alone.
    const next = typed[typed.indexOf(field) + 1]
    return next
      ? ({ returnKeyType: 'next', onSubmitEditing: () => form.setFocus(next.name as Path<Answers>) } as const)
      : ({ returnKeyType: 'go', onSubmitEditing: submit } as const)
  }

  /** An answer can put another one right, as that of two passwords which was changed last. */
  function checkAgain() {
    // Errors set from outside without this type are left out, because trigger would clear them
    // once the field's own rules pass.
    const wrong = Object.keys(errors).filter((name) => errors[name]?.type === 'validate')
    if (wrong.length) void form.trigger(wrong as Path<Answers>[])
  }

  const drawField = (field: FormField<Answers>) => (
    <FieldView
      key={field.name as string}
      control={form.control as unknown as Control}
      field={field as unknown as DrawnField}
      onChange={checkAgain}
      enterKey={enterKey(field)}
    />
  )

  function drawRow(row: FormRow<Answers>, index: number, rows: readonly FormRow<Answers>[]): ReactNode {
    // A row left out as false still counts in the index, so the keys of the rows after it stay the
    // same when it comes and goes.
    if (!row) return null
    if (isValidElement(row)) return <Fragment key={index}>{row}</Fragment>
    if (isBeside(row)) {
      return (
        <View key={index} style={styles.beside}>
          {row.map((field) => (
            <View key={field.name as string} style={styles.share}>
              {drawField(field)}
            </View>
          ))}
        </View>
      )
    }
    if (isSection(row)) {
      return (
        <Card key={index} title={row.title} style={styles.section}>
          {row.rows.map(drawRow)}
        </Card>
      )
    }
    const field = drawField(row as FormField<Answers>)
    // findLast skips rows that are left out: in tick, false, tick the second box still moves up to
    // the first.
    return isTick(row) && isTick(rows.slice(0, index).findLast(Boolean)) ? <View key={index} style={styles.nextTick}>{field}</View> : field
  }

  return (
    <View style={fields.some((row) => row && isSection(row)) ? styles.sections : isOnPage ? styles.section : styles.rows}>
      {fields.map(drawRow)}
      <InlineError errorMessage={errors.root?.message} />
    </View>
  )
}

const styles = StyleSheet.create({
  rows: { gap: 20 },
  sections: { gap: theme.spacing.ms },
  // A page asks for more than a sheet does.
  section: { gap: theme.spacing.md },
  // Boxes have enough room around them.
  nextTick: { marginTop: -theme.spacing.md },
  // Fields that would be too narrow for a date take a line each.
  share: { flexGrow: 1, flexShrink: 1, flexBasis: 124 },
  beside: { flexDirection: 'row', flexWrap: 'wrap', columnGap: theme.spacing.ms, rowGap: theme.spacing.md },
})
