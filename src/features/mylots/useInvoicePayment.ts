import { useState } from 'react'
import { dateTimeUtils } from '../../i18n/dateTimeUtils'
import { i18n } from '../../i18n/i18n'
import { randomBytes } from '../../platform/randomBytes'
import type { PaymentListItem } from '../../services/lotListRecords'
import type { Provider } from '../../services/memberApi'
import { cancellableBar } from '../../shell/cancellableBar'
import type { Navigator } from '../../shell/Navigator'
import { appStateStore, useAppDispatch } from '../../state/appStateStore'
import { errorActions } from '../../state/messages/errorActions'
import { snackbarActions } from '../../state/messages/snackbarActions'
import { showBusy } from '../../ui/busyOverlay'
import { stringUtils } from '../../ui/stringUtils'
import { bankReference } from './bankReference'
import { masterListActions } from './masterListActions'
import { arePaid, payInvoicesRequest } from './payInvoices'
import { timeUuid } from './timeUuid'

interface CheckoutForm {
  url?: string
  parameters?: { name: string; value: string }[]
}

const formBody = (parameters: NonNullable<CheckoutForm['parameters']>) =>
  parameters.map(({ name, value }) => `${encodeURIComponent(name)}=${encodeURIComponent(value)}`).join('&')

/** Which invoices are marked for payment, by their numbers, and the way through an outside company's checkout. */
export function useInvoicePayment(navigator: Navigator, invoices: readonly PaymentListItem[]) {
  const dispatch = useAppDispatch()
  const [marked, setMarked] = useState<readonly number[]>([])
  const selected = marked.flatMap((number) => invoices.find(({ invoice_number }) => invoice_number === number) ?? [])

  function toggle(number: number) {
    dispatch(snackbarActions.closeSnackBar())
    setMarked((numbers) => (numbers.includes(number) ? numbers.filter((other) => other !== number) : [...numbers, number]))
  }

  function pay() {
    dispatch(snackbarActions.closeSnackBar())
    if (!selected.length) return void dispatch(snackbarActions.showError(i18n.translate('payment.payInvoices.error.select')))
    const { auth, siteConfig } = appStateStore.getState()
    const { memberId = 0, details } = auth.user ?? {}
    const info = payInvoicesRequest(selected, {
      stamp: timeUuid(Date.now(), randomBytes(8)),
      reference: bankReference(),
      time: dateTimeUtils.getCurrentDate(),
      siteCode: siteConfig.siteCode ?? '',
      memberId,
      email: details?.contact?.email,
    })
    const rowPressed = (_: number, { rowData }: { rowData: Provider }) => checkOut(rowData as CheckoutForm, selected)
    navigator.showModal('IDENTIFICATIONMETHODSLIST', { info, rowPressed, fromPaymentsDue: true }, cancellableBar('payment.choosePaymentMethod'))
  }

  function checkOut({ url, parameters }: CheckoutForm, paid: readonly PaymentListItem[]) {
    navigator.dismissModal(true)
    setMarked([])
    if (!url || !parameters) return void dispatch(errorActions.handleError())
    let hasReturned = false
    function handleWebViewResponse(address: string) {
      if (hasReturned) return
      hasReturned = true
      navigator.dismissModal(true)
      const status = stringUtils.getParameterByNameInUrlString('paymentStatus', address)
      if (status === 'success') void confirmPayment(paid)
      if (status === 'cancel') dispatch(snackbarActions.showError(i18n.translate('payment.payInvoices.paymentUnsuccessful')))
    }
    const webViewRequest = {
      uri: url,
      headers: { 'Content-Type': 'application/x-www-form-urlencoded' },
      body: formBody(parameters),
    }
    const options = { ...cancellableBar('payment.payInvoices.checkout'), immediate: true }
    navigator.showModal('WEBVIEWMODAL', { webViewRequest, handleWebViewResponse }, options)
  }

  /** Anybody can write "success" into an address: only the invoices tell whether they are paid. */
  async function confirmPayment(paid: readonly PaymentListItem[]) {
    const done = showBusy()
    const hasLoaded = await dispatch(masterListActions.getGSPaymentsDue())
    done()
    if (!hasLoaded || !arePaid(paid, appStateStore.getState().lotlist.paymentsdue.results)) {
      return void dispatch(snackbarActions.showGeneralMessage(i18n.translate('payment.payInvoices.processing')))
    }
    navigator.push('GS_PAYMENT_HISTORY', { fromPaymentSuccessfulScreen: true }, { immediate: true })
  }

  return { selected, toggle, clear: () => setMarked([]), pay }
}
