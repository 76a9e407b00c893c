/**
 * Makes requests fail on purpose:
 *
 *     POST /sandbox/failures {"path": "/srch/", "status": 503, "times": 1}
 *
 * `path` is the beginning of a path, without the host's part. What happens then:
 * `status` (with `body`) answers in place of the service, `delay` waits that many milliseconds first, `lost` does the
 * work but closes the connection without an answer, `expired` ends the member's session first. `times` counts down;
 * without it the failure stays. DELETE /sandbox/failures takes all back, POST /sandbox/reset also restores the data.
 * POST /sandbox/bank-checks ends the checks of new bank accounts, which otherwise take a minute.
 * POST /sandbox/sparse writes all answers as some services do, with `null` for what is empty; {"sparse": false} ends it.
 * GET /sandbox/requests lists what was received since then.
 */
export interface Failure {
  path: string
  method?: string
  status?: number
  body?: unknown
  delay?: number
  lost?: boolean
  expired?: boolean
  times?: number
}

export function readFailure(value: any): Failure | null {
  const number = (entry: unknown) => entry === undefined || (typeof entry === 'number' && entry >= 0)
  const valid = typeof value?.path === 'string' && value.path.startsWith('/')
    && (value.status === undefined || (Number.isInteger(value.status) && value.status >= 200 && value.status <= 599))
    && number(value.delay) && number(value.times)
  return valid ? { ...value } : null
}

export class Failures {
  private list: Failure[] = []

  add = (failure: Failure) => void this.list.push(failure)
  clear = () => void (this.list = [])

  /** The failure for a request, counted as used. */
  take(method: string, path: string): Failure | undefined {
    const failure = this.list.find((entry) => path.startsWith(entry.path) && (!entry.method || entry.method === method))
    if (failure?.times !== undefined) {
      failure.times -= 1
      if (failure.times <= 0) this.list.splice(this.list.indexOf(failure), 1)
    }
    return failure
  }
}
