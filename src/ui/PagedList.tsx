import { FlashList } from '@shopify/flash-list'
import { useContext, useEffect, useLayoutEffect, useMemo, useRef, useState, type ReactElement, type ReactNode } from 'react'
import { ScrollView, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import { i18n } from '../i18n/i18n'
import { device } from '../platform/device'
import { useBarRefresh } from './barRefresh'
import { BrandButton } from './BrandButton'
import { BusyWheel } from './BusyWheel'
import { AwaitRows } from './fillPanes'
import { listEntries, type ListEntry } from './listEntries'
import { NoMatchingRecordsRow } from './NoMatchingRecordsRow'
import { PauseWhileHidden } from './PauseWhileHidden'
import { RefreshableScroll } from './RefreshableScroll'
import { RoomWidth, useRoomWidth } from './roomWidth'
import { FailedPage } from './ScenePage'
import { SectionHeader } from './SectionHeader'
import { sizeInSight } from './sizeInSight'
import { SkeletonRows } from './Skeleton'
import { Text } from './Text'
import { theme } from './theme'
import { useAnnouncement } from './useAnnouncement'
import { useCell } from './useCell'

interface PagedListProps<Row> {
  /** Undefined until the first answer has come. */
  rows: readonly Row[] | undefined
  rowKey: (row: Row, index: number) => string
  renderRow: (row: Row, index: number) => ReactElement | null
  /** Title of the section that a row belongs to, if any; the rows come in the order of their sections. */
  sectionOf?: (row: Row) => string | undefined
  renderSection?: (title: string, isFirst: boolean) => ReactElement | null

  /** What is under way: the first page, the same rows anew, or the next page. */
  loading?: 'first' | 'refresh' | 'more' | false
  /** What went wrong with the last load, in words for the reader. */
  failure?: string
  /** Asks for the next page; left out when there is none. */
  onMore?: () => void
  /** Loads the rows anew: by pulling, or by a button in the browser. */
  onRefresh?: () => void
  /** Loads the rows again after a failure; left out, `onRefresh` does. */
  onRetry?: () => void

  /** Stand for the first rows while they are on their way, where they are no lots. */
  bones?: ReactElement
  /** Shown in place of the rows when there are none; says what to do next. */
  empty?: ReactElement
  /** Stays above the rows while they scroll: a `ListHead`. */
  header?: ReactNode
  /** The head stays without rows too, since its choices may bring some. */
  keepsHeader?: boolean
  /** Scrolls away with the rows, whether there are any or not: what they add up to. */
  top?: ReactElement
  /** Short line that scrolls with the rows, such as their number. */
  caption?: string

  columns?: number
  /** The row in view when the list first shows. */
  initialRow?: number
  style?: StyleProp<ViewStyle>
  contentStyle?: ViewStyle
  testId?: string
}

// A list that comes back from below another screen measures its rows anew. A browser still has it where it was, and would
// be moved by the differences on the way.
const correction = { disabled: device.isWeb }

// Who narrows a list by typing gets to its end, too, over which an iPhone's keyboard lies. A browser would take the keys
// away with every move of the list.
const dismissal = device.isWeb ? undefined : 'on-drag'

/**
 * The application's one list. It mounts only the rows in sight, however many there are, and shows the states of a
 * list that comes from a service. Give it another `key` when it shows the answer to another question (a new search,
 * a new order): it then starts at the top.
 */
export function PagedList<Row>(props: PagedListProps<Row>) {
  const { rows, rowKey, sectionOf, renderRow, renderSection, loading, failure, onMore, onRefresh, onRetry = onRefresh } = props
  // The rows alone decide: screens write the two functions anew each time they draw.
  // oxlint-disable-next-line react-hooks/exhaustive-deps
  const entries = useMemo(() => listEntries(rows ?? [], rowKey, sectionOf), [rows])
  const titles = useMemo(() => entries.flatMap((entry, index) => ('title' in entry ? index : [])), [entries])

  // A page without new rows must not be asked for again and again. One that failed has not come at all.
  const rowsAtLastRequest = useRef(-1)
  useEffect(() => {
    if (loading === 'first' || loading === 'refresh' || failure) rowsAtLastRequest.current = -1
  }, [loading, failure])

  function loadMore() {
    if (entries.length === rowsAtLastRequest.current) return
    rowsAtLastRequest.current = entries.length
    onMore?.()
  }

  function renderEntry({ item, index }: { item: ListEntry<Row>; index: number }) {
    if ('row' in item) return renderRow(item.row, item.index)
    return renderSection ? renderSection(item.title, index === 0) : <SectionHeader headerText={item.title} />
  }

  const isBare = !entries.length && (!!failure || (!!rows && loading !== 'first'))
  const [width, setWidth] = useState<number>()
  const outerWidth = useRoomWidth()
  const hasFooter = entries.length > 0 && (onMore || failure || loading === 'more')
  const Cell = useCell(entries.length)
  // A browser has no pull to refresh; a list with a head has the button there.
  useBarRefresh(device.isWeb && entries.length && !props.header ? onRefresh : undefined, loading === 'refresh')
  return (
    <View
      style={[styles.fill, props.style]}
      onLayout={sizeInSight((size) => setWidth(size.width))}
      testID={props.testId}
    >
      {(!isBare || props.keepsHeader) && props.header}
      <RoomWidth value={width ?? outerWidth}>
        {isBare ? (
          <NoRows onRefresh={onRefresh} refreshing={loading === 'refresh'}>
            {props.top}
            {failure ? <FailedPage text={failure} onRetry={onRetry} /> : (props.empty ?? <NoMatchingRecordsRow />)}
          </NoRows>
        ) : (
          <PauseWhileHidden>
            <FlashList
              data={entries}
              renderItem={renderEntry}
              keyExtractor={keyOf}
              CellRendererComponent={Cell}
              getItemType={typeOf}
              stickyHeaderIndices={titles}
              numColumns={props.columns}
              initialScrollIndex={props.initialRow}
              contentContainerStyle={props.contentStyle}
              keyboardShouldPersistTaps="handled"
              keyboardDismissMode={dismissal}
              nestedScrollEnabled
              maintainVisibleContentPosition={correction}
              onEndReached={onMore && !loading && !failure ? loadMore : undefined}
              onEndReachedThreshold={0.85}
              onRefresh={device.isWeb ? undefined : onRefresh}
              refreshing={loading === 'refresh'}
              ListHeaderComponent={
                props.caption ? (
                  <Text variant="small" color="textMuted" style={styles.caption}>
                    {props.caption}
                  </Text>
                ) : (
                  props.top
                )
              }
              ListEmptyComponent={<AwaitedRows>{props.bones ?? <SkeletonRows />}</AwaitedRows>}
              ListFooterComponent={
                hasFooter ? <Footer busy={loading === 'more'} failure={failure} onRetry={onMore ?? onRetry} /> : undefined
              }
            />
          </PauseWhileHidden>
        )}
      </RoomWidth>
    </View>
  )
}

/** The list asks once more for rows that went while another screen covered it. */
type KnownEntry = ListEntry<unknown> | undefined
const keyOf = (entry: KnownEntry, index: number) => entry?.key ?? String(index)
const typeOf = (entry: KnownEntry) => (entry && 'title' in entry ? 'title' : 'row')

interface NoRowsProps {
  onRefresh?: () => void
  refreshing: boolean
  children: ReactNode
}

/** What fills the place of a list can be pulled as well as one. */
function NoRows({ onRefresh, refreshing, children }: NoRowsProps) {
  const shape = { style: styles.fill, contentContainerStyle: styles.noRows }
  if (!onRefresh) return <ScrollView {...shape}>{children}</ScrollView>
  return (
    <RefreshableScroll {...shape} onRefresh={onRefresh} refreshing={refreshing}>
      {children}
    </RefreshableScroll>
  )
}

function AwaitedRows({ children }: { children: ReactNode }) {
  const awaitRows = useContext(AwaitRows)
  useLayoutEffect(() => awaitRows(), [awaitRows])
  return children
}

/** The one footer: the next page on its way, or why it did not come. */
function Footer({ busy, failure, onRetry }: { busy: boolean; failure?: string; onRetry?: () => void }) {
  useAnnouncement(!busy && failure)
  return (
    <View style={styles.footer}>
      {busy && <BusyWheel size="small" />}
      {!busy && failure && (
        <>
          <Text variant="small" tone="danger" center role="alert">
            {failure}
          </Text>
          <BrandButton text={i18n.translate('epay.tryAgain')} kind="plain" small onSubmit={onRetry} />
        </>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  noRows: { flexGrow: 1 },
  caption: { paddingHorizontal: theme.spacing.md, paddingVertical: theme.spacing.ms },
  footer: { minHeight: 64, alignItems: 'center', justifyContent: 'center', padding: theme.spacing.sm },
})
