import { RefreshControl, ScrollView, type ScrollViewProps } from 'react-native'
import { theme } from './theme'

export interface RefreshableScrollProps extends ScrollViewProps {
  refreshing: boolean
  /** After a pull at the upper end. */
  onRefresh: () => void
}

/** A page that loads anew when it is pulled down; lists have the same in `PagedList`. */
export const RefreshableScroll = ({ refreshing, onRefresh, ...rest }: RefreshableScrollProps) => (
  <ScrollView
    {...rest}
    refreshControl={<RefreshControl refreshing={refreshing} onRefresh={onRefresh} colors={[theme.colors.chosen]} />}
  />
)
