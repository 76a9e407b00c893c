import { logFailure } from '../../../platform/logFailure'
import type { HttpFailure } from '../../../services/httpClient'
import { queryClient } from '../../../services/queryClient'
import { ycsService, type WalkInRequest } from '../../../services/ycsService'
import { safeRequest } from '../../../state/requests/safeRequest'

type ReservationEnd =
  | { is: 'reserved'; uid: string }
  | { is: 'refused'; answer: HttpFailure }
  /** Nobody knows; asked once more, it looks first whether the place is there. */
  | { is: 'unknown' }
  /** Nothing was sent. */
  | { is: 'notSent'; error: unknown }

/** Reserves one place in the queue, however often it is asked to. */
export class Reservation {
  /** The requests that stood before the one whose answer was lost. */
  private earlier?: ReadonlySet<string> | 'unknown'
  /** The one that was asked for: the form may still be there when its place has been reserved. */
  private reserved?: ReservationEnd

  constructor(private readonly email: string) {}

  /** `isOpen`: those alone that nobody has dealt with yet. */
  private async read(isOpen = false): Promise<string[]> {
    const { data } = await ycsService.getRequests(this.email)
    return data.filter(({ requestStatus }) => !isOpen || requestStatus === 'Open').map(({ uniqId }) => uniqId)
  }

  /** Nothing when somebody else has signed in meanwhile, or the same is being asked for already. */
  async ask(request: WalkInRequest): Promise<ReservationEnd | undefined> {
    if (this.reserved) return this.reserved
    const end = await this.send(request)
    if (end?.is === 'reserved') this.reserved = end
    return end
  }

  private async send(request: WalkInRequest): Promise<ReservationEnd | undefined> {
    const { earlier } = this
    let known: string[] | undefined
    try {
      known = await this.read()
      const arrived = earlier === 'unknown' ? (await this.read(true))[0] : earlier && known.find((uid) => !earlier.has(uid))
      if (arrived) return { is: 'reserved', uid: arrived }
    } catch (error) {
      logFailure('The visits could not be read', error)
      // Only after a lost answer they tell whether the place is there already.
      if (earlier) return { is: 'notSent', error }
    }

    let uid: string | undefined
    const outcome = await safeRequest({
      kind: 'visit',
      subject: `visits:${this.email}`,
      isStillWanted: 'harmless',
      send: () => ycsService.saveWalkIn(request),
      proof: ({ data }) => !!data?.uniqId || undefined,
      readAgain: async ({ result }) => {
        if (result !== 'unknown') return
        uid = known ? (await this.read()).find((each) => !known.includes(each)) : (await this.read(true))[0]
        return uid ? 'done' : undefined
      },
    })
    void queryClient.invalidateQueries({ queryKey: ['visits'] })
    if (!outcome) return
    if (outcome.result === 'unknown') this.earlier ??= known ? new Set(known) : 'unknown'
    if (outcome.result === 'refused') return { is: 'refused', answer: outcome.answer }
    uid ??= outcome.result === 'done' ? outcome.data?.data?.uniqId : undefined
    return uid ? { is: 'reserved', uid } : { is: 'unknown' }
  }
}
