import { useQuery } from '@tanstack/react-query'
import { useState } from 'react'
import { dateTimeUtils } from '../../i18n/dateTimeUtils'
import { i18n } from '../../i18n/i18n'
import { showAlert } from '../../platform/alert'
import { randomBytes } from '../../platform/randomBytes'
import type { PaymentListItem } from '../../services/lotListRecords'
import { memberApi, type Provider } from '../../services/memberApi'
import { cancellableBar } from '../../shell/cancellableBar'
import type { Navigator } from '../../shell/Navigator'
import { useQueryScope } from '../../shell/useQueryScope'
import { appStateStore, useAppDispatch } from '../../state/appStateStore'
import { errorActions } from '../../state/messages/errorActions'
import { snackbarActions } from '../../state/messages/snackbarActions'
import { safeRequest } from '../../state/requests/safeRequest'
import { sentNotes, type SentNote } from '../../state/requests/sentNotes'
import { showBusy } from '../../ui/busyOverlay'
import { stringUtils } from '../../ui/stringUtils'
import { masterListActions } from './masterListActions'
import { areDue, arePaid, payInvoicesRequest } from './payInvoices'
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

/** Whether the member pays although an earlier payment of the same may still go through. */
const askWhetherAgain = () =>
  new Promise<boolean>((resolve) =>
    showAlert(i18n.translate('paymentStatus.paymentPending'), i18n.translate('payment.payInvoices.again'), [
      { text: i18n.translate('global.cancel'), style: 'cancel', onPress: () => resolve(false) },
      { text: i18n.translate('global.continue'), onPress: () => resolve(true) },
    ], { onMemberLeft: () => resolve(false) }),
  )

/** Which invoices are marked for payment, by their numbers, and the way through an outside company's checkout. */
export function useInvoicePayment(navigator: Navigator, invoices: readonly PaymentListItem[], lotNumber?: number) {
  const dispatch = useAppDispatch()
  const [chosen, setMarked] = useState<readonly number[]>()
  // Those of the lot from which the member comes are marked until something else is.
  const marked = chosen ?? invoices.flatMap((invoice) => (lotNumber && invoice.lotNumber === lotNumber ? invoice.invoice_number ?? [] : []))
  const underWay = useQuery({ ...useQueryScope(INVOICE_PAYMENT), queryFn: () => sentNotes.read(INVOICE_PAYMENT) })
  const isUnderWay = (invoice: PaymentListItem) => !!underWay.data?.some(({ subjects }) => subjects.includes(subjectOf(invoice)))
  const selected = marked.flatMap((number) => invoices.find(({ invoice_number }) => invoice_number === number) ?? [])

  function toggle(number: number) {
    dispatch(snackbarActions.closeSnackBar())
    setMarked(marked.includes(number) ? marked.filter((other) => other !== number) : [...marked, number])
  }

  async function pay() {
    dispatch(snackbarActions.closeSnackBar())
    if (!selected.length) return void dispatch(snackbarActions.showError(i18n.translate('payment.payInvoices.error.select')))
    // Another tab may have begun since the page was opened.
    const { data: notes = [] } = await underWay.refetch()
    const earlier = notes.filter(({ subjects }) => selected.some((invoice) => subjects.includes(subjectOf(invoice))))
    if (!earlier.length || (await askWhetherAgain())) choosePayment(earlier)
  }

  /** `earlier`: payments of the same of which the member knows. */
  function choosePayment(earlier: readonly SentNote[]) {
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
    const rowPressed = (_: number, { rowData }: { rowData: Provider }) => void checkOut(rowData as CheckoutForm, selected, earlier)
    navigator.showModal('IDENTIFICATIONMETHODSLIST', { info, rowPressed, fromPaymentsDue: true }, cancellableBar('payment.choosePaymentMethod'))
  }

  async function checkOut({ url, parameters }: CheckoutForm, paid: readonly PaymentListItem[], known: readonly SentNote[]) {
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

    /** The bank takes whatever it is told: what was paid on another device meanwhile must not get there. */
    async function areStillDue(): Promise<boolean> {
      const done = showBusy()
      const { data } = await memberApi.getGSPaymentsDue().finally(done)
      if (areDue(paid, data?.results)) return true
      dispatch(snackbarActions.showError(i18n.translate('payments.checkout.nothingOpen')))
      void dispatch(masterListActions.getGSPaymentsDue())
      return false
    }

    const outcome = await safeRequest({
      kind: INVOICE_PAYMENT,
      subject: paid.map(subjectOf),
      isStillWanted: async (earlier) =>
        !earlier || known.some(({ sentAt }) => sentAt === earlier.sentAt) || (await askWhetherAgain()) ? areStillDue() : 'notNow',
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
