import type { ReactNode } from 'react'
import { device } from '../platform/device'
import { requestStoreReview } from '../platform/storeReview'
import { layoutStore } from '../state/layoutStore'
import { storeRating } from '../state/storeRating'

/** Where the form appears: the layout's dialog of the screen in sight. */
interface DialogHost {
  showModal: (view: () => ReactNode) => void
  closeModal: () => void
}

const rootStoreDialog: DialogHost = {
  showModal: layoutStore.showLayoutModalWrapper,
  closeModal: layoutStore.hideLayoutModal,
}

/** After something went well, and not too often, asks the member to rate the application. */
export async function getReviewPop(message: string | undefined, delay = 0, host = rootStoreDialog): Promise<void> {
  if (!(await storeRating.isDue(message))) return
  await new Promise<void>((resolve) => setTimeout(resolve, delay))
  if (device.platformName === 'ios') {
    if (await requestStoreReview()) await storeRating.rememberRequest()
    return
  }
  const { RatingForm } = await import('./RatingForm')
  host.showModal(() => <RatingForm close={host.closeModal} />)
}
