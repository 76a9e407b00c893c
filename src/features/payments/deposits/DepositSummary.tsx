/*
 * Shows one deposit movement as a screen of its own, titled by the kind of movement, and adds the
 * data it needs to the shared type of screen properties.
 */
import { useEffect } from 'react'
import type { Deposits } from '../../../services/billingRecords'
import type { ScreenProps } from '../../../shell/screenProperties'
import { DepositRecord, depositTitle } from './DepositRecord'

declare module '../../../shell/screenProperties' {
  interface ScreenProperties {
    DEPOSIT_SUMMARY: { data: Deposits }
  }
}

export function DepositSummary({ navigator, data }: ScreenProps<'DEPOSIT_SUMMARY'>) {
  useEffect(() => navigator.setTitle({ title: depositTitle(data) }), [navigator, data])
  return <DepositRecord deposit={data} />
}
