import { useState } from 'react'
import { i18n } from '../../i18n/i18n'
import { labelled } from '../../i18n/labelled'
import { Chip } from '../../ui/Chip'
import { sortLabel } from './sortOptions'
import { SortSheet, type SortChoice } from './SortSheet'

interface SortChipProps extends SortChoice {
  /** Told when somebody looks at the orders. */
  onOpen?: () => void
}

/** The order of the list below, with its direction; it opens all orders. */
export function SortChip({ onOpen, ...choice }: SortChipProps) {
  const [isOpen, setOpen] = useState(false)
  const { chosen } = choice
  const name = i18n.translate('global.sort')
  return (
    <>
      <Chip
        icon={chosen ? (chosen.sortReverse === '1' ? 'arrow-up' : 'arrow-down') : 'sort'}
        text={chosen ? i18n.translate(chosen.localizedString) : name}
        label={chosen && labelled(name, sortLabel(chosen))}
        onPress={() => {
          setOpen(true)
          onOpen?.()
        }}
        testId="sortChip"
      />
      {isOpen && <SortSheet {...choice} onClose={() => setOpen(false)} />}
    </>
  )
}
