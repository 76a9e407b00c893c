import type { Lot } from '../data/lots'

const VIEWS = ['front', 'side', 'rear', 'damage', 'interior', 'engine'] as const

/** Some British yards take more pictures than members may see. */
const viewsOf = ({ number, site, model }: Lot): readonly string[] =>
  ['motorcycle', 'boat'].includes(model.body) ? VIEWS.slice(0, 4) : site.code === 'QXVLUK' && number % 25 === 0 ? [...VIEWS, ...VIEWS] : VIEWS

/** Where live lots have their pictures below the host that holds them. */
export const PICTURE_PATH = '/website/data/pix'

/** The host that a path leads to; some lots have whole addresses instead. */
export const pictureHolder = ({ number }: Lot): 'objectStore' | 'imageHost' | undefined =>
  (['objectStore', 'imageHost', undefined] as const)[number % 3]

/** Addresses of a lot's pictures, without a scheme. */
export function lotPictures(address: string, lot: Lot) {
  const base = `${address}/pictures/${lot.number}`
  return {
    small: `${base}/small.svg`,
    views: viewsOf(lot).map((view, index) => ({
      url: `${base}/${view}.svg?picture=${index + 1}`, hdUrl: `${base}/${view}.svg?size=large&picture=${index + 1}`,
    })),
    interior360: `${base}/interior-360.svg`,
    /** The first frame of a turn around the vehicle, and how many there are. */
    exterior360: { url: `${base}/turn_0.svg`, frameCount: 8 },
  }
}
