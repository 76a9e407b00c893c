/*
 * Offers what can be done about the pickup of a vehicle. Without a transporter there is one button
 * to send somebody. With one, the first button names the stage and opens its events, and a second
 * changes the transporter as long as the vehicle is not collected. Both ways of changing it open
 * the same dialog.
 */
import { i18n } from '../../../i18n/i18n'
import { BrandButton } from '../../../ui/BrandButton'
import { useDialog } from '../../../ui/useDialog'
import { lotAlerts } from '../../mylots/lotAlerts'
import { TransporterPickup } from '../../mylots/TransporterPickup'
import { readMoneyAgain } from '../useMoneyQuery'
import type { Invoice, Pickup } from './readInvoice'

/** Who fetches a paid vehicle, how far they are, and the way to somebody else. */
export function PickupButtons({ invoice, pickup: { transporter } }: { invoice: Invoice; pickup: Pickup }) {
  const openDialog = useDialog()
  // What is invoiced may be a service for the vehicle.
  const { lotNumber = 0 } = invoice.record
  // The dialog learns from hasTransporter whether it starts afresh or changes somebody. After a
  // change the money data is read again without waiting for it.
  const openTransporter = () =>
    openDialog(
      <TransporterPickup
        invoice={{ lotNumber, transporterEmail: transporter?.email }}
        hasTransporter={Boolean(transporter)}
        onChange={() => void readMoneyAgain()}
      />,
    )
  if (!transporter) return <BrandButton kind="quiet" small icon="truck" text={i18n.translate('buyerpickup.send')} onSubmit={openTransporter} />
  // The stage becomes part of the translation key, so a new stage needs a text under
  // payments.pickup. The text is both the button's label and what the events are shown with.
  const stage = i18n.translate(`payments.pickup.${transporter.stage}`)
  return (
    <>
      <BrandButton kind="quiet" small icon="truck" text={stage} onSubmit={() => void lotAlerts.showPickupEvents(lotNumber, stage)} testId="pickupStage" />
      {!transporter.isCollected && <BrandButton kind="quiet" small text={i18n.translate('buyerpickup.edit')} onSubmit={openTransporter} />}
    </>
  )
}
