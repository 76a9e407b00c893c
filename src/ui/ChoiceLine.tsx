/*
 * Joins a line that shows the chosen option with a picker that is mounted only while open. The
 * choice stays with the owner: the line changes when the new key comes back as `chosen`.
 */
import { useState } from 'react'
import { LineItem } from './LineItem'
import { OptionPicker, type Option } from './OptionPicker'

interface ChoiceLineProps<Key extends string | number> {
  text: string
  options: readonly Option<Key>[]
  chosen?: Key
  onChoose: (key: Key) => void
  disabled?: boolean
  testId?: string
}

/** A line of a card with what is set; a press lets choose something else. */
export function ChoiceLine<Key extends string | number>({ text, options, chosen, onChoose, disabled, testId }: ChoiceLineProps<Key>) {
  // Only `onClose` sets it back to false; `onChoose` goes straight to the owner.
  const [isOpen, setOpen] = useState(false)
  return (
    <>
      <LineItem text={text} value={options.find(({ key }) => key === chosen)?.text} disabled={disabled} onPress={() => setOpen(true)} testId={testId} />
      {isOpen && (
        <OptionPicker title={text} options={options} chosen={chosen} onChoose={onChoose} onClose={() => setOpen(false)} />
      )}
    </>
  )
}
