/*
 * Lets the member choose the type and the date range of the payment records, as a screen of its
 * own or as a sheet. Both forms keep a draft copied from the given view, pass it through the same
 * choices, and hand it to onApply on confirmation. Leaving without that drops the draft, and a
 * view that changes outside while the filter is open is not taken over.
 */
import { useEffect, useState } from 'react'
import { ScrollView } from 'react-native'
import { i18n } from '../../i18n/i18n'
import type { ScreenProps } from '../../shell/screenProperties'
import { BrandButton } from '../../ui/BrandButton'
import { Card } from '../../ui/Card'
import { RadioButtonGroup } from '../../ui/RadioButtonGroup'
import { Sheet } from '../../ui/Sheet'
import { usePageColumn } from '../../ui/usePageColumn'
import { RANGE_OPTIONS, TYPE_OPTIONS, type PaymentsView } from './paymentsView'

declare module '../../shell/screenProperties' {
  // Merged into the shared interface, so that ScreenProps<'PAYMENTS_FILTER'> knows these two
  // properties.
  interface ScreenProperties {
    PAYMENTS_FILTER: { view: PaymentsView; onApply: (view: PaymentsView) => void }
  }
}

interface FilterChoicesProps {
  view: PaymentsView
  onChange: (view: PaymentsView) => void
}

/**
 * Holds no state: each press reports a whole new view. A type is stored as the fields of its
 * `change` rather than as a key, so the selected one is found again by asking each option whether
 * it matches the view.
 */
function FilterChoices({ view, onChange }: FilterChoicesProps) {
  const types = TYPE_OPTIONS[view.tab]
  return (
    <>
      <Card title={i18n.translate('global.type')}>
        <RadioButtonGroup
          aria-label={i18n.translate('global.type')}
          childArray={types.map(({ key, text }) => ({ key, label: i18n.translate(text) }))}
          selectedKey={types.find(({ isChosen }) => isChosen(view))?.key}
          onRadioButtonPress={(chosen) => onChange({ ...view, ...types.find(({ key }) => key === chosen)?.change })}
          testId="paymentsType"
        />
      </Card>
      <Card title={i18n.translate('payments.filter.date')}>
        <RadioButtonGroup
          aria-label={i18n.translate('payments.filter.date')}
          childArray={RANGE_OPTIONS.map(({ key, text }) => ({ key, label: i18n.translate(text) }))}
          selectedKey={view.range}
          onRadioButtonPress={(chosen) => onChange({ ...view, range: RANGE_OPTIONS.find(({ key }) => key === chosen)?.key })}
          testId="paymentsRange"
        />
        {view.range && <BrandButton kind="plain" small text={i18n.translate('global.clear')} onSubmit={() => onChange({ ...view, range: undefined })} />}
      </Card>
    </>
  )
}

/** Which kind of records the open tab lists, and of what time. Nothing changes before "Apply". */
export function PaymentsFilter({ navigator, view: firstView, onApply }: ScreenProps<'PAYMENTS_FILTER'>) {
  const [view, setView] = useState(firstView)

  // The handler closes over the draft, so it is registered anew whenever the view changes; without
  // `view` among the dependencies, "apply" would send the first draft. What addOnNavigatorEvent
  // returns serves as the cleanup.
  useEffect(() =>
    navigator.addOnNavigatorEvent((event) => {
      if (event.id !== 'apply') return navigator.leaveToLayout(event)
      onApply(view)
      navigator.dismissModal()
    }), [navigator, onApply, view])

  return (
    <ScrollView contentContainerStyle={usePageColumn()}>
      <FilterChoices view={view} onChange={setView} />
    </ScrollView>
  )
}

interface PaymentsFilterSheetProps extends Pick<ScreenProps<'PAYMENTS_FILTER'>, 'view' | 'onApply'> {
  onClose: () => void
}

/** The same on a tablet, over the lists that it changes. */
export function PaymentsFilterSheet({ view: firstView, onApply, onClose }: PaymentsFilterSheetProps) {
  const [view, setView] = useState(firstView)
  // Hands over the draft before the sheet is closed.
  function apply() {
    onApply(view)
    onClose()
  }
  return (
    <Sheet
      onGround
      title={i18n.translate('payments.filter.title')}
      onClose={onClose}
      foot={<BrandButton text={i18n.translate('global.apply')} onSubmit={apply} testId="apply" />}
      testId="paymentsFilter"
    >
      <FilterChoices view={view} onChange={setView} />
    </Sheet>
  )
}
