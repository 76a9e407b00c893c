import { useState, type Ref } from 'react'
import type { TextInput } from 'react-native'
import { i18n } from '../i18n/i18n'
import { Calendar, CALENDAR_HEIGHT } from './Calendar'
import { DATE_FORMAT, maskDate, readDate, writeDate } from './calendarDate'
import type { FieldFrameProps } from './FieldFrame'
import { IconButton } from './IconButton'
import { PickerPanel } from './PickerPanel'
import { TextInputField } from './TextInputField'
import { usePickerField } from './usePickerField'

interface DateFieldProps extends FieldFrameProps {
  /** A day at local midnight; an invalid date while what is typed is no day on offer, and none for an empty field. */
  date?: Date
  onChange: (date: Date | undefined) => void
  earliest?: Date
  latest?: Date
  /** To type alone. */
  isNarrow?: boolean
  testId?: string
  ref?: Ref<TextInput>
}

const FIRST_DAY = new Date(1900, 0, 1)
const LAST_DAY = new Date(2099, 11, 31)

/** A date to type, or to choose from a calendar. */
export function DateField(props: DateFieldProps) {
  const { date, onChange, earliest = FIRST_DAY, latest = LAST_DAY, label, error, isNarrow, testId = 'date', ...frame } = props
  const picker = usePickerField()
  const [typed, setTyped] = useState('')
  const isUnfinished = !!date && isNaN(date.getTime())
  const text = isUnfinished ? typed : writeDate(date)
  const isWrong = isUnfinished && text.length === DATE_FORMAT.length

  function type(input: string) {
    const masked = maskDate(input)
    const read = readDate(masked)
    setTyped(masked)
    if (!masked) onChange(undefined)
    else onChange(read && read >= earliest && read <= latest ? read : new Date(NaN))
  }

  return (
    <>
      <TextInputField
        {...frame}
        label={label}
        error={error || (isWrong ? i18n.translate('forms.isNoDate') : undefined)}
        placeholder={DATE_FORMAT}
        inputText={text}
        onChange={type}
        keyboardType="number-pad"
        testId={testId}
        boxRef={picker.ref}
        trailing={!isNarrow && <IconButton icon="calendar" size={20} label={label ?? DATE_FORMAT} onPress={picker.open} />}
      />
      {picker.field && (
        <PickerPanel
          title={label ?? DATE_FORMAT}
          height={CALENDAR_HEIGHT}
          onClose={picker.close}
          field={picker.field}
          testId="calendar"
        >
          <Calendar
            chosen={isUnfinished ? undefined : date}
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
