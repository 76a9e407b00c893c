import { i18n } from '../../i18n/i18n'
import type { TextKey } from '../../i18n/textKey'
import { lotNumberText } from '../../lots/lotNumberText'
import { appStateStore } from '../../state/appStateStore'
import type { FollowUp } from '../../state/requests/unansweredRequests'
import type { DeliveryNote } from '../delivery/AddDeliveryStore'
import { isDeliveryOrdered } from './isDeliveryOrdered'

type Wish = DeliveryNote['wish']

/** Texts by what was wanted, where there is a delivery now and where there is none. */
const TEXTS: Record<Wish, Record<'ordered' | 'none', TextKey>> = {
  order: { ordered: 'addDelivery.successDelivery', none: 'addDelivery.unableToProcesss' },
  // To which of the two addresses, the list does not say.
  move: { ordered: 'addDelivery.unknown', none: 'addDelivery.onlyCancelled' },
  cancel: { ordered: 'addDelivery.unableToProcesss', none: 'addDelivery.deliveryCancelled' },
}

/** What Lots Won says of a delivery that was ordered, moved or taken back. */
export const followUpDelivery: FollowUp<DeliveryNote> = async ({ facts: { lotNumber, wish } }, isSettled) => {
  const isOrdered = await appStateStore.dispatch(isDeliveryOrdered(lotNumber))
  const isDone = wish !== 'move' && isOrdered === (wish === 'order')
  if (!isDone && !isSettled) return undefined
  if (isOrdered === undefined) return { title: lotNumberText(lotNumber), text: i18n.translate('addDelivery.unknown') }
  const isKnown = wish !== 'move' || !isOrdered
  return { title: lotNumberText(lotNumber), text: i18n.translate(TEXTS[wish][isOrdered ? 'ordered' : 'none']), isDone: isKnown ? isDone : undefined }
}
