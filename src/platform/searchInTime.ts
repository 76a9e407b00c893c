import { inTime } from './inTime'

/** A device that searches longer for its position finds none indoors, and a browser may leave its question open for ever. */
const LONGEST_SEARCH = 20_000

/** For a search of the device's position that somebody waits for. */
export const searchInTime = <Result>(search: Promise<Result>) => inTime(search, LONGEST_SEARCH)
