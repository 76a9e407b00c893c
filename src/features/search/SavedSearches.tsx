/*
 * Lists the member's saved searches, runs the one that is pressed and deletes with the row hidden
 * at once. With `selectRow` the results stand beside the list, and the screen sees to it that one
 * of the searches is shown there; without it a press pushes the results screen. Both ways put the
 * query in the store first. Deleted keys are kept apart from the loaded rows, and title, selection
 * and list all work from the rows that remain.
 */
import { useQuery } from '@tanstack/react-query'
import { useEffect, useEffectEvent, useState } from 'react'
import { Platform, StyleSheet, Vibration, View } from 'react-native'
import { i18n } from '../../i18n/i18n'
import { ordinaryLetters } from '../../i18n/ordinaryLetters'
import { showAlert } from '../../platform/alert'
import { memberApi } from '../../services/memberApi'
import { queryClient } from '../../services/queryClient'
import type { ScreenProps } from '../../shell/screenProperties'
import { usePagedQuery } from '../../shell/usePagedQuery'
import { useQueryScope } from '../../shell/useQueryScope'
import type { ListPaneProps } from '../../shell/withListDetailPane'
import { useAppDispatch, useAppState } from '../../state/appStateStore'
import { watchSession } from '../../state/member/memberSession'
import { errorActions } from '../../state/messages/errorActions'
import { Icon } from '../../ui/Icon'
import { IconButton } from '../../ui/IconButton'
import { PagedList } from '../../ui/PagedList'
import { SkeletonLines } from '../../ui/Skeleton'
import { SwipeRow } from '../../ui/SwipeRow'
import { Text } from '../../ui/Text'
import { theme } from '../../ui/theme'
import { Touchable } from '../../ui/Touchable'
import { getTestProperty } from '../../ui/uiUtils'
import { ZeroResultsView } from '../../ui/ZeroResultsView'
import { savedSearchConverter, type SavedSearch } from './savedSearchConverter'
import { searchActions } from './searchActions'

const loadSearches = async (memberId: number) => savedSearchConverter.convert((await memberApi.getSavedSearches(memberId)).data)

/** The searches that the member has saved: a press runs one again. */
export function SavedSearches({ navigator, selectedIndex, selectRow, isMasterUpdatedForTablet }: ScreenProps<'SAVEDSEARCHES'> & Partial<ListPaneProps>) {
  const dispatch = useAppDispatch()
  const memberId = useAppState((state) => state.auth.user?.memberId ?? 0)
  const query = useQuery({ ...useQueryScope('savedSearches'), queryFn: () => loadSearches(memberId) })
  const list = usePagedQuery(query)
  // Keys hidden from the list, whatever the loaded rows say. They stay after a successful delete,
  // so a row does not come back while the old rows are still held; only a failed delete takes its
  // key out again.
  const [deleted, setDeleted] = useState<readonly SavedSearch['searchKey'][]>([])
  const searches = list.rows?.filter(({ searchKey }) => !deleted.includes(searchKey))

  const title = i18n.translate('savedsearches.title')
  // Undefined both before loading and for an empty list, so the title never carries a 0.
  const count = searches?.length ? String(searches.length) : undefined
  useEffect(() => navigator.setTitle({ title, count }), [count, navigator, title])

  // Shows a search without recording it as the last one. The query is stored before the results
  // are opened, as they are handed only a key or a name.
  function show({ searchKey, searchName, searchQuery }: SavedSearch) {
    dispatch(searchActions.setSearchQuery(searchQuery))
    if (selectRow) selectRow(searchKey, { id: searchKey, backScreen: 'SAVEDSEARCHES' })
    else navigator.push('SEARCH', { savedName: ordinaryLetters.vehicle(searchName) })
  }

  // For a press by the member: records the last search, then shows it. The automatic choice below
  // calls `show` directly and skips the record.
  function run(search: SavedSearch) {
    dispatch(searchActions.saveLastSearch(search.searchName, search.searchQuery))
    show(search)
  }

  // Beside the list there always is one, as long as there are any. Nobody has asked for it, so it is no last search.
  const isChosenThere = searches?.some(({ searchKey }) => searchKey === selectedIndex)
  // An effect event reads the current props and functions when it runs, so the effect below need
  // not list them and does not run again when only they change. With no search left it tells the
  // pane instead, if it can.
  const showFirst = useEffectEvent((search?: SavedSearch) => (search ? show(search) : isMasterUpdatedForTablet?.()))
  const first = searches?.[0]
  // Undefined means that the rows are not loaded yet, so only a plain false acts. With searches 7
  // and 9 and 7 chosen, deleting 7 makes the test false and 9 is shown.
  useEffect(() => {
    if (selectRow && isChosenThere === false) showFirst(first)
  }, [first, isChosenThere, selectRow])

  // Hides the row first and asks the service afterwards. A failure is settled by loading the list
  // again: if the search is gone there, the delete counts as done and no error appears.
  async function remove({ searchKey }: SavedSearch) {
    // Taken before the first wait, so that it stands for the session in which the delete was asked
    // for.
    const isSameSession = watchSession()
    // Built on the latest keys, so that deletes that overlap do not lose each other's.
    setDeleted((keys) => [...keys, searchKey])
    try {
      await memberApi.deleteSavedSearch(searchKey, memberId)
      // Not waited for, as the row is hidden already.
      void queryClient.invalidateQueries({ queryKey: ['savedSearches'] })
    } catch (error) {
      // The answer alone may have been lost, or another window was faster: the list shows that.
      const { data } = await query.refetch()
      // If the list could not be loaded at all, `data` is undefined, the test does not hold, and
      // the failure is treated as real.
      if (data?.every((search) => search.searchKey !== searchKey)) return
      setDeleted((keys) => keys.filter((key) => key !== searchKey))
      // The row comes back in any case, but the message is left out when the session has changed
      // in the meantime.
      if (isSameSession()) dispatch(errorActions.handleError(error))
    }
  }

  return (
    <View style={styles.screen}>
      <PagedList
        {...list}
        bones={<SkeletonLines />}
        rows={searches}
        onRefresh={undefined}
        rowKey={({ searchKey }) => String(searchKey)}
        renderRow={(search) => (
          <SavedSearchRow
            search={search}
            chosen={selectRow && search.searchKey === selectedIndex}
            onPress={() => run(search)}
            onDelete={() => void remove(search)}
          />
        )}
        empty={
          <ZeroResultsView
            displayText={i18n.translate('savedsearches.none')}
            buttonText={i18n.translate('global.vehicleFinder')}
            buttonAction={() => navigator.push('FINDER')}
          />
        }
        testId="savedSearches"
      />
    </View>
  )
}

interface SavedSearchRowProps {
  search: SavedSearch
  /** Its results stand beside the list; left out where none do. */
  chosen?: boolean
  /**
   * A press goes through `run`, so it also becomes the last search.
   */
  onPress: () => void
  /**
   * Deletes without a question of its own. The button and the long press ask first; the swipe is
   * handed this directly.
   */
  onDelete: () => void
}

/**
 * `chosen` has three states: undefined where no results stand beside the list, which brings the
 * arrow at the end, and true or false where they do.
 */
function SavedSearchRow({ search, chosen, onPress, onDelete }: SavedSearchRowProps) {
  // The name is given by a function because `replace` reads signs such as `$&` in a plain text as
  // patterns; this way a name that contains them appears as it is.
  const question = i18n.translate('actions.savedsearch.delete').replace('{0}', () => search.searchName)

  const confirmDelete = () =>
    showAlert('', question, [
      { text: i18n.translate('global.cancel'), style: 'cancel' },
      { text: i18n.translate('global.delete'), style: 'destructive', onPress: onDelete },
    ])

  // A long press has no visible effect of its own, so a short buzz of 60 ms answers it before the
  // question opens. It is attached on Android only.
  function confirmByTouch() {
    Vibration.vibrate(60)
    confirmDelete()
  }

  return (
    <SwipeRow subject={search.searchKey} icon="delete" color={theme.tones.danger.solid} onAction={onDelete}>
      <View style={[styles.row, chosen && styles.chosen]}>
        <Touchable
          chosen={chosen}
          onPress={onPress}
          onLongPress={Platform.OS === 'android' ? confirmByTouch : undefined}
          style={({ pressed, hovered }) => [styles.search, hovered && !chosen && styles.hovered, pressed && styles.pressed]}
          {...getTestProperty(`savedSearch_${search.searchKey}`)}
        >
          <Icon name="bookmark-outline" color={theme.colors.chosen} />
          <Text numberOfLines={2} style={styles.name}>
            {ordinaryLetters.vehicle(search.searchName)}
          </Text>
        </Touchable>
        <IconButton icon="delete" size={20} label={question} color={theme.colors.textMuted} onPress={confirmDelete} testId="saveSearchDelete" />
        {chosen === undefined && <Icon name="chevron-right" color={theme.colors.textDisabled} />}
      </View>
    </SwipeRow>
  )
}

const { colors, spacing } = theme

const styles = StyleSheet.create({
  screen: { flex: 1 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.xs,
    paddingRight: spacing.sm,
    backgroundColor: colors.surface,
    borderBottomWidth: 1,
    borderBottomColor: colors.border,
  },
  search: { flex: 1, minHeight: 60, flexDirection: 'row', alignItems: 'center', gap: 12, paddingLeft: spacing.md, paddingVertical: spacing.sm },
  chosen: { backgroundColor: colors.chosenSoft },
  hovered: { backgroundColor: colors.surfaceHovered },
  pressed: { backgroundColor: colors.sunken },
  name: { flex: 1, fontWeight: '500' },
})
