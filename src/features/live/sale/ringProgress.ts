/** A lot ends a little before its ring's time, as the auctioneer's does. */
const RING_SHARE = 0.96
/** Shares of the time that the quarters of the ring take: it empties fast at first. */
const QUARTERS = [0.1, 0.2, 0.3, 0.4]

/** When nine tenths of the ring are gone, as a share of its seconds. */
const WARNING_SHARE = RING_SHARE * (0.6 + 0.4 * 0.6)

export const warningAt = ({ since, seconds }: { since: number; seconds: number }) => since + seconds * 1000 * WARNING_SHARE

/** How much of the ring is gone, from 0 to 1. */
export function ringProgress(elapsed: number, seconds: number): number {
  let rest = seconds > 0 ? Math.max(0, elapsed) / (seconds * 1000 * RING_SHARE) : 1
  let progress = 0
  for (const quarter of QUARTERS) {
    progress += 0.25 * Math.min(1, rest / quarter)
    rest -= quarter
    if (rest <= 0) break
  }
  return progress
}
