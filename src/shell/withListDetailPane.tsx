import { useCallback, useRef, useState, type ComponentType, type ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import type { ScreenComponentProps } from './screenRegistry'
import { usePaneNavigator } from './usePaneNavigator'
import { BrandLogo } from '../ui/BrandLogo'
import { AwaitRows } from '../ui/fillPanes'
import { leadKeysInto } from '../ui/leadKeysInto'
import { Plane } from '../ui/Plane'
import { TwoPanes } from '../ui/TwoPanes'

/** What a list screen receives on a tablet, beside its other properties. Phones push the detail's route instead. */
export interface ListPaneProps {
  isTablet: true
  /** Id of the chosen row, 0 without one. */
  selectedIndex: number | string
  /** Shows a row's details; takes the properties that a phone would pass with the route. */
  selectRow: (rowId: number | string, details: DetailProps) => void
  /** Empties the detail pane: the list has been loaded anew. */
  isMasterUpdatedForTablet: () => void
  /** The same for a list without rows. */
  setTabletZeroResultView: () => void
  /** Lays something over the details, which stay below, until it is given nothing. */
  coverPane: (content: ReactNode) => void
}

type DetailProps = { id: number | string } & Record<string, unknown>

/** A list, and beside it the details of its chosen row; they begin anew with each row, unless they stay and take its id: 0 while the list loads. */
export function withListDetailPane(List: ComponentType<any>, Detail: ComponentType<any>, detailStays = false) {
  return function ListDetailPane(props: ScreenComponentProps) {
    const navigator = usePaneNavigator(props.navigator)
    const [chosen, setChosen] = useState<DetailProps>()
    const [cover, coverPane] = useState<ReactNode>()
    const [isLoading, setIsLoading] = useState(false)
    const awaitRows = useCallback(() => {
      setIsLoading(true)
      return () => setIsLoading(false)
    }, [])
    const shown = chosen ?? (detailStays && isLoading ? { id: 0 } : undefined)
    const detail = useRef<View>(null)
    const clear = () => setChosen(undefined)
    const listProps: ListPaneProps = {
      isTablet: true,
      selectedIndex: chosen?.id ?? 0,
      selectRow(_, details) {
        setChosen(details)
        leadKeysInto(detail)
      },
      isMasterUpdatedForTablet: clear,
      setTabletZeroResultView: clear,
      coverPane,
    }
    return (
      <TwoPanes
        master={
          <AwaitRows value={awaitRows}>
            <List {...props} {...listProps} />
          </AwaitRows>
        }
        detailRef={detail}
        isNothingOpen={!chosen && !cover}
      >
        <Plane inReach={!cover} style={styles.details}>
          {shown ? (
            <Detail key={detailStays ? undefined : shown.id} {...props} {...shown} navigator={navigator} testID="detailPane" isTablet />
          ) : (
            <View style={styles.nothingChosen}>
              <BrandLogo size={56} />
            </View>
          )}
        </Plane>
        {cover && <View style={styles.cover}>{cover}</View>}
      </TwoPanes>
    )
  }
}

const styles = StyleSheet.create({
  details: { flex: 1 },
  cover: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0 },
  nothingChosen: { flex: 1, alignItems: 'center', justifyContent: 'center', opacity: 0.15 },
})
