/*
 * Connects the code field, the lot page's store and the price query. Typing writes the text to the
 * store and takes back `isAsked`; `calculate` sets it, which enables the query for a valid code
 * and a lot that is carried. On each render `answer` reduces all this to one state to show.
 */
import { useQuery } from '@tanstack/react-query'
import { i18n } from '../../../i18n/i18n'
import type { LotRecord } from '../../../lots/lotRecord'
import { useQueryScope } from '../../../shell/useQueryScope'
import type { SiteDefinition } from '../../../site/siteDefinition'
import { trackingActions } from '../../../state/analytics/trackingActions'
import { appStateStore } from '../../../state/appStateStore'
import { authStore } from '../../../state/member/authStore'
import type { TextInputFieldProps } from '../../../ui/TextInputField'
import { useLotPage } from '../lotPage'
import { deliveryFailure, isCarried, isDeliveryCode, ownDeliveryCode } from './deliveryCode'
import { loadDeliveryEstimate } from './loadDeliveryEstimate'

type DeliveryAnswer = { kind: 'unasked' | 'loading' } | { kind: 'problem'; text: string } | { kind: 'price'; price: number }

const problem = (text: string): DeliveryAnswer => ({ kind: 'problem', text })

/** What it costs to have the lot brought to a place: the field that names it, and the answer. Whoever shows them is an `observer`. */
export function useDeliveryEstimate(lot: LotRecord, site: SiteDefinition) {
  const member = authStore.getUserDetails()
  const { store } = useLotPage()
  // The default applies only while `typed` is undefined. A field that was emptied holds '' and
  // stays empty.
  const { typed = ownDeliveryCode(member, site), isAsked } = store.delivery
  const code = typed.trim()
  const isValid = isDeliveryCode(code, site, member)
  const { lotNumber } = lot
  // The code is part of the key, so each code has its own result. Nothing is requested while
  // somebody types, because `isAsked` is false until `calculate` runs.
  const estimate = useQuery({
    ...useQueryScope('deliveryEstimate', lotNumber, code),
    queryFn: () => loadDeliveryEstimate(code, lot, site),
    enabled: isAsked && isValid && isCarried(lot, site),
  })

  const calculate = () => {
    // Comes before the checks, so that pressing with an empty field brings up the request for a
    // code.
    store.changeDelivery({ isAsked: true })
    if (!isValid || !isCarried(lot, site)) return
    // After a failure the key and `enabled` are unchanged, so setting `isAsked` again would not
    // start a new request.
    if (estimate.isError) void estimate.refetch()
    appStateStore.dispatch(trackingActions.trackLocationDeliveryEstimates({ lot_number: lotNumber }))
  }

  // The order matters. A wrong code is reported even unasked: '7525' where five characters are
  // needed is a problem at once, while an empty field stays 'unasked' until the button is pressed.
  // Carriage comes before the query's state, because a disabled query has no data and would read
  // as a failed request.
  function answer(): DeliveryAnswer {
    if (!isValid && (code || isAsked)) return problem(i18n.translate(code ? 'estimate.invalidZIP' : 'global.enterValidZipCode'))
    if (!isAsked) return { kind: 'unasked' }
    if (!isCarried(lot, site)) return problem(i18n.translate('global.noDelivery'))
    // `isFetching` is true for repeated requests too, so a retry shows the wheel instead of the
    // old failure.
    if (estimate.isFetching) return { kind: 'loading' }
    const { errorObject, selectedZipCode, markupPrice } = estimate.data ?? { errorObject: 'global.requestFailed' }
    if (errorObject) return problem(deliveryFailure(errorObject, selectedZipCode))
    // A price of 0 counts as no price, just like a missing one.
    return markupPrice ? { kind: 'price', price: markupPrice } : problem(deliveryFailure('transportation.unavailable.text.lotDetails', selectedZipCode ?? code))
  }

  const field = {
    inputText: typed,
    onChange(text) {
      const capitals = text.trimStart().toUpperCase()
      // Any edit withdraws the question, so an answer to the former code doesn't stand beside the
      // new one.
      store.changeDelivery({ isAsked: false, typed: site.estimates?.configType === 'UK' ? i18n.writePostcodeUK(capitals) : capitals })
    },
    onSubmitEditing: calculate,
    keyboardType: site.estimates?.inputSettings?.keyboard,
    maxLength: site.estimates?.inputSettings?.inputLength,
    autoCapitalize: 'characters',
    autoCorrect: false,
    autoCompleteType: 'postal-code',
    testId: 'deliveryCode',
  } satisfies TextInputFieldProps

  return { code, isValid, field, calculate, answer: answer() }
}
