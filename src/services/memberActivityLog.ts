import { asMember } from './httpClient'
import { sprocGateway } from './sprocGateway'

/** The back office reads ten numbers and ten texts, each by its place. */
const inTen = <Value>(values: readonly (Value | undefined)[], none: Value) =>
  Array.from({ length: 10 }, (_, index) => values[index] || none)

/** Nobody waits for the record, and what the member does goes on without it. */
function write(action: string, subAction: string, siteCode = '', numbers: number[], texts: (string | undefined)[] = []) {
  const values = [action, ...inTen(numbers, 0), ...inTen(texts, ''), siteCode, subAction]
  sprocGateway.executeSproc('EM230SQL', values, asMember).catch(() => {})
}

interface AuctionVisit {
  buyerNumber?: number
  yardNumber: number
  /** As digits: 20260131 */
  date: number
  auctionToken?: string
  lane: string
  deviceName: string
}

/** What members do, for the back office; the global stack keeps a log of its own. `siteCode` is `brandedEmailSiteCode`. */
export const memberActivityLog = {
  log_addToWatchlist: (siteCode: string | undefined, memberId = 0, lotNumber: number) =>
    write('MBRWL', 'MW01', siteCode, [memberId, lotNumber]),
  log_joinAuction: (siteCode: string | undefined, visit: AuctionVisit) => {
    const { buyerNumber = 0, yardNumber, date, auctionToken, lane, deviceName } = visit
    write('AUCMJ', 'AU01', siteCode, [buyerNumber, yardNumber, date], [auctionToken, lane, deviceName, `${yardNumber}${lane}`])
  },
}
