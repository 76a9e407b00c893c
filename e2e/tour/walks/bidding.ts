/*
 * Opens lots in one state after another and, where the bar's button can be pressed, what it leads
 * to. The steps inside an if go on from the sheet that barAndSheet left open. Lots are looked up
 * just before they are needed, because a bid placed earlier can change what findLot returns. Some
 * steps also alter a lot's data directly, which is why they come late.
 */
import type { Lot } from '../../../sandbox/data/lots'
import type { Standing } from '../../../sandbox/data/world'
import type { Tour, Walk } from '../Tour'

/**
 * With a current bid of 5000, 6000 is too little and 6001 enough. The default test of findLot
 * draws the same line from the other side, so such lots must be asked for.
 */
const canBeBought = ({ buyNow, currentBid, sealed }: Lot) => !sealed && buyNow > currentBid + 1000
const isByOwner = (lot: Lot) => lot.byOwner && !lot.offers.size && canBeBought(lot)

/** The bar of a lot and what it opens; false where this site has no such lot. */
async function barAndSheet(t: Tour, name: string, lot: Lot | undefined): Promise<boolean> {
  // The result tells only that there was a lot: a step that fails is noted by the tour, and true
  // is still returned.
  if (!lot) return false
  await t.step(name, () => t.openLot(lot))
  const button = t.control('bidBarButton')
  // Visibility comes first because isEnabled would wait for a button that is not there until it
  // timed out.
  if ((await button.isVisible()) && (await button.isEnabled())) await t.step(`${name}-sheet`, () => button.click())
  return true
}

/** Each state of bidding: the bar, the sheet, and the steps that ask for a confirmation. */
export const walk: Walk = {
  async go(t) {
    await t.signIn('anna')
    const amount = t.page.getByTestId('bidTextInputBox').filter({ visible: true }).last()
    if (await barAndSheet(t, 'new', t.findLot('open', 'NEVERBID'))) {
      await t.step('new-too-low', async () => {
        await amount.fill('1')
        await t.tap('maxBidButton')
      })
      await t.step('confirm-bid', async () => {
        await amount.fill('24000')
        await t.tap('maxBidButton')
      })
      await t.step('confirm-bid-increments', () => t.tap('bidIncrementInfo'))
      // Leaves the increments so that confirmCommitment can be tapped next.
      await t.tap('sheetBack')
      await t.step('bid-placed', async () => {
        await t.tap('confirmCommitment')
        await t.control('closeOutcome').waitFor()
      })
    }
    if (await barAndSheet(t, 'buy-now', t.findLot('open', 'NEVERBID', canBeBought))) {
      await t.step('confirm-purchase', () => t.tap('buyItNowButton'))
    }
    if (await barAndSheet(t, 'offer', t.findLot('open', 'NEVERBID', isByOwner))) {
      await t.step('confirm-offer', () => t.tap('makeAnOfferButton'))
    }
    await barAndSheet(t, 'sealed', t.findLot('open', 'NEVERBID', ({ sealed }) => sealed))
    const states: [string, Parameters<Tour['findLot']>[0], Standing][] = [
      ['winning', 'open', 'WINNING'],
      ['outbid', 'open', 'OUTBID'],
      ['live', 'live', 'NEVERBID'],
      ['upcoming', 'upcoming', 'NEVERBID'],
      ['countered', 'sold', 'SELLER COUNTERED'],
      ['awaiting-seller', 'sold', 'AWAITING SELLER RESPONSE'],
      ['awaiting-approval', 'sold', 'AWAITING APPROVAL'],
      ['declined', 'sold', 'SELLER DECLINED'],
      ['payment-due', 'sold', 'PAYMENT DUE'],
      ['paid', 'sold', 'PAID'],
      ['lost', 'sold', 'OUTBID'],
      ['sold-to-another', 'sold', 'NEVERBID'],
    ]
    // Accepting every lot lets sealed ones and those with byOwner count too. A state without a lot
    // is passed over.
    for (const [name, state, standing] of states) await barAndSheet(t, name, t.findLot(state, standing, () => true))
    const bought = t.findLot('sold', 'PAYMENT DUE', () => true)
    if (bought) {
      // Comes after the loop, so that the payment-due picture is taken before this lot is sealed.
      await t.step('sealed-bought', async () => {
        bought.sealed = true
        await t.openLot(bought)
      })
    }
    const beaten = t.findLot('open', 'OUTBID', () => true)
    if (beaten) {
      await t.step('outbid-at-once', async () => {
        // Somebody is ready to pay more than is suggested here.
        beaten.maxBids.set(beaten.highBidder!, 90_000)
        await t.openLot(beaten)
        // On a tablet maxBidButton is tapped without opening a sheet first.
        if (!t.isTablet) await t.tap('bidBarButton')
        await t.tap('maxBidButton')
        await t.tap('confirmCommitment')
        await t.control('closeOutcome').waitFor()
      })
    }
    await t.signIn('licence')
    await barAndSheet(t, 'no-licence', t.findLot('open', 'NEVERBID'))
  },
}
