import { ENDPOINT_CONFIG } from '../site/buildSettings'
import { httpClient } from './httpClient'

// One billing service serves every site, so the main host is right whatever the current one is.
const { post } = httpClient.under(() => `${ENDPOINT_CONFIG.C3_API_HOST}/billing-api`)

/** Balance, invoices, deposits and payments. Refusals carry a list whose first entry has a `code`. */
export const billingService = {
  calculatePrice: (request: object) => post('/v2/pricing/calculator-uk', request),

  balanceSummary: (request: object) => post('/v1/payment/balance-summary', request),
  unpaidInvoiceSummary: (request: object) => post('/v1/payment/unpaid-invoice-summary', request),
  paymentHistory: (request: object) => post('/v1/payment/payment_history', request),
  depositFunds: (request: object) => post('/v1/payment/deposits_funds', request),
  paymentFunds: (request: object) => post('/v1/payment/unapplied_funds', request),
  viewAndPrintInvoice: (request: object) => post('/v1/payment/print-and-email', request),
  paymentRefund: (request: object) => post('/v1/payment/payment_refund', request),
  validateEPayRoutingNumber: (request: { routingNo: string }) =>
    post<{ bankName?: string }>('/v1/payment/epay-validate-routing-number', request),

  getPaymentModes: (request: object) => post('/v1/payment/payment-modes', request),
  getSelectedInvoiceSummary: (request: object) => post('/v1/payment/selected-invoice-summary', request),
  getSecuredFundDiscount: (request: object) => post('/v1/payment/secured-fund-discount', request),
  generateTokenForPaymentType: (request: { paymentMethod: string }) => post('/v1/payment/generate-token', request),
  initializePayment: (request: object) => post('/v1/payment/initialize', request),
  submitPayment: (request: object) => post('/v1/payment/submit', request),
}
