import { lazy, Suspense, useSyncExternalStore } from 'react'
import { watchedValue } from '../platform/watchedValue'
import { WhenFree } from '../ui/WhenFree'

const RatingForm = lazy(async () => ({ default: (await import('./RatingForm')).RatingForm }))

export const isRatingDue = watchedValue(false)

const close = () => isRatingDue.replace(false)

/** Asks for a rating when it is due, and not before the member has finished what he is at. */
export function RatingPrompt() {
  const isDue = useSyncExternalStore(isRatingDue.subscribe, isRatingDue.read)
  if (!isDue) return null
  return (
    <WhenFree>
      <Suspense fallback={null}>
        <RatingForm close={close} />
      </Suspense>
    </WhenFree>
  )
}
