/*
 * Builds the equipment sheet of a vehicle by combining the lot's own model, trim, drive and colour
 * with a fixed set of equipment that is the same for each lot.
 */
import type { Lot } from '../data/lots'
import { Refused } from '../server/exchange'

/** What the factory put into a vehicle. */
export function buildSheet(lot: Lot | undefined) {
  // Callers may pass the result of a lookup straight in, as a missing lot ends in a 404.
  if (!lot) throw new Refused(404, { errorId: 'NO_BUILD_SHEET' })
  const { model } = lot
  // installed is true unless given, and may also be a text such as 'Optional'.
  const item = (description: string, category: string, installed: boolean | string = true) =>
    ({ description, categories: [{ categoryName: category }], installed })
  // Only the heated seats vary by lot number: 1002 has them, 1003 does not.
  return {
    vin: lot.vin,
    year: lot.year,
    make: model.make,
    model: model.model,
    trim: lot.trim,
    equipment: {
      standard: {
        Audio: [item('Radio with six speakers', 'Audio')],
        'Safety Features': [item('Anti-lock braking system', 'Brakes'), item('Front and side airbags', 'Airbags')],
      },
      genericEquipment: { Comfort: [item('Air conditioning', 'Climate'), item('Cruise control', 'Convenience', 'Optional')] },
    },
    technicalSpecification: { engineSize: model.engine, drive: lot.drive, transmission: lot.transmission, fuel: lot.fuel },
    engines: [{ engine: model.engine, cylinders: model.cylinders, fuel: lot.fuel }],
    styles: [{ trim: lot.trim, bodyStyle: model.body, driveType: lot.drive }],
    factoryOptions: [
      { headerName: 'PAINT', primaryDesc: `${lot.colour.name} METALLIC`, installed: true },
      { headerName: 'SEATS', primaryDesc: 'HEATED FRONT SEATS', secondaryDesc: 'Includes driver memory', installed: lot.number % 2 === 0 },
    ],
  }
}
