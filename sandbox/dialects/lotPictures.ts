import type { Lot } from '../data/lots'

const VIEWS = ['front', 'side', 'rear', 'damage', 'interior', 'engine'] as const

/** Addresses of a lot's pictures, without a scheme. */
export function lotPictures(address: string, lot: Lot) {
  const base = `${address}/pictures/${lot.number}`
  return {
    small: `${base}/small.svg`,
    views: VIEWS.slice(0, lot.model.body === 'motorcycle' ? 4 : VIEWS.length).map((view) => ({
      url: `${base}/${view}.svg`, hdUrl: `${base}/${view}.svg?size=large`,
    })),
    interior360: `${base}/interior-360.svg`,
    /** The first frame of a turn around the vehicle, and how many there are. */
    exterior360: { url: `${base}/turn_0.svg`, frameCount: 8 },
  }
}
