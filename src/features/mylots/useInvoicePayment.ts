import { useQuery } from '@tanstack/react-query'
import { useState } from 'react'
import { dateTimeUtils } from '../../i18n/dateTimeUtils'
import { i18n } from '../../i18n/i18n'
import { showAlert } from '../../platform/alert'
import { randomBytes } from '../../platform/randomBytes'
import type { PaymentListItem } from '../../services/lotListRecords'
import type { Provider } from '../../services/memberApi'
import { cancellableBar } from '../../shell/cancellableBar'
import type { Navigator } from '../../shell/Navigator'
import { useQueryScope } from '../../shell/useQueryScope'
import { appStateStore, useAppDispatch } from '../../state/appStateStore'
import { errorActions } from '../../state/messages/errorActions'
import { snackbarActions } from '../../state/messages/snackbarActions'
import { safeRequest } from '../../state/requests/safeRequest'
import { sentNotes } from '../../state/requests/sentNotes'
import { showBusy } from '../../ui/busyOverlay'
import { stringUtils } from '../../ui/stringUtils'
import { masterListActions } from './masterListActions'
import { arePaid, payInvoicesRequest } from './payInvoices'
import { bankReference, timeUuid } from './paymentReferences'

interface CheckoutForm {
  url?: string
  parameters?: { name: string; value: string }[]
}

/** Long enough for a bank's own questions. */
const MILLISECONDS_TO_PAY = 30 * 60_000

/** What has gone to a payment page stays noted on the device until it is known to be paid: a page that was left tells nothing. */
const INVOICE_PAYMENT = 'invoicePayment'
const subjectOf = ({ invoice_number }: PaymentListItem) => `invoice:${invoice_number}` as const

const formBody = (parameters: NonNullable<CheckoutForm['parameters']>) =>
  parameters.map(({ name, value }) => `${encodeURIComponent(name)}=${encodeURIComponent(value)}`).join('&')

/** Which invoices are marked for payment, by their numbers, and the way through an outside company's checkout. */
export function useInvoicePayment(navigator: Navigator, invoices: readonly PaymentListItem[], lotNumber?: number) {
  const dispatch = useAppDispatch()
  const [chosen, setMarked] = useState<readonly number[]>()
  // Those of the lot from which the member comes are marked until something else is.
  const marked = chosen ?? invoices.flatMap((invoice) => (lotNumber && invoice.lotNumber === lotNumber ? invoice.invoice_number ?? [] : []))
  const underWay = useQuery({ ...useQueryScope(INVOICE_PAYMENT), queryFn: () => sentNotes.read(INVOICE_PAYMENT) })
  const isNoted = (notes: typeof underWay.data, invoice: PaymentListItem) => !!notes?.some(({ subjects }) => subjects.includes(subjectOf(invoice)))
  const isUnderWay = (invoice: PaymentListItem) => isNoted(underWay.data, invoice)
  const selected = marked.flatMap((number) => invoices.find(({ invoice_number }) => invoice_number === number) ?? [])

  function toggle(number: number) {
    dispatch(snackbarActions.closeSnackBar())
    setMarked(marked.includes(number) ? marked.filter((other) => other !== number) : [...marked, number])
  }

  async function pay() {
    dispatch(snackbarActions.closeSnackBar())
    if (!selected.length) return void dispatch(snackbarActions.showError(i18n.translate('payment.payInvoices.error.select')))
    // Another tab may have begun since the page was opened.
    const { data: notes } = await underWay.refetch()
    if (!selected.some((invoice) => isNoted(notes, invoice))) return choosePayment()
    showAlert(i18n.translate('paymentStatus.paymentPending'), i18n.translate('payment.payInvoices.again'), [
      { text: i18n.translate('global.cancel'), style: 'cancel' },
      { text: i18n.translate('global.continue'), onPress: choosePayment },
    ])
  }

  function choosePayment() {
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
    const rowPressed = (_: number, { rowData }: { rowData: Provider }) => void checkOut(rowData as CheckoutForm, selected)
    navigator.showModal('IDENTIFICATIONMETHODSLIST', { info, rowPressed, fromPaymentsDue: true }, cancellableBar('payment.choosePaymentMethod'))
  }

  async function checkOut({ url, parameters }: CheckoutForm, paid: readonly PaymentListItem[]) {
    navigator.dismissModal(true)
    setMarked([])
    if (!url || !parameters) return void dispatch(errorActions.handleError({ status: 200 }))
    const webViewRequest = {
      uri: url,
      headers: { 'Content-Type': 'application/x-www-form-urlencoded' },
      body: formBody(parameters),
    }
    /** Gives the status that the page returns with; nothing when it is left. */
    const openPage = () =>
      new Promise<{ data?: string }>((resolve) => {
        function handleWebViewResponse(address: string) {
          navigator.dismissModal(true)
          resolve({ data: stringUtils.getParameterByNameInUrlString('paymentStatus', address) ?? undefined })
        }
        const options = { ...cancellableBar('payment.payInvoices.checkout'), immediate: true }
        navigator.showModal('WEBVIEWMODAL', { webViewRequest, handleWebViewResponse, onClosed: () => resolve({}) }, options)
      })

    const outcome = await safeRequest({
      kind: INVOICE_PAYMENT,
      subject: paid.map(subjectOf),
      isStillWanted: async (earlier) => !earlier,
      limit: MILLISECONDS_TO_PAY,
      note: {},
      keepsNoteWhileUnknown: true,
      send: openPage,
      // Anybody can write "success" into an address: only the invoices tell whether they are paid.
      judge: ({ data }) => (data === 'cancel' ? 'refused' : 'unknown'),
      readAgain: async ({ result }) => {
        if (result === 'refused') return
        const done = showBusy()
        const hasLoaded = await dispatch(masterListActions.getGSPaymentsDue()).finally(done)
        return hasLoaded && arePaid(paid, appStateStore.getState().lotlist.paymentsdue.results) ? 'done' : undefined
      },
    })
    void underWay.refetch()
    if (outcome?.result === 'done') navigator.push('GS_PAYMENT_HISTORY', { fromPaymentSuccessfulScreen: true }, { immediate: true })
    if (outcome?.result === 'unknown') dispatch(snackbarActions.showGeneralMessage(i18n.translate('payment.payInvoices.processing')))
    if (outcome?.result === 'refused') dispatch(snackbarActions.showError(i18n.translate('payment.payInvoices.paymentUnsuccessful')))
  }

  return { selected, isUnderWay, toggle, clear: () => setMarked([]), pay: () => void pay() }
}
