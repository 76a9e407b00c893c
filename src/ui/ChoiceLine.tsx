import { useState } from 'react'
import { LineItem } from './LineItem'
import { OptionPicker } from './OptionPicker'

interface ChoiceLineProps {
  text: string
  value: string
  options: readonly string[]
  onChoose: (text: string) => void
  disabled?: boolean
  testId?: string
}

/** A line of a card with what is set; a press lets choose something else. */
export function ChoiceLine({ text, value, options, onChoose, disabled, testId }: ChoiceLineProps) {
  const [isOpen, setOpen] = useState(false)
  return (
    <>
      <LineItem text={text} value={value} disabled={disabled} onPress={() => setOpen(true)} testId={testId} />
      {isOpen && (
        <OptionPicker title={text} pickerData={options} selectedValue={value} onPickerDone={onChoose} onClose={() => setOpen(false)} />
      )}
    </>
  )
}
