/*
 * Joins a master to a row of pages and shows the one at the chosen position, beginning with the
 * first.
 */
import { useState, type ComponentType } from 'react'
import type { ScreenComponentProps } from './screenRegistry'
import { usePaneNavigator } from './usePaneNavigator'
import { TwoPanes } from '../ui/TwoPanes'

/** A master, and beside it the page that it chooses with `selectRow`, by its position. */
export function withSwitchableDetailPane(Master: ComponentType<any>, pages: readonly ComponentType<any>[]) {
  return function SwitchableDetailPane(props: ScreenComponentProps) {
    // Must stay within `pages`, since React cannot render an undefined `Page`. A component listed
    // at two positions keeps its state between them and sees only `pageIndex` change.
    const [selectedIndex, selectRow] = useState(0)
    const navigator = usePaneNavigator(props.navigator)
    const Page = pages[selectedIndex]
    return (
      <TwoPanes master={<Master {...props} selectedIndex={selectedIndex} selectRow={selectRow} isTablet />}>
        <Page {...props} navigator={navigator} testID="detailPane" isTablet pageIndex={selectedIndex} />
      </TwoPanes>
    )
  }
}
