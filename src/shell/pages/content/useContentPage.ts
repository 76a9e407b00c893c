/*
 * Fetches a content page through React Query and hands out its blocks. The path depends on site
 * and language and is part of the query's scope. The service answers either with parts or with a
 * string of HTML, and each shape has its own reader.
 */
import { useQuery } from '@tanstack/react-query'
import { commonApi } from '../../../services/commonApi'
import { useAppState } from '../../../state/appStateStore'
import { useQueryScope } from '../../useQueryScope'
import type { ContentBlock } from './contentBlock'
import { contentPath, type ContentPage } from './contentPages'
import { readNodes, type ContentNode } from './readNodes'

const HOUR = 3_600_000

async function loadPage(path: string): Promise<ContentBlock[]> {
  const page = (await commonApi.getCmsPage(path)).data as string | { pageContents?: ContentNode[] } | null
  if (typeof page !== 'string') return readNodes(page?.pageContents ?? [])
  // The password form arrives as ordinary HTML, so without this check it would be shown as the
  // page's content.
  if (page.includes('Enter the password')) throw new Error(`${path} is behind a password`)
  const { readHtml } = await import('./readHtml')
  return readHtml(page)
}

/** A page of the content service, in the reader's language. */
export function useContentPage(page: ContentPage) {
  const path = useAppState(({ siteConfig, settings }) => contentPath(page, siteConfig, settings.userLanguageCode ?? siteConfig.languageCode))
  return useQuery({ ...useQueryScope('contentPage', path), queryFn: () => loadPage(path), staleTime: HOUR })
}
