import { Suspense, useSyncExternalStore } from 'react'
import { laterPart } from '../platform/laterPart'
import { watchedValue } from '../platform/watchedValue'
import { onMemberLeft } from '../state/member/memberSession'

const RatingForm = laterPart(async () => (await import('./RatingForm')).RatingForm)

export const isRatingDue = watchedValue(false)

const close = () => isRatingDue.replace(false)
onMemberLeft(close)

/** Asks for a rating when it is due, and not before the member has finished what he is at. */
export function RatingPrompt() {
  const isDue = useSyncExternalStore(isRatingDue.subscribe, isRatingDue.read)
  return (
    isDue && (
      <Suspense fallback={null}>
        <RatingForm close={close} />
      </Suspense>
    )
  )
}
