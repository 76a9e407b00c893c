import { useEffect, useRef } from 'react'
import { i18n } from '../../i18n/i18n'
import { onReturningToScreen } from '../../platform/appActivity'
import { device } from '../../platform/device'
import { useAppDispatch, useAppState } from '../../state/appStateStore'
import { snackbarActions } from '../../state/messages/snackbarActions'

interface ListEvents {
  /** A payment went through and led here. */
  hasPaid: boolean
  /** There are invoices that can be marked for payment. */
  canPay: boolean
  reload: () => void
}

/** What a list tells the member by itself. */
export function useListMessages({ hasPaid, canPay, reload }: ListEvents) {
  const dispatch = useAppDispatch()
  useEffect(() => {
    if (hasPaid) dispatch(snackbarActions.showSuccess(i18n.translate('payment.payInvoices.paymentSuccessfulRefreshMessage')))
  }, [dispatch, hasPaid])

  const hasToldHowToPay = useRef(false)
  useEffect(() => {
    if (!canPay || hasToldHowToPay.current) return
    hasToldHowToPay.current = true
    dispatch(snackbarActions.showGeneralMessage(i18n.translate('payment.payInvoices.toolTip.message')))
  }, [dispatch, canPay])

  const hasMessage = useAppState((state) => !!state.snackBar.message)
  useEffect(() => {
    if (!hasMessage || device.platformName !== 'ios') return
    // What the message says is old by then.
    return onReturningToScreen(() => {
      dispatch(snackbarActions.closeSnackBar())
      reload()
    })
  }, [dispatch, hasMessage, reload])
}
