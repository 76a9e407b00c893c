import { device } from '../platform/device'
import { requestStoreReview } from '../platform/storeReview'
import { appStateStore } from '../state/appStateStore'
import { watchSession } from '../state/member/memberSession'
import { storeRating, type RatingEvent } from '../state/storeRating'
import { layers } from '../ui/layers'
import { isRatingDue } from './RatingPrompt'

/** After something went well, and not too often, asks the member to rate the application, if the business wants that now. */
export async function getReviewPop(event: RatingEvent): Promise<void> {
  if (!appStateStore.getState().settings.showReview) return
  const isSameSession = watchSession()
  if (!(await storeRating.isDue(event)) || !isSameSession()) return
  if (device.platformName !== 'ios') return isRatingDue.replace(true)
  await layers.untilAtRest()
  if (isSameSession() && (await requestStoreReview())) await storeRating.rememberRequest()
}
