import { useState, type Ref } from 'react'
import type { TextInput } from 'react-native'
import { dateTimeUtils } from '../i18n/dateTimeUtils'
import { i18n } from '../i18n/i18n'
import { Calendar, CALENDAR_HEIGHT } from './Calendar'
import { maskDate, readDate, writeDate } from './calendarDate'
import { fieldBox, type FieldFrameProps } from './FieldFrame'
import { IconButton } from './IconButton'
import { PickerPanel } from './PickerPanel'
import { TextInputField } from './TextInputField'
import { theme } from './theme'
import { usePickerField } from './usePickerField'

interface DateFieldProps extends FieldFrameProps {
  /** A day at local midnight, perhaps outside the limits; an invalid date while what is typed is no day, and none for an empty field. */
  date?: Date
  onChange: (date: Date | undefined) => void
  /** Limits of the calendar. What is typed outside them is for the form to refuse, which knows why. */
  earliest?: Date
  latest?: Date
  /** To type alone. */
  isNarrow?: boolean
  testId?: string
  ref?: Ref<TextInput>
}

/** "DD.MM.YYYY" with the letters that the reader's language has for day, month and year. */
function formatInWords(format: string): string {
  const [day, month, year] = i18n.translate('forms.dateLetters')
  return format.replace(/[DMY]/g, (letter) => ({ D: day, M: month, Y: year })[letter]!)
}

const FIRST_DAY = new Date(1900, 0, 1)
const LAST_DAY = new Date(2099, 11, 31)

const isWithin = (day: Date, first: Date, last: Date) => day >= first && day <= last

/** A date to type, or to choose from a calendar. */
export function DateField(props: DateFieldProps) {
  const { date, onChange, earliest = FIRST_DAY, latest = LAST_DAY, label, error, isNarrow, testId = 'date', ...frame } = props
  const picker = usePickerField()
  const [typed, setTyped] = useState('')
  const format = dateTimeUtils.dayFormat()
  const hint = formatInWords(format)
  const isUnfinished = !!date && isNaN(date.getTime())
  const text = isUnfinished ? typed : writeDate(date, format)
  const isWrong = isUnfinished && text.length === format.length

  function type(input: string) {
    const masked = maskDate(input, format)
    const read = readDate(masked, format)
    setTyped(masked)
    if (!masked) onChange(undefined)
    else onChange(read && isWithin(read, FIRST_DAY, LAST_DAY) ? read : new Date(NaN))
  }

  return (
    <>
      <TextInputField
        {...frame}
        label={label}
        error={error || (isWrong ? i18n.translate('forms.isNoDate') : undefined)}
        placeholder={hint}
        inputText={text}
        onChange={type}
        keyboardType="number-pad"
        testId={testId}
        boxRef={picker.ref}
        trailing={
          !isNarrow && (
            <IconButton icon="calendar" color={theme.colors.textMuted} label={label ?? hint} onPress={picker.open} style={fieldBox.endButton} />
          )
        }
      />
      {picker.field && (
        <PickerPanel
          title={label ?? hint}
          height={CALENDAR_HEIGHT}
          isWhole
          onClose={picker.close}
          field={picker.field}
          testId="calendar"
        >
          <Calendar
            chosen={date && isWithin(date, earliest, latest) ? date : undefined}
            earliest={earliest}
            latest={latest}
            onChoose={(day) => {
              picker.close()
              onChange(day)
            }}
          />
        </PickerPanel>
      )}
    </>
  )
}
