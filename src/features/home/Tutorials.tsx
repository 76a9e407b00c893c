/*
 * Lists tutorial films as cards and opens the chosen one as a web page. The playlist comes through
 * a query, and `readItem` reduces each entry to the id, title and picture that a card needs, or
 * drops it. The paged list then shows the cards in one to three columns, depending on the room
 * there is.
 */
import { useQuery } from '@tanstack/react-query'
import { StyleSheet, View } from 'react-native'
import { i18n } from '../../i18n/i18n'
import { openLink } from '../../platform/openLink'
import { commonApi, type PlaylistItem } from '../../services/commonApi'
import { usePagedQuery } from '../../shell/usePagedQuery'
import { useQueryScope } from '../../shell/useQueryScope'
import { getBuildSettings } from '../../site/buildSettings'
import { Icon } from '../../ui/Icon'
import { PagedList } from '../../ui/PagedList'
import { Picture } from '../../ui/Picture'
import { useRoomWidth } from '../../ui/roomWidth'
import { ScenePage } from '../../ui/ScenePage'
import { Text } from '../../ui/Text'
import { theme } from '../../ui/theme'
import { Touchable } from '../../ui/Touchable'

/**
 * All three are non-empty once `readItem` has let an entry through, so the card does not check
 * them again.
 */
interface Tutorial {
  id: string
  title: string
  picture: string
}

/** The player's own settings. */
const PLAYER = 'enablejsapi=1&wmode=transparent&vq=hd1080&intcmp=video_htb_overview&autoplay=false'

/**
 * The page's address is a template from the build settings. The id is encoded before it is put in,
 * so a character such as `&` or `?` cannot change the rest of the address. The template must not
 * have a query of its own, as one is appended here.
 */
const play = ({ id }: Tutorial) => void openLink(`${getBuildSettings().videoPage.replace('{videoId}', encodeURIComponent(id))}?${PLAYER}`)

/** Films that were taken back stay in the playlist, without a picture. */
function readItem({ snippet }: PlaylistItem): Tutorial[] {
  // Every level may be missing; the empty object lets the reads below yield undefined instead of
  // throwing.
  const { title, resourceId, thumbnails } = snippet ?? {}
  const id = resourceId?.videoId
  // The large picture if there is one, otherwise the default size.
  const picture = (thumbnails?.high ?? thumbnails?.default)?.url
  // A list of one or none, so that `flatMap` in the query both converts and filters.
  return id && title && picture ? [{ id, title, picture }] : []
}

/** Short films that show how to search, bid and fetch; each plays in the device's browser. */
export function Tutorials() {
  const tutorials = useQuery({
    ...useQueryScope('tutorials'),
    // A response without items counts as an empty playlist and leads to the empty page, not to an
    // error.
    queryFn: async () => ((await commonApi.getTutotrials()).data.items ?? []).flatMap(readItem),
  })
  const width = useRoomWidth()
  // A width of 599 gives one column, 600 and 999 give two, 1000 gives three. The number is also
  // the list's key, so crossing a limit mounts the list anew, and its scroll position starts over.
  const columns = width < 600 ? 1 : width < 1000 ? 2 : 3
  return (
    <PagedList
      key={columns}
      {...usePagedQuery(tutorials)}
      columns={columns}
      contentStyle={styles.list}
      rowKey={({ id }) => id}
      renderRow={(tutorial) => <TutorialCard tutorial={tutorial} />}
      empty={<ScenePage scene="empty" title={i18n.translate('tutorials.none')} />}
      testId="tutorials"
    />
  )
}

/**
 * The picture has an empty label because the title below it already names the film.
 */
const TutorialCard = ({ tutorial }: { tutorial: Tutorial }) => (
  <View style={styles.place}>
    <Touchable role="link" onPress={() => play(tutorial)} style={({ pressed, hovered }) => [styles.card, (pressed || hovered) && styles.touched]} testID="tutorial">
      <View style={styles.frame}>
        <Picture source={tutorial.picture} accessibilityLabel="" contentFit="cover" style={StyleSheet.absoluteFill} />
        <View style={styles.play}>
          <Icon name="play-circle" size={40} color={theme.colors.inverse} />
        </View>
      </View>
      <Text variant="bodyStrong" style={styles.title}>
        {i18n.trServiceData(tutorial.title)}
      </Text>
    </Touchable>
  </View>
)

const { colors, radii, shadows, spacing } = theme

/**
 * `list` and `place` pad by the same amount, so the space at the edges equals the space between
 * two cards. The frame gets its height from the aspect ratio; the picture lies over it and adds
 * none, so cards do not jump when it loads.
 */
const styles = StyleSheet.create({
  list: { padding: spacing.sm },
  place: { flex: 1, padding: spacing.sm },
  card: { flex: 1, overflow: 'hidden', borderRadius: radii.card, backgroundColor: colors.surface, ...shadows.low },
  touched: { backgroundColor: colors.surfaceHovered },
  frame: { aspectRatio: 16 / 9, alignItems: 'center', justifyContent: 'center', backgroundColor: colors.sunken },
  play: { borderRadius: radii.round, backgroundColor: colors.scrim },
  title: { paddingHorizontal: spacing.md, paddingVertical: spacing.ms },
})
