import type { ScreenProps } from '../../shell/screenProperties'
import { MemberPayments } from './MemberPayments'

/** The member's money, beginning with what was paid. */
export const PaymentHistory = (screen: ScreenProps<'PAYMENT_HISTORY'>) => <MemberPayments {...screen} paymentHistory />
