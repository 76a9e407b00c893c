/*
 * Gives a screen a lot page of its own: the store goes to `useLotReadings`, and its lot to
 * `children` once there is one.
 */
import { observer } from 'mobx-react-lite'
import { useState, type ReactNode } from 'react'
import { StyleSheet } from 'react-native'
import { i18n } from '../../i18n/i18n'
import type { LotRecord } from '../../lots/lotRecord'
import { BusyWheel } from '../../ui/BusyWheel'
import { ErrorState } from '../../ui/ErrorState'
import { PageContext } from '../../ui/PageContext'
import { createLotPage, LotPageContext } from './lotPage'
import { useLotReadings } from './useLotReadings'

/** A screen over the page of a lot, with one concern of that lot: it reads the lot for itself. */
export const LotScreen = observer(function LotScreen({ id, children }: { id: number; children: (lot: LotRecord) => ReactNode }) {
  // Made on the first render alone: another `id` needs another key, or the old lot stays.
  const [page] = useState(() => createLotPage(id))
  useLotReadings(page.store)
  const { lot, load } = page.store
  // Asked before `load`, so a lot once read stays while a later reading runs or fails. Without
  // one, 'notFound' offers the same retry as 'failed'.
  if (!lot) {
    return load === 'loading' ? (
      <BusyWheel style={styles.centre} />
    ) : (
      <ErrorState title={i18n.translate('lotdetails.loadFailed')} onRetry={() => void page.store.open()} style={styles.centre} />
    )
  }
  return (
    <PageContext of={LotPageContext} value={page}>
      {children(lot)}
    </PageContext>
  )
})

const styles = StyleSheet.create({ centre: { flex: 1, justifyContent: 'center' } })
