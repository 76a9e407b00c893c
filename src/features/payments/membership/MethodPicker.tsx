/*
 * Lets the member switch between the methods on file and the types of a new one. The chosen method
 * lives in the store and changes through `onChoose`; this component keeps just the wish to see the
 * new types. It also tells the store the visitor's country.
 */
import { observer } from 'mobx-react-lite'
import { useEffect, useState } from 'react'
import { i18n } from '../../../i18n/i18n'
import { useAppState } from '../../../state/appStateStore'
import { BrandButton } from '../../../ui/BrandButton'
import { Card } from '../../../ui/Card'
import { MethodRow } from '../../../ui/MethodRow'
import { MethodMark } from '../methods/MethodMark'
import { PaymentTypeField } from '../methods/PaymentTypeField'
import { hasExpired, methodTexts } from '../methods/savedMethodRecord'
import { useVisitorCountry } from '../methods/useVisitorCountry'
import type { MembershipPaymentStore } from './MembershipPaymentStore'
import type { MembershipMethod } from './paymentEvent'

const { translate } = i18n

interface MethodPickerProps {
  store: MembershipPaymentStore
  /** The form of a new card has them, where it is open. */
  hasTypes: boolean
  /**
   * A method on file comes with its `saved` record, a new one with its code alone. That difference
   * helps to decide which list is shown.
   */
  onChoose: (method: MembershipMethod) => void
}

/** With what is paid: a method on file, or a new one of some type. */
export const MethodPicker = observer(function MethodPicker({ store, hasTypes, onChoose }: MethodPickerProps) {
  const { saved, firstSaved, method, fields: { types } } = store
  const [isNew, setIsNew] = useState(false)
  // The flag is true where the site allows wire transfers but its membership payments do not list
  // `WIRE`.
  const country = useVisitorCountry(useAppState(({ siteConfig }) => !!siteConfig.enableWireTransfer && !siteConfig.membershipPayments?.includes('WIRE')))
  useEffect(() => store.locate(country), [store, country])
  // A chosen method on file shows its list even after `isNew` was set. With one on file and
  // nothing chosen from it, the list shows until the member asks for a new method.
  const showsSaved = Boolean(method.saved || (firstSaved && !isNew))
  const change = () => {
    // The `choose` of the payment form does nothing while a payment is under way. Without the same
    // check here, `isNew` would turn while the method stayed.
    if (store.isUnderWay) return
    setIsNew(showsSaved)
    // Leaving the list picks the first type on offer, which clears `saved`; coming back picks the
    // first method on file.
    onChoose(showsSaved || !firstSaved ? { code: types[0] } : firstSaved)
  }
  return (
    <>
      {showsSaved ? (
        <Card lines>
          {saved.map((each) => {
            const { memberPaymentMethodId: id, paymentAccountType: code, cardType } = each
            return (
              <MethodRow
                key={id}
                {...methodTexts(each)}
                mark={<MethodMark code={code} brand={cardType} faded={hasExpired(each)} />}
                chosen={method.saved?.memberPaymentMethodId === id}
                disabled={hasExpired(each)}
                onPress={() => onChoose({ code, saved: each })}
                testId={`method_${id}`}
              />
            )
          })}
        </Card>
      ) : (
        hasTypes && (
          <Card>
            <PaymentTypeField types={types} chosen={method.code} onChoose={(code) => onChoose({ code })} />
          </Card>
        )
      )}
      {firstSaved && (
        <BrandButton kind="plain" small text={translate(showsSaved ? 'payment.useDifferentMethod' : 'payment.payUsingSavedMethod')} onSubmit={change} testId="otherMethods" />
      )}
    </>
  )
})
