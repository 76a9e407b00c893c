/*
 * Draws the strip of chips above the results and the bookmark that saves the search. The request
 * comes from the search list, and a new order or filter goes back through its `change`, so no
 * second copy of the search is edited here. Local state only remembers the postcode, the words for
 * which the service's own order was picked, and the request that is known to be saved. That last
 * one is compared by identity, so a changed request loses its mark by itself.
 */
import { useState } from 'react'
import { StyleSheet } from 'react-native'
import { i18n } from '../../i18n/i18n'
import type { Navigator } from '../../shell/Navigator'
import { analyticsUtils } from '../../state/analytics/analyticsUtils'
import { trackingActions } from '../../state/analytics/trackingActions'
import { useAppDispatch, useAppState } from '../../state/appStateStore'
import { isGuest } from '../../state/member/memberRoles'
import { Chip } from '../../ui/Chip'
import { IconButton } from '../../ui/IconButton'
import { ListHead } from '../../ui/ListHead'
import { Text } from '../../ui/Text'
import { theme } from '../../ui/theme'
import { useDialog } from '../../ui/useDialog'
import type { ChosenFilter } from './chosenFilters'
import { FilterChips } from './FilterChips'
import { locateZip } from './locateZip'
import { SaveSearchForm } from './SaveSearchForm'
import { SortChip } from './SortChip'
import { BY_DISTANCE, createSortOptions, recogniseSort } from './sortOptions'
import type { useSearchList } from './useSearchList'

interface ResultsHeadProps {
  navigator: Navigator
  search: ReturnType<typeof useSearchList>
  chosen: readonly ChosenFilter[]
  /** The results stand beside the search that was chosen. */
  isDetail?: boolean
  /** How many there are, in words. */
  found?: string
  /** The member had the search under a name already when the screen opened. */
  isKept: boolean
  /** Left out while the list is shown. */
  onCloseMap?: () => void
  onOpenFilters: () => void
}

/**
 * Shorter input is refused without a lookup: "12" fails at once, "123" is sent to `locateZip`.
 */
const SHORTEST_ZIP = 3

/** Above the results: what narrows them, their order, and the mark that keeps the search. */
export function ResultsHead({ navigator, search, chosen, isDetail, found, isKept, onCloseMap, onOpenFilters }: ResultsHeadProps) {
  const { results, request, change } = search
  const dispatch = useAppDispatch()
  const openDialog = useDialog()
  const site = useAppState((state) => state.siteConfig)
  const user = useAppState((state) => state.auth.user)
  const [zipCode, setZipCode] = useState('')
  /** The words for which the service's own order was chosen: it is that of all typed words, but few ask for it. */
  const [inOwnOrder, setInOwnOrder] = useState<string>()
  // The very request object that is saved. `isKept` counts only at the first render, as a start
  // value; later only a successful save sets this.
  const [savedRequest, setSavedRequest] = useState(isKept ? request : undefined)

  // Answers with the text of the failure, or with undefined when the order was changed. The
  // general text stands in when the input is too short or the lookup gives neither a position nor
  // a reason. Nothing is stored before a position is known, so a failed postcode leaves the
  // earlier one and the present order as they were.
  async function sortByZip(zip: string) {
    const { latlng, failure = i18n.translate('transportation.error.invalidZip.lotDetails') } = zip.length < SHORTEST_ZIP ? {} : await locateZip(zip)
    if (!latlng) return failure
    setZipCode(zip)
    analyticsUtils.logEventToGoogleAnalytics('SEARCH', { fromScreenForAnalytics: 'sortingByZipCode' })
    // Position and order go into one change, because an order by distance needs a point to measure
    // from; the other parts of the request are kept.
    change({ ...request, latlng, sort: BY_DISTANCE })
    return undefined
  }

  function askForName() {
    // Without a signed-in member only the sign-in modal opens; the form does not follow from here,
    // so the bookmark has to be pressed again.
    if (!user?.isAuthenticated) return navigator.showModal('SIGN_IN_MODAL')
    dispatch(trackingActions.savedSearchForTracking())
    // Both the form and `onSaved` hold the request of this moment. If the search changes before
    // the answer comes, the older request is marked and the new one still shows as unsaved.
    openDialog(<SaveSearchForm query={request!} onSaved={() => setSavedRequest(request)} />, { closesOnSwipe: true })
  }

  // Filters that leave no lots keep the head in place, so that they can be taken off again; only
  // the bookmark is disabled then.
  const hasLots = results.data.length > 0
  // Without lots and filters it would stand over nothing.
  if (!results.isLoading && !hasLots && !chosen.length) return null

  const sortOptions = createSortOptions(site, 'search')
  // A request without words counts as the empty text, which differs from the undefined that
  // `inOwnOrder` starts with. So the own order is not shown as chosen before somebody picks it.
  const words = request?.q ?? ''
  // An equal copy counts as unsaved. The first test keeps a missing request from matching a
  // missing saved one.
  const isSaved = !!savedRequest && savedRequest === request
  // Guests of these sites cannot keep searches.
  const maySave = !site.savesSearchesOfMembersOnly || !isGuest(user ?? {})
  return (
    <ListHead
      end={
        maySave && !(isDetail && isSaved) && (
          <IconButton
            icon={isSaved ? 'bookmark' : 'bookmark-outline'}
            color={isSaved ? theme.colors.chosen : theme.colors.textMuted}
            label={i18n.translate('global.saveSearch')}
            disabled={isSaved || !hasLots}
            onPress={askForName}
            testId="saveSearch"
          />
        )
      }
    >
      {isDetail && found && (
        <Text variant="subheading" heading={2} style={styles.found}>
          {found}
        </Text>
      )}
      <Chip icon="filter" text={i18n.translate('global.filter')} count={chosen.length} onPress={onOpenFilters} testId="filterChip" />
      {onCloseMap ? (
        <Chip icon="list" text={i18n.translate('sidebar.searchList')} onPress={onCloseMap} testId="toggleMap" />
      ) : (
        <SortChip
          options={sortOptions}
          chosen={request?.sort && (request.sort.length || inOwnOrder === words) ? recogniseSort(request.sort, sortOptions) : undefined}
          onSort={({ solrQuery }) => {
            // An empty order is the service's own, and is remembered together with the words it
            // was picked for. Picked for "ford", it shows as chosen while "ford" is searched for,
            // and no longer once the words are "audi". Another order clears the memory.
            setInOwnOrder(solrQuery.length ? undefined : words)
            change({ ...request, sort: solrQuery })
          }}
          onSortByZip={sortByZip}
          zipCode={zipCode}
          onOpen={() => dispatch(trackingActions.sortClickForTracking())}
        />
      )}
      <FilterChips filters={chosen} onChange={change} />
    </ListHead>
  )
}

const styles = StyleSheet.create({
  found: { marginRight: theme.spacing.sm },
})
