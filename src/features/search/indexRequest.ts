import { dateTimeUtils } from '../../i18n/dateTimeUtils'
import type { AppState } from '../../state/appState'
import { rewriteFreeText, type RewrittenQuery } from './rewriteFreeText'
import type { SearchQuery } from './searchQuery'

/** The service reads a part that occurs once as a text. */
const unlisted = (values?: readonly string[]) => (values?.length === 1 ? values[0] : values)

/** A search as the index takes it. */
export function indexRequest(query: SearchQuery, { siteConfig, appData }: Pick<AppState, 'siteConfig' | 'appData'>) {
  const rewritten: RewrittenQuery = siteConfig.isGlobalStack ? query : rewriteFreeText(query, appData.searchKeywords)
  return {
    ...rewritten,
    MISC: unlisted(rewritten.MISC),
    filter: unlisted(rewritten.filter),
    userStartUtcDatetime: dateTimeUtils.getSolrUserCurrentDayinUTC(),
  }
}
