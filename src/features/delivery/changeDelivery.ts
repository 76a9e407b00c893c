import type { Verdict } from '../../state/requests/judgeAnswer'

/** What is true about the delivery of a lot afterwards. */
export type DeliveryOutcome =
  | 'ordered'
  /** An earlier delivery stands as it was. */
  | 'kept'
  /** There is none, or none any more. */
  | 'none'
  | 'unknown'

interface DeliverySteps {
  /** Gives the number of the address; nothing when it is not certain that it was saved. */
  address: () => Promise<number | undefined>
  /** Takes back an earlier delivery, where there is one. */
  cancel?: () => Promise<Verdict>
  order: (locationKey: number) => Promise<Verdict>
  /** What Lots Won says; nothing when it cannot be read. */
  isOrdered: () => Promise<boolean | undefined>
}

/**
 * Orders a delivery, in place of an earlier one if there is one. These requests cannot be taken back together, so each
 * goes out only when the one before it is known to be done. A request that was refused or got no answer may have been
 * carried out all the same: the list shows that. A first delivery is only ordered while the list shows none, or another
 * one, to another address, would be taken for it.
 */
export async function changeDelivery({ address, cancel, order, isOrdered }: DeliverySteps): Promise<DeliveryOutcome> {
  const settled = async (verdict: Verdict, hasWorked: boolean) =>
    verdict === 'done' || (await isOrdered()) === hasWorked ? 'done' : verdict

  if (!cancel) {
    const hasDelivery = await isOrdered()
    if (hasDelivery !== false) return hasDelivery ? 'kept' : 'none'
  }
  const locationKey = await address()
  if (!locationKey) return cancel ? 'kept' : 'none'
  if (cancel) {
    const verdict = await settled(await cancel(), false)
    if (verdict !== 'done') return verdict === 'refused' ? 'kept' : 'unknown'
  }
  const verdict = await settled(await order(locationKey), true)
  if (verdict !== 'done') return verdict === 'refused' ? 'none' : 'unknown'
  return 'ordered'
}
