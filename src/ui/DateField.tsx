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
  /** A day at local midnight. */
  date?: Date
  /** Undefined while what is typed is no day on offer. */
  onChange: (date: Date | undefined) => void
  earliest?: Date
  latest?: Date
  testId?: string
  ref?: Ref<TextInput>
}

const FIRST_DAY = new Date(1900, 0, 1)
const LAST_DAY = new Date(2099, 11, 31)

/** A date to type, or to choose from a calendar. */
export function DateField(props: DateFieldProps) {
  const { date, onChange, earliest = FIRST_DAY, latest = LAST_DAY, label, error, testId = 'date', ...frame } = props
  const picker = usePickerField()
  const [typed, setTyped] = useState<string>()
  const text = typed ?? writeDate(date)
  const isWrong = text.length === DATE_FORMAT.length && !date

  function type(input: string) {
    const masked = maskDate(input)
    const read = readDate(masked)
    setTyped(masked)
    onChange(read && read >= earliest && read <= latest ? read : undefined)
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
        trailing={<IconButton icon="calendar" size={20} label={label ?? DATE_FORMAT} onPress={picker.open} />}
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
            chosen={date}
            earliest={earliest}
            latest={latest}
            onChoose={(day) => {
              picker.close()
              setTyped(undefined)
              onChange(day)
            }}
          />
        </PickerPanel>
      )}
    </>
  )
}
