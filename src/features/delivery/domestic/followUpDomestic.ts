/*
 * Finds out what became of an order or cancellation that got no clear answer, by reading the
 * delivery's details, and puts the result into words for the member.
 */
import { i18n } from '../../../i18n/i18n'
import type { TextName } from '../../../i18n/textKey'
import { lotNumberText } from '../../../lots/lotNumberText'
import { billingService } from '../../../services/billingService'
import type { FollowUp } from '../../../state/requests/unansweredRequests'

/** A delivery within the United States that was ordered or taken back. */
export interface DomesticNote {
  lotNumber: number
  lotYardNumber: number
  quoteId?: number | string
  isCancellation: boolean
}

/**
 * An answer without details counts as not ordered; a failed request is thrown on to the caller.
 */
export async function isDomesticOrdered({ lotNumber, quoteId = '', lotYardNumber }: Omit<DomesticNote, 'isCancellation'>): Promise<boolean> {
  const { data } = await billingService.orderDeliveryDetails(lotNumber, quoteId, lotYardNumber)
  return data?.deliveryStatus === 'ORDERED'
}

const words = (key: TextName<'domesticDelivery'>, lotNumber: number) => i18n.translate(`domesticDelivery.${key}`).replace('{}', String(lotNumber))

export const followUpDomestic: FollowUp<DomesticNote> = async ({ facts }, isSettled) => {
  const { lotNumber, isCancellation } = facts
  // Done means ordered for an order and not ordered for a cancellation: a cancelled delivery gives
  // false !== true, hence done.
  const isDone = (await isDomesticOrdered(facts)) !== isCancellation
  // Nothing is said yet, as the request may still take effect.
  if (!isDone && !isSettled) return undefined
  const text = isDone ? words(isCancellation ? 'cancelled' : 'ordered', lotNumber) : isCancellation ? i18n.translate('global.notCarriedOut') : words('orderFailed', lotNumber)
  return { title: lotNumberText(lotNumber), text }
}
