/*
 * Builds one complete SVG picture of a lot from the lot and the name of a view. The plain fill,
 * the interior and the engine need no camera and are settled first. For the other views a camera
 * position is chosen from the body and the view, and the yard and the vehicle are both drawn
 * through that one camera, so that they agree in perspective.
 */
import type { Lot } from '../data/lots'
import { boatPicture } from './boatPicture'
import { Camera, type Point, type View } from './camera'
import { carPicture } from './carPicture'
import { shapeOf } from './carShape'
import { dentsOf } from './damage'
import { enginePicture, interiorPicture } from './insidePictures'
import { motorcyclePicture } from './motorcyclePicture'
import { yardBackground } from './yardBackground'

/** Shades that the drawings share; blurs grow with the picture. */
const definitions = (width: number) => `<linearGradient id="glass" x2=".3" y2="1"><stop stop-color="#93a9b8"/><stop offset=".45" stop-color="#3b4954"/><stop offset="1" stop-color="#1a2127"/></linearGradient>
<linearGradient id="lamp" x2="0" y2="1"><stop stop-color="#fdfefe"/><stop offset="1" stop-color="#aebccb"/></linearGradient>
<linearGradient id="tail" x2="0" y2="1"><stop stop-color="#d8434a"/><stop offset="1" stop-color="#8c1620"/></linearGradient>
<filter id="soft" x="-20%" y="-40%" width="140%" height="180%"><feGaussianBlur stdDeviation="${width / 107}"/></filter>
<filter id="near" x="-20%" y="-40%" width="140%" height="180%"><feGaussianBlur stdDeviation="${width / 320}"/></filter>
<filter id="far"><feGaussianBlur stdDeviation="${width / 430}"/></filter>`

/** Degrees from the nose at which each picture is taken. */
const ANGLES: Record<string, number> = { small: 38, front: 36, side: 88, rear: 148 }

function photographer(lot: Lot, view: string): View {
  const { body } = lot.model
  const frame = /^turn_(\d)$/.exec(view)?.[1]
  // The turn views go round in steps of 45 degrees from 20, so turn_3 stands at 155. The digit is
  // tested as text, so 0 counts as a frame too. A name missing from ANGLES gets the front angle.
  const azimuth = frame ? Number(frame) * 45 + 20 : ANGLES[view] ?? ANGLES.front!
  if (body === 'motorcycle') {
    if (view === 'damage') return { azimuth: 62, distance: 2.6, height: 1.2, target: [0.35, 0, 0.65], zoom: 1.25 }
    return { azimuth: azimuth + (view === 'side' ? 0 : 14), distance: 4.6, height: 1.35, target: [0, 0.1, 0.56], zoom: 1.62 }
  }
  if (body === 'boat') return { azimuth: view === 'damage' ? 78 : azimuth, distance: view === 'damage' ? 6 : 9.4, height: 2.5, target: [0.3, 0, 0.8], zoom: view === 'side' ? 1.35 : 1.62 }
  const shape = shapeOf(body)
  if (view === 'damage') {
    // Only the first dent is aimed at, so the order in which dentsOf lists them matters here.
    // Kinds without dents get a fixed spot towards the nose.
    const [dent] = dentsOf(lot.damage.kind, shape, lot.number)
    const at: Point = dent ? [dent.at[0] * 0.85, dent.at[1] * 0.6, dent.at[2]] : [shape.length * 0.3, shape.halfWidth * 0.5, 0.8]
    // A sedan hit in front has at[0] = 2.375 * 0.85, about 2.02, and is seen from 42 degrees; hits
    // near the middle are seen from 78.
    return { azimuth: at[0] > 0.8 ? 42 : at[0] < -0.8 ? 140 : 78, distance: 4.6, height: 1.7, target: at, zoom: 1.35 }
  }
  // Longer and taller bodies move the camera back: a sedan gives 4.75 * 1.05 + 0.05 * 1.1 = 5.04,
  // so a distance of about 9.6.
  const reach = shape.length * 1.05 + (shape.height - 1.4) * 1.1
  return { azimuth, distance: reach * 1.9, height: 1.9, target: [0, 0, shape.height * 0.46], zoom: 1.85 }
}

/** One picture of a lot. All pictures of a lot show the same vehicle with the same damage in the same yard. */
export function drawLot(lot: Lot, view: string, { large = false, plain = false }): string {
  const small = view === 'small'
  const [width, height] = small ? [320, 240] : [960, 720]
  // With large only the outer size doubles; the viewBox stays, so the content keeps its
  // coordinates.
  const frame = (content: string) =>
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}" width="${large ? width * 2 : width}" height="${large ? height * 2 : height}">${content}</svg>`
  if (plain) return frame(`<rect width="100%" height="100%" fill="${lot.colour.paint}"/>`)
  if (view.startsWith('interior')) return frame(interiorPicture(lot))
  if (view === 'engine') return frame(enginePicture(lot))
  const camera = new Camera(photographer(lot, view), width, height)
  const { body } = lot.model
  const vehicle = body === 'motorcycle' ? motorcyclePicture(lot, camera) : body === 'boat' ? boatPicture(lot, camera) : carPicture(lot, camera, !small)
  return frame(`${definitions(width)}${yardBackground(lot.yard.number, lot.number, camera, width, height)}<g stroke-width="${small ? 0.5 : 0.8}">${vehicle}</g>`)
}
