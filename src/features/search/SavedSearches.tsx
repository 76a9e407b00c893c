import { useEffect, useState } from 'react'
import { Platform, StyleSheet, Vibration, View } from 'react-native'
import { i18n } from '../../i18n/i18n'
import { showAlert } from '../../platform/alert'
import type { ScreenProps } from '../../shell/screenProperties'
import type { SavedSearch } from '../../state/appState'
import { useAppDispatch, useAppState } from '../../state/appStateStore'
import { Icon } from '../../ui/Icon'
import { IconButton } from '../../ui/IconButton'
import { PagedList } from '../../ui/PagedList'
import { SwipeRow } from '../../ui/SwipeRow'
import { Text } from '../../ui/Text'
import { theme } from '../../ui/theme'
import { Touchable } from '../../ui/Touchable'
import { getTestProperty } from '../../ui/uiUtils'
import { ZeroResultsView } from '../../ui/ZeroResultsView'
import { savedSearchActions } from './savedSearchActions'
import { searchActions } from './searchActions'

declare module '../../shell/screenProperties' {
  interface ScreenProperties {
    SAVEDSEARCHES: {}
  }
}

/** The searches that the member has saved: a press runs one again. */
export function SavedSearches({ navigator }: ScreenProps<'SAVEDSEARCHES'>) {
  const dispatch = useAppDispatch()
  const isMember = useAppState((state) => !!state.auth.user?.isAuthenticated)
  const { data, resultCount, isLoading, failure } = useAppState((state) => state.savedSearches)
  const [deleted, setDeleted] = useState<readonly SavedSearch['searchKey'][]>([])
  const title = i18n.translate('savedsearches.title')
  useEffect(() => {
    if (resultCount) navigator.setTitle({ title: `${title} (${resultCount})` })
  }, [navigator, resultCount, title])
  const searches = data?.filter(({ searchKey }) => !deleted.includes(searchKey))

  const reload = () => void dispatch(savedSearchActions.getSavedSearches())
  useEffect(() => {
    if (isMember) void dispatch(savedSearchActions.getSavedSearches())
  }, [dispatch, isMember])

  function run({ searchName, searchQuery }: SavedSearch) {
    dispatch(searchActions.saveLastSearch(searchName, searchQuery))
    dispatch(searchActions.setSearchQuery(searchQuery))
    navigator.push('SEARCH')
  }

  async function remove({ searchKey }: SavedSearch) {
    setDeleted((keys) => [...keys, searchKey])
    const isGone = await dispatch(savedSearchActions.deleteSavedSearch(searchKey))
    if (!isGone) setDeleted((keys) => keys.filter((key) => key !== searchKey))
  }

  return (
    <View style={styles.screen}>
      <PagedList
        rows={isMember ? searches : []}
        rowKey={({ searchKey }) => String(searchKey)}
        renderRow={(search) => (
          <SavedSearchRow search={search} canDelete={isMember} onPress={() => run(search)} onDelete={() => void remove(search)} />
        )}
        loading={isLoading && 'first'}
        failure={failure}
        onRetry={reload}
        empty={
          <ZeroResultsView
            icon="search"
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
  canDelete: boolean
  onPress: () => void
  onDelete: () => void
}

function SavedSearchRow({ search, canDelete, onPress, onDelete }: SavedSearchRowProps) {
  const question = i18n.translate('actions.savedsearch.delete').replace('{0}', () => search.searchName)

  const confirmDelete = () =>
    showAlert('', question, [
      { text: i18n.translate('global.cancel'), style: 'cancel' },
      { text: i18n.translate('global.ok'), onPress: onDelete },
    ])

  function confirmByTouch() {
    Vibration.vibrate(60)
    confirmDelete()
  }

  return (
    <SwipeRow icon="delete" color={theme.tones.danger.solid} onAction={onDelete} disabled={!canDelete}>
      <View style={styles.row}>
        <Touchable
          onPress={onPress}
          onLongPress={canDelete && Platform.OS === 'android' ? confirmByTouch : undefined}
          style={({ pressed, hovered }) => [styles.search, hovered && styles.hovered, pressed && styles.pressed]}
          {...getTestProperty(`savedSearch_${search.searchKey}`)}
        >
          <Icon name="search" size={20} color={theme.colors.textMuted} />
          <Text variant="bodyStrong" numberOfLines={2} style={styles.name}>
            {search.searchName}
          </Text>
        </Touchable>
        {canDelete && <IconButton icon="delete" label={question} color={theme.colors.textMuted} onPress={confirmDelete} testId="saveSearchDelete" />}
        <Icon name="chevron-right" size={20} color={theme.colors.textMuted} />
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
    paddingRight: spacing.md,
    backgroundColor: colors.surface,
    borderBottomWidth: 1,
    borderBottomColor: colors.border,
  },
  search: { flex: 1, minHeight: 64, flexDirection: 'row', alignItems: 'center', gap: 12, paddingLeft: spacing.md, paddingVertical: spacing.sm },
  hovered: { backgroundColor: colors.surfaceHovered },
  pressed: { backgroundColor: colors.sunken },
  name: { flex: 1 },
})
