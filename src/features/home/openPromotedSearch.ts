import { i18n } from '../../i18n/i18n'
import type { Navigator } from '../../shell/Navigator'
import type { PromotedSearch } from '../../shell/pages/content/contentBlock'
import { appStateStore } from '../../state/appStateStore'
import { errorActions } from '../../state/messages/errorActions'
import { showBusy } from '../../ui/busyOverlay'
import { loadQuickPicks } from '../search/loadQuickPicks'
import { searchActions } from '../search/searchActions'

/** Shows what a picture of the content service advertises. A quick pick that the site no longer has leads nowhere. */
export async function openPromotedSearch(search: PromotedSearch, navigator: Navigator): Promise<void> {
  const { dispatch, getState } = appStateStore
  const show = (title: string) => navigator.push('SEARCH', { qpicktitle: i18n.trServiceData(title) })
  if (search.kind === 'selection') {
    // An advertisement does not take the place of what the member looked for last.
    dispatch(searchActions.constructAndSetSearchQuery(search.selection))
    return show(search.title)
  }
  const done = showBusy()
  try {
    const groups = await loadQuickPicks(getState().siteConfig)
    const pick = groups.find(({ name }) => name === search.group)?.facetItems.find((item) => item.filter_name === search.name)
    if (!pick) return
    dispatch(searchActions.constructAndSetSearchQuery({ qp: pick.filter_code, sort: pick.filter_sort }, pick.filter_name))
    show(search.name)
  } catch (error) {
    dispatch(errorActions.handleError(error))
  } finally {
    done()
  }
}
