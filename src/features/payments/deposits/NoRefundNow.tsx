/*
 * Explains in a sheet why no refund can be asked for now, with a banner for each reason found in
 * the balance.
 */
import { i18n } from '../../../i18n/i18n'
import type { BalanceSummary } from '../../../services/billingRecords'
import { Banner } from '../../../ui/Banner'
import { BrandButton } from '../../../ui/BrandButton'
import { Sheet } from '../../../ui/Sheet'
import { Text } from '../../../ui/Text'

const { translate } = i18n

/** Why a deposit stays for now. */
export function NoRefundNow({ balance, onClose }: { balance: BalanceSummary; onClose: () => void }) {
  // A missing figure counts as 0 and gives no banner. Both banners can show together, and with
  // neither the general sentence stands alone.
  const { outstandingCharges = 0, preliminaryBidCount = 0 } = balance
  return (
    <Sheet
      title={translate('payments.refund.sorry')}
      onClose={onClose}
      foot={<BrandButton kind="quiet" text={translate('global.close')} onSubmit={onClose} />}
      testId="noRefund"
    >
      <Text>{translate('payments.refund.notNow')}</Text>
      {outstandingCharges > 0 && <Banner tone="danger" text={translate('payments.refund.balanceDue')} />}
      {preliminaryBidCount > 0 && <Banner tone="danger" text={translate('payments.refund.openBids')} />}
    </Sheet>
  )
}
