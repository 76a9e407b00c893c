import { readDevicePosition } from './devicePosition'
import { inTime } from './inTime'

/** A device that searches longer for its position finds none indoors, and a browser may leave its question open for ever. */
const LONGEST_SEARCH = 20_000

/** Where the device is, for somebody who waits for it. */
export const findDevicePosition = () => inTime(readDevicePosition(), LONGEST_SEARCH)
