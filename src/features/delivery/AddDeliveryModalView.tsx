/*
 * Shows one visit to the delivery of a won lot as a sheet that follows the step of its
 * AddDeliveryStore. The step is turned into a title, a content and a foot, which are set around
 * the lot, the last fault and the notice for category B. Buttons call the store, the store changes
 * its step, price or fault, and the observers here render again. While the store is busy the sheet
 * offers neither a way back nor a way to close it.
 */
import { observer } from 'mobx-react-lite'
import { useEffect, useState, type ReactNode } from 'react'
import { fillText } from '../../i18n/fillText'
import { i18n } from '../../i18n/i18n'
import { ordinaryLetters } from '../../i18n/ordinaryLetters'
import { lotNumberText } from '../../lots/lotNumberText'
import type { LotListItem } from '../../services/lotListRecords'
import { appStateStore } from '../../state/appStateStore'
import { authStore } from '../../state/member/authStore'
import { Banner } from '../../ui/Banner'
import { BrandButton } from '../../ui/BrandButton'
import { FactPairs } from '../../ui/FactPairs'
import { FieldButton } from '../../ui/FieldButton'
import { LotLine } from '../../ui/LotLine'
import { Outcome } from '../../ui/Outcome'
import { Sentence } from '../../ui/Sentence'
import { Sheet } from '../../ui/Sheet'
import { Text } from '../../ui/Text'
import { TextInputField } from '../../ui/TextInputField'
import { AddDeliveryStore, type DeliveryFlow } from './AddDeliveryStore'
import { DeliveryLocationsView } from './DeliveryLocationsView'
import { DeliveryPrice } from './DeliveryPrice'
import { useNewLocation } from './useNewLocation'

const { translate } = i18n

/**
 * The sheet hands isOrdered on to the store, which asks it whether the lot has a delivery by now.
 */
interface AddDeliveryModalViewProps extends Pick<DeliveryFlow, 'isOrdered'> {
  /** As it stood in the list when the member came. */
  lot: LotListItem
  /**
   * Called from the pressable word in the text that follows a successful order.
   */
  onAutomaticDelivery: () => void
  onClose: () => void
}

/**
 * What one step gives to the sheet. A step without a title is headed with the words for adding a
 * delivery, and one without hasBack has no way back.
 */
interface Step {
  title?: string
  content: ReactNode
  foot: ReactNode
  hasBack?: boolean
}

/** "Lot # 1234 will be delivered to" in two lines; not every language begins with the lot. */
function whereTo({ lotDescription, lotNumber }: LotListItem) {
  const lot = lotNumberText(lotNumber)
  const sentence = fillText('addDelivery.deliverTo', { lot })
  // The sentence is cut only where the lot stands first. Elsewhere it stays whole as the note, and
  // the vehicle gives the name.
  return sentence.startsWith(lot)
    ? { name: lot, note: sentence.slice(lot.length).trim() }
    : { name: ordinaryLetters.vehicle(lotDescription ?? ''), note: sentence }
}

/** Orders the delivery of a won lot, moves it to another address, or takes it back. */
export const AddDeliveryModalView = observer(function AddDeliveryModalView({ lot, isOrdered, onAutomaticDelivery, onClose: close }: AddDeliveryModalViewProps) {
  // Made once for each mounting: the store keeps the lot, the site and the member of the first
  // render, and later props do not reach it.
  const [store] = useState(() => new AddDeliveryStore({ lot, isOrdered, site: appStateStore.getState().siteConfig, member: authStore.getUserDetails() }))
  useEffect(() => {
    void store.open()
    // Not the onClose of the props: this tells the store that it is out of sight, so that it no
    // longer claims to have told how a change ended. It stops no request. The store binds its
    // methods, so it can be passed bare.
    return store.close
  }, [store])
  // Stands outside describe() because a hook must run on every render, whatever the step.
  const newLocation = useNewLocation(store)
  const { earlier, price, quote, isBusy, fault, ending } = store
  const closeButton = <BrandButton commits text={translate('global.close')} onSubmit={close} />
  // A quote without an estimate is still being asked for. A failed one has an estimate that holds
  // the error, so the waiting ends although the price is zero.
  const isAsking = !!quote && !quote.estimate

  // Runs during the render, so what it reads from the store is observed. Each step has its own
  // return and there is no default, which lets strict type checks point out a step that is added
  // and not handled.
  function describe(): Step {
    switch (store.step) {
      case 'quote':
        // With an earlier delivery the step offers to move it or take it back, otherwise to order
        // one. Both ways wait for a price, because the order and the cancellation send details
        // that come with the estimate.
        return earlier
          ? {
              title: translate('addDelivery.deliveryOrdered'),
              content: <OrderedDelivery store={store} />,
              foot: (
                <>
                  <BrandButton text={translate('addDelivery.changeAddress')} disabled={!price} onSubmit={() => void store.openLocations()} testId="changeAddress" />
                  <BrandButton small kind="delete" text={translate('addDelivery.cancelDelivery')} disabled={!price} onSubmit={store.openCancellation} testId="openCancellation" />
                </>
              ),
            }
          : {
              content: <PostcodeEntry store={store} />,
              foot: <BrandButton text={translate('addDelivery.order')} disabled={!price} onSubmit={() => void store.openLocations()} testId="orderDelivery" />,
            }
      // The foot appears once an address is chosen. Choosing may start a new request for the
      // price, and until that has come the button stays disabled.
      case 'location':
        return {
          hasBack: true,
          content: <DeliveryLocationsView store={store} />,
          foot: store.chosen && (
            <>
              <DeliveryPrice store={store} />
              <BrandButton commits text={translate('addDelivery.addDelivery')} busy={isBusy} disabled={!price} onSubmit={() => void store.order()} testId="addDelivery" />
            </>
          ),
        }
      // The step opens without a price, so its button first offers to update the quote and offers
      // the order only when there is a price. While the price is asked for the button shows as
      // busy and the price is left out.
      case 'newLocation':
        return {
          hasBack: true,
          title: translate('addDelivery.addNewLocation'),
          content: newLocation.content,
          foot: (
            <>
              {!isAsking && <DeliveryPrice store={store} />}
              <BrandButton
                commits
                text={translate(price ? 'addDelivery.addDelivery' : 'addDelivery.updateQuote')}
                busy={isBusy || isAsking}
                onSubmit={() => void newLocation.submit()}
                testId="submitLocation"
              />
            </>
          ),
        }
      // The sheet closes only when the store reports the delivery as cancelled. Otherwise it
      // stays, with the fault in the banner or with the step for an unknown outcome.
      case 'cancel':
        return {
          hasBack: true,
          title: translate('addDelivery.cancelDelivery'),
          content: (
            <Text>
              {fillText('addDelivery.delCancelText1', { lot: lotNumberText(lot.lotNumber) })} {translate('addDelivery.delCancelText2')}
            </Text>
          ),
          foot: (
            <BrandButton
              commits
              kind="delete"
              text={translate('addDelivery.cancelDelivery')}
              busy={isBusy}
              onSubmit={async () => (await store.cancel()) && close()}
              testId="cancelDelivery"
            />
          ),
        }
      case 'ordered':
        return {
          content: (
            <Outcome kind="done" title={translate('addDelivery.successDelivery')} text={translate('addDelivery.delAddedText2')}>
              <Sentence
                variant="small"
                color="textMuted"
                center
                text={translate('addDelivery.delAddedText3')}
                gaps={{ here: { text: translate('addDelivery.here'), onPress: onAutomaticDelivery } }}
              />
            </Outcome>
          ),
          foot: closeButton,
        }
      // Without an ending the outcome is still open. When one arrives the step stays the same and
      // only the picture changes: isDone true is done, false is refused, and undefined remains
      // unknown.
      case 'unknown':
        return {
          content: ending ? (
            <Outcome kind={ending.isDone === undefined ? 'unknown' : ending.isDone ? 'done' : 'refused'} title={ending.text} />
          ) : (
            <Outcome kind="unknown" title={translate('payments.checkout.unknown')} text={translate('addDelivery.unknown')} />
          ),
          foot: closeButton,
        }
    }
  }

  const { title, content, foot, hasBack } = describe()
  // After these steps there is nothing left to decide, so the title, the lot and the category
  // notice go. The heading is still passed as the label.
  const isOver = store.step === 'ordered' || store.step === 'unknown'
  const heading = title ?? translate('addDelivery.addDelivery')
  const { name, note } = store.step === 'location' ? whereTo(lot) : { name: ordinaryLetters.vehicle(lot.lotDescription ?? ''), note: lotNumberText(lot.lotNumber) }
  return (
    <Sheet
      title={isOver ? undefined : heading}
      label={heading}
      onBack={hasBack && !isBusy ? store.back : undefined}
      // What is under way must not be lost from sight.
      onClose={isBusy ? undefined : close}
      foot={foot}
      testId="deliverySheet"
    >
      {!isOver && (
        <LotLine title={name} picture={lot.lotImageSmall}>
          <Text variant="note" color="textMuted">
            {note}
          </Text>
        </LotLine>
      )}
      {fault && <Banner tone="danger" text={fault} testId="deliveryFault" />}
      {content}
      {!isOver && lot.vehicleCategory === 'B' && <Banner tone="warning" text={translate('addDelivery.catBVehicleDisclaimer')} testId="categoryB" />}
    </Sheet>
  )
})

/**
 * What isAsked remembers lasts only while this step is shown; coming back from the addresses
 * starts it afresh.
 */
const PostcodeEntry = observer(function PostcodeEntry({ store }: { store: AddDeliveryStore }) {
  const { postcode, hasPostcode, quote, flow: { site } } = store
  const [isAsked, setIsAsked] = useState(false)
  // An empty field is wrong only after a price was asked for, a typed one as soon as the site does
  // not take it. A quote, even one still on its way, keeps the error away.
  const isWrong = !hasPostcode && !quote && (!!postcode || isAsked)
  const calculate = () => {
    // Set even when no request follows, as this is what brings up the error on an empty field.
    setIsAsked(true)
    if (hasPostcode) void store.askForQuote()
  }
  return (
    <>
      <TextInputField
        label={translate('global.enterZIP')}
        inputText={postcode}
        onChange={store.changePostcode}
        onSubmitEditing={calculate}
        error={isWrong ? translate('addDelivery.postCodeInvalid') : undefined}
        hint={quote ? undefined : translate('global.deliveryEstimateZIP')}
        trailing={<FieldButton text={translate('estimate.Calculate')} onSubmit={calculate} testId="calculateDelivery" />}
        keyboardType={site.estimates?.inputSettings?.keyboard}
        maxLength={site.estimates?.inputSettings?.inputLength}
        autoCapitalize="characters"
        autoCorrect={false}
        autoCompleteType="postal-code"
        testId="deliveryPostcode"
      />
      <DeliveryPrice store={store} isLarge />
    </>
  )
})

/**
 * How many leading characters decide whether two postcodes count as the same area.
 */
const AREA_LENGTH = 3

const OrderedDelivery = observer(function OrderedDelivery({ store }: { store: AddDeliveryStore }) {
  const { postcode, quote, price } = store
  const ordered = quote?.estimate?.selectedZipCode ?? ''
  // The estimate may name only the first part of a postcode. LS1 against LS1 4DY agrees in three
  // characters, so the full postcode is shown; YO31 against it differs, so YO31 is shown. Before
  // an estimate has come, nothing counts as elsewhere.
  const isElsewhere = !!ordered && ordered.slice(0, AREA_LENGTH) !== postcode.slice(0, AREA_LENGTH)
  return (
    <>
      <FactPairs facts={[{ name: translate('registration.postcode'), value: isElsewhere ? ordered : postcode }]} />
      {quote ? <DeliveryPrice store={store} isLarge /> : <Text color="textMuted">{translate('global.deliveryEstimateZIP')}</Text>}
      {/* Without it the delivery can neither be moved nor taken back. */}
      {quote?.estimate && !price && <BrandButton kind="quiet" text={translate('epay.tryAgain')} onSubmit={() => void store.open()} />}
    </>
  )
})
