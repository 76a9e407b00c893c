import { BusyWheel } from '../../../ui/BusyWheel'
import { ErrorState } from '../../../ui/ErrorState'
import type { ContentPage } from './contentPages'
import { ContentBlocks } from './ContentBlocks'
import { useContentPage } from './useContentPage'

/**
 * A page of the content service that the reader has asked for, such as the terms; it is as high as its words, so whoever
 * shows it lets it scroll. A block that merely stands among others uses `useContentPage` and is left out without one.
 */
export function CmsPage({ page }: { page: ContentPage }) {
  const { data: blocks, error, isFetching, refetch } = useContentPage(page)
  if (blocks) return <ContentBlocks blocks={blocks} />
  if (isFetching) return <BusyWheel />
  return <ErrorState failure={error} onRetry={() => void refetch()} />
}
