import type { HttpFailure } from './httpClient'

/** Of the numbers for refusals, these two say that the service had no time, not what it makes of the request. */
const NO_TIME = [408, 429]

/** Whether nothing was decided about a request: no service has answered, or none that could look at it. */
export const isOutage = ({ status = 0 }: HttpFailure): boolean => !status || status >= 500 || NO_TIME.includes(status)
