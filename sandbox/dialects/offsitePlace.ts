import type { Lot } from '../data/lots'

/** Where a lot stands that is sold away from the yard. */
export const storageOf = ({ yard, number }: Lot) =>
  ({ name: `${yard.city} Storage`, address: `${200 + (number % 700)} Depot Road`, phone: `555 ${1000 + (number % 9000)}` })

/** The same under the names of the lots service, with the hours for visitors. */
export function offsitePlace(lot: Lot) {
  const { yard } = lot
  const place = storageOf(lot)
  const days = ['Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday', 'Saturday', 'Sunday']
  return {
    ...Object.fromEntries(['vehicle', 'location'].flatMap((part) => [
      [`${part}Name`, place.name], [`${part}Address1`, place.address], [`${part}Address2`, ''], [`${part}City`, yard.city],
      [`${part}State`, yard.stateCode], [`${part}Zip1`, yard.zip], [`${part}Zip2`, ''], [`${part}AreaCode`, '555'],
      [`${part}PhoneNumber`, place.phone], [`${part}Contact`, 'Front desk'],
    ])),
    ...Object.fromEntries(days.flatMap((day, index) => [
      [`startPrev${day}`, index < 5 ? '09:00 AM' : 'N/A'], [`endPrev${day}`, index < 5 ? '04:00 PM' : 'N/A'],
    ])),
  }
}
