/*
 * Shows the steps of `DomesticDeliveryStore` as one sheet: choosing an address with its price,
 * entering a new one, picking between two spellings, and the confirmation. The store decides the
 * step, and the views only call its methods and redraw when it changes. The form for a new address
 * is kept by `useBusinessAddress`, which hands the finished address to `store.post`. The caller is
 * told of success only when the confirmation is closed.
 */
import { observer } from 'mobx-react-lite'
import { useEffect, useState } from 'react'
import { fillText } from '../../../i18n/fillText'
import { i18n } from '../../../i18n/i18n'
import { amountText } from '../../../i18n/money'
import type { TextName } from '../../../i18n/textKey'
import { lotNumberText } from '../../../lots/lotNumberText'
import type { DeliveredLot, DeliveryAddress } from '../../../services/domesticDelivery'
import { countryStore } from '../../../state/site/countryStore'
import { Banner } from '../../../ui/Banner'
import { BrandButton } from '../../../ui/BrandButton'
import { BusyWheel } from '../../../ui/BusyWheel'
import { Card } from '../../../ui/Card'
import { ErrorState } from '../../../ui/ErrorState'
import { LotLine } from '../../../ui/LotLine'
import { MethodRow } from '../../../ui/MethodRow'
import { Money } from '../../../ui/Money'
import { Outcome } from '../../../ui/Outcome'
import { Sheet } from '../../../ui/Sheet'
import { Text } from '../../../ui/Text'
import { TextInputField } from '../../../ui/TextInputField'
import { DomesticDeliveryStore } from './DomesticDeliveryStore'
import { useBusinessAddress } from './useBusinessAddress'

const words = (key: TextName<'domesticDelivery'>) => i18n.translate(`domesticDelivery.${key}`)

interface OrderDeliveryDomesticProps {
  lot: DeliveredLot
  onClose: () => void
  /** After the member has read that it is ordered. */
  successCallback: () => void
}

/**
 * Empty parts drop out, and `zip1` goes before `zipCode`: '1 Elm Street' with only a zip1 of
 * '75226' gives '1 Elm Street, 75226'. The sheet for an ordered delivery uses this too.
 */
export const addressText = ({ addressLine1, addressLine2, city, state, zip1, zipCode }: DeliveryAddress) =>
  [addressLine1, addressLine2, city, state, zip1 ?? zipCode].filter(Boolean).join(', ')

/** Orders the delivery of a bought lot to one of the member's business addresses in the United States, or to a new one. */
export const OrderDeliveryDomestic = observer(function OrderDeliveryDomestic({ lot, onClose: close, successCallback }: OrderDeliveryDomesticProps) {
  // Made once for as long as the sheet is mounted; another `lot` handed in later would not reach
  // the store.
  const [store] = useState(() => new DomesticDeliveryStore(lot))
  useEffect(() => void store.load(), [store])
  useEffect(() => countryStore.loadIfMissing(), [])
  // Called on every render, before the early returns, as React requires of hooks. The answers thus
  // live in this component and are still there when the member goes back from the choice to the
  // form.
  const newAddress = useBusinessAddress(store.post)
  const { step, isBusy, fault, estimate, selected } = store
  // While a request runs there is no way to close the sheet, so its outcome can still be shown.
  const sheet = { title: words('order'), onClose: isBusy ? undefined : close, testId: 'domesticDelivery' }
  const banner = fault && <Banner tone="danger" text={fault} testId="domesticFault" />

  if (step === 'done') {
    // The sheet's own closing and the button share this, so `successCallback` is not missed.
    const finish = () => {
      close()
      successCallback()
    }
    return (
      <Sheet {...sheet} title={undefined} label={sheet.title} onClose={finish} foot={<BrandButton commits text={i18n.translate('global.close')} onSubmit={finish} />}>
        <Outcome kind="done" title={i18n.translate('registration.success')} text={words('ordered')} />
      </Sheet>
    )
  }
  // Both steps share a sheet but lead back differently: from the choice to the form, from the form
  // to the list of addresses. The choice has no button at the foot, as pressing one of its rows
  // already posts the address.
  if (step === 'newAddress' || step === 'choice') {
    return (
      <Sheet
        {...sheet}
        title={words('newAddress')}
        onBack={isBusy ? undefined : step === 'choice' ? store.openNewAddress : store.back}
        foot={step === 'newAddress' && <BrandButton text={words('getQuote')} busy={isBusy} onSubmit={() => void newAddress.submit()} testId="getQuote" />}
      >
        {banner}
        {step === 'newAddress' ? newAddress.content : <AddressChoice store={store} />}
      </Sheet>
    )
  }
  // The price and the button appear once an address is selected, and the button stays disabled
  // until the estimate is there. Choosing another address clears the estimate, so an old price is
  // not shown beside the new address.
  return (
    <Sheet
      {...sheet}
      foot={
        selected && (
          <>
            {estimate && <Money total={{ label: words('cost'), amount: amountText(estimate.deliveryPrice ?? 0, 'USD') }} />}
            <BrandButton commits text={words('order')} busy={isBusy} disabled={!estimate} onSubmit={() => void store.order()} testId="orderDomestic" />
          </>
        )
      }
    >
      <LotLine title={lot.invoiceDescription.trim()}>
        <Text variant="note" color="textMuted">
          {fillText('domesticDelivery.deliveredTo', { lot: lotNumberText(lot.lotNumber) })}
        </Text>
      </LotLine>
      {banner}
      <Addresses store={store} />
      {selected && (
        <TextInputField
          label={words('instructions')}
          inputText={store.deliveryInstruction}
          onChange={store.type}
          autoCapitalize="sentences"
          multiline
          testId="domesticInstructions"
        />
      )}
    </Sheet>
  )
})

/**
 * An observer of its own, since it reads the store itself.
 */
const Addresses = observer(function Addresses({ store }: { store: DomesticDeliveryStore }) {
  const { addresses, selected, isBusy } = store
  if (addresses === 'loading') return <BusyWheel />
  // Loading again also selects the first address and asks for its price.
  if (addresses === 'failed') return <ErrorState onRetry={() => void store.load()} />
  // The addresses can be pressed while a price is still on its way, because `select` drops the
  // answer to an earlier choice. Only the way to a new address waits. The chosen row is found by
  // communicationId, so it does not matter whether the selected address is the same object as the
  // one in the list.
  return (
    <Card lines>
      {addresses.map((address) => (
        <MethodRow
          key={address.communicationId}
          title={address.additionalDetails?.locationName || addressText(address)}
          note={addressText(address)}
          chosen={address.communicationId === selected?.communicationId}
          onPress={() => void store.select(address)}
          testId="businessAddress"
        />
      ))}
      <MethodRow title={words('addNew')} disabled={isBusy} onPress={store.openNewAddress} testId="newBusinessAddress" />
    </Card>
  )
})

/** What the member has typed, and how the service would write it. */
const AddressChoice = observer(function AddressChoice({ store }: { store: DomesticDeliveryStore }) {
  // Either spelling may be absent from the answer; its row is then left out. False posts the
  // suggestion, true posts the address as typed and asks the service not to validate it.
  const { suggestedAddress, originalAddress } = store.answer ?? {}
  return (
    <Card lines>
      {suggestedAddress && (
        <MethodRow title={words('suggested')} note={addressText(suggestedAddress)} disabled={store.isBusy} onPress={() => void store.postChosen(false)} testId="suggestedAddress" />
      )}
      {originalAddress && (
        <MethodRow title={words('original')} note={addressText(originalAddress)} disabled={store.isBusy} onPress={() => void store.postChosen(true)} testId="originalAddress" />
      )}
    </Card>
  )
})
