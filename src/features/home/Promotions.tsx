import { StyleSheet, useWindowDimensions } from 'react-native'
import type { Navigator } from '../../shell/Navigator'
import { ContentBlocks } from '../../shell/pages/content/ContentBlocks'
import { useContentPage } from '../../shell/pages/content/useContentPage'
import { isTablet } from '../../site/buildSettings'
import { Card } from '../../ui/Card'
import { theme } from '../../ui/theme'
import { openPromotedSearch } from './openPromotedSearch'

/** What the content service advertises at the end of the home screen; nothing where it has nothing. */
export function Promotions({ navigator }: { navigator: Navigator }) {
  const { data: blocks } = useContentPage(isTablet() ? 'PROMOTIONS_TABLET' : 'PROMOTIONS')
  const isWide = useWindowDimensions().width >= WIDE
  if (!blocks?.length) return null
  return (
    <Card style={isWide && styles.card} testId="promotions">
      <ContentBlocks blocks={blocks} variant="small" onSearch={(search) => void openPromotedSearch(search, navigator)} />
    </Card>
  )
}

/** Of a window in which its pictures would fill the screen. */
const WIDE = 900

const styles = StyleSheet.create({ card: { width: '100%', maxWidth: theme.readableWidth } })
