import type { Lot } from '../data/lots'

export const VIEWS = ['front', 'side', 'rear', 'damage', 'interior', 'engine'] as const
export type View = (typeof VIEWS)[number]

/** Addresses of a lot's pictures, without a scheme. */
export function lotPictures(address: string, lot: Lot) {
  const base = `${address}/pictures/${lot.number}`
  return {
    small: `${base}/small.svg`,
    views: VIEWS.filter((view) => view !== 'engine' || !['motorcycle', 'truck'].includes(lot.model.body)).map((view) => ({
      url: `${base}/${view}.svg`, hdUrl: `${base}/${view}.svg?size=large`,
    })),
    interior360: `${base}/interior-360.svg`,
    /** Frames of a turning picture: the name before the number, and how many there are. */
    exterior360: { url: `${base}/turn`, frameCount: 8 },
  }
}
