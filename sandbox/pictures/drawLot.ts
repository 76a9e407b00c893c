import type { Lot } from '../data/lots'

export function drawLot(lot: Lot, _view: string, _large: boolean): string {
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 640 480"><rect width="640" height="480" fill="#cfd8e3"/><rect y="330" width="640" height="150" fill="#8d9196"/><rect x="110" y="240" width="420" height="100" rx="30" fill="${lot.colour.paint}"/><rect x="210" y="180" width="230" height="80" rx="30" fill="${lot.colour.paint}"/><circle cx="200" cy="340" r="38"/><circle cx="440" cy="340" r="38"/></svg>`
}
