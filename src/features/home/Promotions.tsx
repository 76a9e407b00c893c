/*
 * Shows the blocks of a content page as a card, with a page of its own for tablets. Normally the
 * blocks stay in one column in the order they came. On a wide layout with exactly one picture,
 * that picture moves to the side and the remaining blocks stand next to it. A search started from
 * a block goes through `openPromotedSearch`.
 */
import { StyleSheet, View } from 'react-native'
import type { Navigator } from '../../shell/Navigator'
import { ContentBlocks } from '../../shell/pages/content/ContentBlocks'
import type { ContentBlock } from '../../shell/pages/content/contentBlock'
import { useContentPage } from '../../shell/pages/content/useContentPage'
import { isTablet } from '../../site/buildSettings'
import { Card } from '../../ui/Card'
import { theme } from '../../ui/theme'
import { openPromotedSearch } from './openPromotedSearch'

interface PromotionsProps {
  navigator: Navigator
  /** They have the whole width of a tablet: a picture as wide would fill the screen. */
  isWide?: boolean
}

/** What the content service advertises at the end of the home screen; nothing where it has nothing. */
export function Promotions({ navigator, isWide }: PromotionsProps) {
  const { data: blocks } = useContentPage(isTablet() ? 'PROMOTIONS_TABLET' : 'PROMOTIONS')
  // Covers both a page that has not arrived, where the data is undefined, and one without blocks.
  if (!blocks?.length) return null
  // Shared by both layouts, so a block looks and acts the same in either.
  const advertise = (shown: readonly ContentBlock[]) => (
    <ContentBlocks blocks={shown} variant="small" onSearch={(search) => void openPromotedSearch(search, navigator)} />
  )
  const pictures = blocks.filter(({ kind }) => kind === 'picture')
  // A picture, a text and a button become 30% picture beside the other two, even if the picture
  // came last. With no picture or with two, the order of the service is kept in one column.
  if (isWide && pictures.length === 1) {
    return (
      <Card style={styles.beside} testId="promotions">
        <View style={styles.picture}>{advertise(pictures)}</View>
        <View style={styles.words}>{advertise(blocks.filter(({ kind }) => kind !== 'picture'))}</View>
      </Card>
    )
  }
  return (
    <Card style={isWide && styles.column} testId="promotions">
      {advertise(blocks)}
    </Card>
  )
}

const styles = StyleSheet.create({
  beside: { flexDirection: 'row', alignItems: 'center', gap: theme.spacing.lg },
  picture: { width: '30%' },
  words: { flex: 1 },
  column: { width: '100%', maxWidth: theme.readableWidth },
})
