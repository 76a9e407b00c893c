import { useEffect, useState } from 'react'
import { ScrollView } from 'react-native'
import { i18n } from '../../i18n/i18n'
import type { ScreenProps } from '../../shell/screenProperties'
import { BrandButton } from '../../ui/BrandButton'
import { Card } from '../../ui/Card'
import { RadioButtonGroup } from '../../ui/RadioButtonGroup'
import { usePageColumn } from '../../ui/usePageColumn'
import { RANGE_OPTIONS, TYPE_OPTIONS, type PaymentsView } from './paymentsView'

declare module '../../shell/screenProperties' {
  interface ScreenProperties {
    PAYMENTS_FILTER: { view: PaymentsView; onApply: (view: PaymentsView) => void }
  }
}

/** Which kind of records the open tab lists, and of what time. Nothing changes before "Apply". */
export function PaymentsFilter({ navigator, view: firstView, onApply }: ScreenProps<'PAYMENTS_FILTER'>) {
  const [view, setView] = useState(firstView)
  const types = TYPE_OPTIONS[view.tab]

  useEffect(() =>
    navigator.addOnNavigatorEvent((event) => {
      if (event.id !== 'apply') return navigator.leaveToLayout(event)
      onApply(view)
      navigator.dismissModal()
    }), [navigator, onApply, view])

  return (
    <ScrollView contentContainerStyle={usePageColumn()}>
      <Card title={i18n.translate('global.type')}>
        <RadioButtonGroup
          aria-label={i18n.translate('global.type')}
          childArray={types.map(({ key, text }) => ({ key, label: i18n.translate(text) }))}
          selectedKey={types.find(({ isChosen }) => isChosen(view))?.key}
          onRadioButtonPress={(chosen) => setView({ ...view, ...types.find(({ key }) => key === chosen)?.change })}
          testId="paymentsType"
        />
      </Card>
      <Card title={i18n.translate('payments.filter.date')}>
        <RadioButtonGroup
          aria-label={i18n.translate('payments.filter.date')}
          childArray={RANGE_OPTIONS.map(({ key, text }) => ({ key, label: i18n.translate(text) }))}
          selectedKey={view.range}
          onRadioButtonPress={(chosen) => setView({ ...view, range: RANGE_OPTIONS.find(({ key }) => key === chosen)?.key })}
          testId="paymentsRange"
        />
        {view.range && <BrandButton kind="plain" small text={i18n.translate('global.clear')} onSubmit={() => setView({ ...view, range: undefined })} />}
      </Card>
    </ScrollView>
  )
}
