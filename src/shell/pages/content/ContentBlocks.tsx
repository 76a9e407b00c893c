/*
 * Turns content blocks into native views, one for each block and in the order given. Headings and
 * paragraphs go through `Line`, which nests a text for each run of words, and pictures go through
 * `PictureBlock`, which keeps the measured shape as its own state. Presses end in `openLink`, or
 * in `onSearch` where a picture carries a search.
 */
import { useState } from 'react'
import { StyleSheet, View, type TextStyle } from 'react-native'
import { openLink } from '../../../platform/openLink'
import { Picture } from '../../../ui/Picture'
import { Text, type TextProps } from '../../../ui/Text'
import { theme, type TypeName } from '../../../ui/theme'
import { Touchable } from '../../../ui/Touchable'
import type { ContentBlock, ContentPicture, PromotedSearch, Words } from './contentBlock'

interface ContentBlocksProps {
  blocks: readonly ContentBlock[]
  /** Size of the ordinary words. */
  variant?: TypeName
  /** Starts the search behind a picture. */
  onSearch?: (search: PromotedSearch) => void
}

const HEADINGS = { 1: 'title', 2: 'heading', 3: 'subheading' } as const

/** What a page of the content service says, in the looks of the application. */
export const ContentBlocks = ({ blocks, variant = 'body', onSearch }: ContentBlocksProps) => (
  <View style={styles.blocks}>
    {blocks.map((block, index) => {
      // Blocks have no identity of their own, so their position is the key. When the list changes,
      // a picture at the same position keeps the ratio measured for the one before it until the
      // new one has loaded.
      const key = `${index}`
      switch (block.kind) {
        case 'heading':
          return <Line key={key} words={block.words} variant={HEADINGS[block.level]} heading={block.level} look={block.look} />
        case 'paragraph':
          if (!block.depth) return <Line key={key} words={block.words} variant={variant} look={block.look} />
          // The first level starts at the margin and each deeper one moves in by one `spacing.md`,
          // so depth 3 is indented by two.
          return (
            <View key={key} style={[styles.item, { marginLeft: (block.depth - 1) * theme.spacing.md }]}>
              <Text variant={variant} style={styles.marker}>
                {block.marker}
              </Text>
              <Line words={block.words} variant={variant} style={styles.itemWords} />
            </View>
          )
        case 'picture':
          return <PictureBlock key={key} picture={block} onSearch={onSearch} />
        case 'rule':
          return <View key={key} style={styles.rule} />
      }
    })}
  </View>
)

/**
 * The runs are nested in one outer text so that they wrap together as a single paragraph; side by
 * side in a view, each would be a box of its own.
 */
const Line = ({ words, look, ...rest }: TextProps & { words: readonly Words[]; look?: TextStyle }) => (
  <Text {...rest}>
    {words.map(({ text, strong, slanted, link }, index) => (
      <Text
        key={`${index}`}
        variant={rest.variant}
        style={[look, (strong || link) && styles.strong, slanted && styles.slanted]}
        {...(link && { color: 'link', role: 'link', onPress: () => void openLink(link) })}
      >
        {text}
      </Text>
    ))}
  </Text>
)

/** Until a picture has told its shape, it has the one of most banners. */
const USUAL_RATIO = 2.5

function PictureBlock({ picture, onSearch }: { picture: ContentPicture; onSearch: ContentBlocksProps['onSearch'] }) {
  const { source, name = '', link, search } = picture
  // Used only where the page states no ratio. A loaded picture of 1200 by 400 sets it to 3; a
  // width or height of zero is ignored, which also avoids a division by zero.
  const [ownRatio, setOwnRatio] = useState(USUAL_RATIO)
  // A search goes before a link: with a search but no `onSearch` there is no action, even if a
  // link is present. Without an action the picture is disabled and announced as an image.
  const act = search ? onSearch && (() => onSearch(search)) : link && (() => void openLink(link))
  return (
    <Touchable disabled={!act} role={act ? 'link' : 'img'} aria-label={name} onPress={act || undefined} style={({ pressed }) => pressed && styles.pressed}>
      <Picture
        source={source}
        accessibilityLabel=""
        contentFit="cover"
        onLoad={({ width, height }) => width && height && setOwnRatio(width / height)}
        style={[styles.picture, { aspectRatio: picture.ratio ?? ownRatio }]}
      />
    </Touchable>
  )
}

const { colors, radii, spacing } = theme

const styles = StyleSheet.create({
  blocks: { gap: spacing.ms },
  item: { flexDirection: 'row', gap: spacing.sm },
  marker: { minWidth: 16 },
  itemWords: { flex: 1 },
  strong: { fontWeight: '600' },
  slanted: { fontStyle: 'italic' },
  rule: { height: 1, backgroundColor: colors.border },
  picture: { width: '100%', borderRadius: radii.picture, backgroundColor: colors.sunken },
  pressed: { opacity: 0.7 },
})
