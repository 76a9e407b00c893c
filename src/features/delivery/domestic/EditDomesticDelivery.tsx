/*
 * Shows a delivery that is already ordered and lets the member change the driver's directions or
 * cancel it. The details are read by a query; until they are there, the sheet shows only a wheel
 * or an error. Both changes go through `send`, which reads the details again afterwards and ends
 * either in a fault above the content or in a closing sheet with the success text. Whether the
 * sheet shows the details or the question about cancelling depends on `isCancelling` alone.
 */
import { useQuery } from '@tanstack/react-query'
import { useState } from 'react'
import { i18n } from '../../../i18n/i18n'
import { amountText } from '../../../i18n/money'
import type { TextName } from '../../../i18n/textKey'
import { billingService } from '../../../services/billingService'
import type { DeliveredLot } from '../../../services/domesticDelivery'
import { useQueryScope } from '../../../shell/useQueryScope'
import { safeRequest } from '../../../state/requests/safeRequest'
import { Banner } from '../../../ui/Banner'
import { BrandButton } from '../../../ui/BrandButton'
import { BusyWheel } from '../../../ui/BusyWheel'
import { ErrorState } from '../../../ui/ErrorState'
import { FactPairs } from '../../../ui/FactPairs'
import { Money } from '../../../ui/Money'
import { Outcome } from '../../../ui/Outcome'
import { Sheet } from '../../../ui/Sheet'
import { Text } from '../../../ui/Text'
import { TextInputField } from '../../../ui/TextInputField'
import type { DomesticNote } from './followUpDomestic'
import { addressText } from './OrderDeliveryDomestic'

/**
 * A text with '{}' needs the lot number; without it the word 'undefined' would be filled in.
 */
const words = (key: TextName<'domesticDelivery'>, lotNumber?: number) => i18n.translate(`domesticDelivery.${key}`).replace('{}', String(lotNumber))

interface EditDomesticDeliveryProps {
  lot: DeliveredLot
  /**
   * Used to look the delivery up; the requests afterwards carry the quoteId found in the details.
   */
  quoteId: number | string
  currencyCode: string
  /** Begins with the question whether the delivery is to be cancelled. */
  cancelModal?: boolean
  onClose: () => void
  successCallback: () => void
}

/** A delivery that is ordered: its price and address, other directions for the driver, or none at all. */
export function EditDomesticDelivery({ lot, quoteId, currencyCode, cancelModal = false, onClose: close, successCallback }: EditDomesticDeliveryProps) {
  const { lotNumber, lotYardNumber } = lot
  const details = useQuery({
    ...useQueryScope('domesticDelivery', lotNumber, quoteId),
    // TanStack Query does not accept undefined as data, so an empty answer becomes null.
    queryFn: async () => (await billingService.orderDeliveryDetails(lotNumber, quoteId, lotYardNumber)).data ?? null,
  })
  // The property gives only the first value; pressing the cancel button sets it later.
  const [isCancelling, setCancelling] = useState(cancelModal)
  // Undefined until the member types, so the field can show the saved directions up to then.
  const [typed, setTyped] = useState<string>()
  const [isBusy, setIsBusy] = useState(false)
  const [fault, setFault] = useState('')
  // Also the sign that all is done: any text here replaces the sheet with the outcome.
  const [successText, setSuccessText] = useState('')
  const order = details.data

  // `request` is the name of the billing method itself. Only a cancellation leaves a note, and
  // only an update carries the typed directions.
  async function send(request: 'cancelDelivery' | 'updateDelivery', doneText: string) {
    setIsBusy(true)
    setFault('')
    const ordered = { ...lot, deliveryType: order?.deliveryType, quoteId: order?.quoteId }
    const isCancellation = request === 'cancelDelivery'
    const outcome = await safeRequest({
      // Other words for the driver are no commitment.
      ...(isCancellation && { note: { lotNumber, lotYardNumber, quoteId: order?.quoteId, isCancellation } satisfies DomesticNote }),
      kind: 'domesticDelivery',
      subject: `lot:${lotNumber}`,
      isStillWanted: 'harmless',
      proof: ({ successful }) => successful,
      send: () => billingService[request](request === 'updateDelivery' ? { ...ordered, deliveryInstructions: typed } : ordered),
      // The details are read again after either request, so the sheet shows the present state
      // whatever the answer was.
      async readAgain({ result }) {
        const { data } = await details.refetch()
        // Only a cancellation can be proved this way: a status other than ORDERED shows that it
        // was carried out. Null details prove nothing, and a refetch that fails gives back the
        // data read before, so in both cases the result stands as it was.
        return isCancellation && result !== 'done' && data && data.deliveryStatus !== 'ORDERED' ? 'done' : undefined
      },
    })
    setIsBusy(false)
    // No outcome at all is shown as a failed request; 'unknown' has its own text, since the change
    // may have been made.
    if (outcome?.result === 'done') setSuccessText(doneText)
    else setFault(outcome?.result === 'unknown' ? words('unknown') : i18n.translate('global.requestFailed'))
  }

  // Without `onClose` while busy, the sheet is not given up before the outcome is known.
  const sheet = { title: words('edit'), onClose: isBusy ? undefined : close, testId: 'editDomesticDelivery' }
  if (successText) {
    // Closing by the sheet or by the button does the same, so the caller hears of the success
    // either way.
    const finish = () => {
      close()
      successCallback()
    }
    return (
      <Sheet {...sheet} title={undefined} label={sheet.title} onClose={finish} foot={<BrandButton commits text={i18n.translate('global.close')} onSubmit={finish} />}>
        <Outcome kind="done" title={i18n.translate('registration.success')} text={successText} />
      </Sheet>
    )
  }
  // Details that came back as null end here too: the query is no longer pending, so the error with
  // its retry is shown.
  if (!order) {
    return (
      <Sheet {...sheet}>
        {details.isPending ? <BusyWheel /> : <ErrorState failure={details.error} onRetry={() => void details.refetch()} />}
      </Sheet>
    )
  }
  const { deliveryAddress, deliveryPrice = 0, deliveryStatus } = order
  // One button in two roles. Beside the update it is small and only opens the question, and is
  // disabled while an update runs; under the question it is full size, sends the cancellation and
  // shows that it is busy.
  const cancelButton = (onSubmit: () => void) => (
    <BrandButton commits small={!isCancelling} kind="delete" text={words('cancel')} busy={isCancelling && isBusy} disabled={!isCancelling && isBusy} onSubmit={onSubmit} testId="cancelDomestic" />
  )
  return (
    <Sheet
      {...sheet}
      foot={
        isCancelling ? cancelButton(() => void send('cancelDelivery', words('cancelled', lotNumber))) : (
          <>
            <BrandButton commits text={words('update')} busy={isBusy} onSubmit={() => void send('updateDelivery', words('updated'))} testId="updateDomestic" />
            {cancelButton(() => setCancelling(true))}
          </>
        )
      }
    >
      {fault !== '' && <Banner tone="danger" text={fault} />}
      <Money total={{ label: words('cost'), amount: amountText(deliveryPrice, currencyCode) }} />
      {isCancelling ? (
        <Text variant="bodyStrong">{words('cancelQuestion', lotNumber)}</Text>
      ) : (
        <>
          <FactPairs
            facts={[
              { name: words('status'), value: words(deliveryStatus === 'ORDERED' ? 'ordered' : 'notAvailable') },
              { name: words('address'), value: deliveryAddress && [deliveryAddress.additionalDetails?.locationName, addressText(deliveryAddress)].filter(Boolean).join(': ') },
            ]}
          />
          <TextInputField
            label={words('instructions')}
            inputText={typed ?? deliveryAddress?.additionalDetails?.deliveryInstructions}
            onChange={setTyped}
            autoCapitalize="sentences"
            multiline
            testId="domesticInstructions"
          />
        </>
      )}
    </Sheet>
  )
}
