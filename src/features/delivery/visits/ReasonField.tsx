import { useState } from 'react'
import { countText } from '../../../i18n/countText'
import { i18n } from '../../../i18n/i18n'
import type { VisitReason } from '../../../services/ycsService'
import { DropdownField } from '../../../ui/DropdownField'
import { MultiSelectList } from '../../../ui/MultiSelectList'

interface ReasonFieldProps {
  label?: string
  reasons: readonly VisitReason[]
  chosen: readonly string[]
  onToggle: (code: string) => void
  error?: string
  testId: string
}

/** Why somebody comes, by any number of reasons. */
export function ReasonField({ label, reasons, chosen, onToggle, error, testId }: ReasonFieldProps) {
  const [isOpen, setOpen] = useState(false)
  const toggle = () => setOpen(!isOpen)
  return (
    <DropdownField
      label={label}
      required
      defaultText={i18n.translate('virtualQ.reasonsPlaceholder')}
      dropdownText={chosen.length ? countText('virtualQ.reason(s)', chosen.length) : undefined}
      onPress={toggle}
      error={error}
      testId={testId}
    >
      {isOpen && (
        <MultiSelectList
          data={reasons.map(({ code, desc }) => ({ key: code, label: desc }))}
          selectedItems={Object.fromEntries(chosen.map((code) => [code, true]))}
          onItemPress={onToggle}
          onClosePress={toggle}
        />
      )}
    </DropdownField>
  )
}
