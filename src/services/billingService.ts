/*
 * Turns typed requests into HTTP calls under the billing API, one call per method. Reads are POSTs
 * too, with their filters in the body; `orderDeliveryDetails` alone is a GET. Answers that are
 * plain lists go through `postForList`, `emailInvoice` is reduced to a boolean, and the other
 * answers keep the service's shape. Nothing is remembered between calls, so the caller carries
 * results along: an estimate goes back into the order for a delivery.
 */
import { ENDPOINT_CONFIG } from '../site/buildSettings'
import { listOf } from './answerRows'
import type {
  BalanceSummary, BillingInvoice, Deposits, Funds, HistorySummary, PaymentAnswer, PaymentKey, PaymentMode, PriceEstimate, SecuredFund,
} from './billingRecords'
import type {
  BalanceRequest, BillingPageRequest, DepositRefundRequest, DepositsRequest, FundsRequest, InvoiceDocumentRequest, PaymentModesFor, PaymentOrder,
  PaymentSubmission, PriceRequest, SelectedInvoicesRequest,
} from './billingRequests'
import type { DeliveredLot, DeliveryAddress, DeliveryOrderDetails, DomesticEstimate, OrderedDelivery } from './domesticDelivery'
import { converted, httpClient } from './httpClient'

// One billing service serves every site, so the main host is right whatever the current one is.
const { get, post } = httpClient.under(() => `${ENDPOINT_CONFIG.C3_API_HOST}/billing-api`)

/** What several operations answer: a plain list. */
const postForList = <Row>(path: string, request: object) => converted(post(path, request), (answer) => listOf(answer) as unknown as readonly Row[])

/**
 * Balance, invoices, deposits and payments. Refusals carry a list whose first entry has a `code`. Records arrive as they
 * are, without a converter: paying sends them back.
 */
export const billingService = {
  // The version stands in the path and not in the base address, because this call uses version 2
  // and the others version 1.
  calculatePrice: (request: PriceRequest) => post<PriceEstimate | undefined>('/v2/pricing/calculator-uk', request),

  balanceSummary: (request: BalanceRequest) => post<BalanceSummary>('/v1/payment/balance-summary', request),
  // The answer keeps its envelope, since `totalCount` sits beside the page of invoices.
  // `paymentHistory` takes the same kind of request but yields rows alone.
  unpaidInvoiceSummary: (request: BillingPageRequest) =>
    post<{ totalCount?: number; invoiceSummary?: BillingInvoice[] } | undefined>('/v1/payment/unpaid-invoice-summary', request),
  paymentHistory: (request: BillingPageRequest) => postForList<HistorySummary>('/v1/payment/payment_history', request),
  depositFunds: (request: DepositsRequest) => postForList<Deposits>('/v1/payment/deposits_funds', request),
  paymentFunds: (request: FundsRequest) => postForList<Funds>('/v1/payment/unapplied_funds', request),
  /** The document itself is the answer: its bytes as one text. */
  viewInvoice: (request: InvoiceDocumentRequest) => post<string>('/v1/payment/print-and-email', { ...request, outputType: 'D' }),
  // Shares its path with `viewInvoice`; the letter in `outputType` decides between the document
  // and an e-mail.
  emailInvoice: async (request: InvoiceDocumentRequest & { emailAddress: string }) => {
    // `outputType` comes after the spread, so a field of that name in the request cannot override
    // it.
    const { data } = await post<{ successful?: boolean } | undefined>('/v1/payment/print-and-email', { ...request, outputType: 'E' })
    // An empty answer, a missing flag and `successful: false` all become false.
    return Boolean(data?.successful)
  },
  // A settled call does not tell the outcome by itself: the status, and even the whole answer, may
  // be absent.
  paymentRefund: (request: DepositRefundRequest) => post<{ depositRefundStatus?: string } | undefined>('/v1/payment/payment_refund', request),
  // The number travels as text, because a numeric type would drop leading zeros: 0123 would become
  // 123.
  validateEPayRoutingNumber: (request: { routingNo: string }) =>
    post<{ bankName?: string }>('/v1/payment/epay-validate-routing-number', request),

  getPaymentModes: (request: PaymentModesFor & { currencyCode: string }) => postForList<PaymentMode>('/v1/payment/payment-modes', request),
  getSelectedInvoiceSummary: (request: SelectedInvoicesRequest) =>
    post<{ balanceDueTotal?: number; invoiceList?: BillingInvoice[] } | undefined>('/v1/payment/selected-invoice-summary', request),
  getSecuredFundDiscount: (request: { currency: string; invoices: readonly BillingInvoice[] }) =>
    post<{ securedFundList?: SecuredFund[] } | undefined>('/v1/payment/secured-fund-discount', request),
  generateTokenForPaymentType: (request: { paymentMethod: string }) => post<PaymentKey | undefined>('/v1/payment/generate-token', request),
  initializePayment: (request: PaymentOrder) => post<PaymentAnswer | undefined>('/v1/payment/initialize', request),
  submitPayment: (request: PaymentSubmission) => post<PaymentAnswer | undefined>('/v1/payment/submit', request),

  estimateDeliveryCost: (request: DeliveredLot & { deliveryAddress: DeliveryAddress }) =>
    post<DomesticEstimate | undefined>('/v1/payment/estimate-delivery', request),
  // Takes the estimate together with the same lot and address that `estimateDeliveryCost` was
  // asked with, so the estimate has to be fetched first.
  orderDelivery: (request: DomesticEstimate & DeliveredLot & { deliveryAddress: DeliveryAddress }) =>
    post<{ successful?: boolean } | undefined>('/v1/payment/order-delivery', request),
  cancelDelivery: (request: OrderedDelivery) => post<{ successful?: boolean } | undefined>('/v1/payment/cancel-delivery', request),
  updateDelivery: (request: OrderedDelivery & { deliveryInstructions?: string }) =>
    post<{ successful?: boolean } | undefined>('/v1/payment/update-delivery-instruction', request),
  // The quote comes before the yard here, and both may be numbers, so the compiler does not notice
  // a swap. In the query they go by name.
  orderDeliveryDetails: (lotNumber: number, quoteId: number | string, yardNumber: number) =>
    get<DeliveryOrderDetails | undefined>('/v1/payment/order-delivery-details', { query: { lotNumber, yardNumber, quoteId } }),
}
