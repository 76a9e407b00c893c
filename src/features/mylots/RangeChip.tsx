/*
 * Shows the chosen date range on a chip that opens a sheet with all ranges; the choice itself
 * belongs to the parent, and only whether the sheet is open is kept here.
 */
import { useState } from 'react'
import { i18n } from '../../i18n/i18n'
import type { DateRange } from '../../state/appState'
import { Chip } from '../../ui/Chip'
import { OptionSheet } from '../../ui/OptionSheet'
import { WON_LOST_FILTER_OPTIONS } from './wonLostFilterOptions'

interface RangeChipProps {
  chosen: DateRange
  onChoose: (range: DateRange) => void
}

/** The range of time that the list below covers; it opens all ranges. */
export function RangeChip({ chosen, onChoose }: RangeChipProps) {
  const [isOpen, setOpen] = useState(false)
  const options = WON_LOST_FILTER_OPTIONS.map(({ localizedString, value }) => ({ text: i18n.translate(localizedString), value }))
  // A chosen value that is not among the options gives undefined, and then no chip is drawn and
  // the sheet cannot be opened.
  const range = options.find(({ value }) => value === chosen)
  return (
    <>
      {range && <Chip icon="calendar" text={range.text} onPress={() => setOpen(true)} testId="rangeChip" />}
      {isOpen && <OptionSheet title={i18n.translate('global.timeRange')} options={options} chosen={chosen} onChoose={onChoose} onClose={() => setOpen(false)} />}
    </>
  )
}
