import { useQuery } from '@tanstack/react-query'
import { StyleSheet, View } from 'react-native'
import { i18n } from '../../i18n/i18n'
import { openLink } from '../../platform/openLink'
import { commonApi, type PlaylistItem } from '../../services/commonApi'
import { usePagedQuery } from '../../shell/usePagedQuery'
import { useQueryScope } from '../../shell/useQueryScope'
import { getBuildSettings } from '../../site/buildSettings'
import { EmptyState } from '../../ui/EmptyState'
import { Icon } from '../../ui/Icon'
import { PagedList } from '../../ui/PagedList'
import { Picture } from '../../ui/Picture'
import { Text } from '../../ui/Text'
import { theme } from '../../ui/theme'
import { Touchable } from '../../ui/Touchable'

declare module '../../shell/screenProperties' {
  interface ScreenProperties {
    TUTORIALS: {}
  }
}

interface Tutorial {
  id: string
  title: string
  picture: string
}

/** The player's own settings. */
const PLAYER = 'enablejsapi=1&wmode=transparent&vq=hd1080&intcmp=video_htb_overview&autoplay=false'

const play = ({ id }: Tutorial) => void openLink(`${getBuildSettings().videoPage.replace('{videoId}', encodeURIComponent(id))}?${PLAYER}`)

/** Films that were taken back stay in the playlist, without a picture. */
function readItem({ snippet }: PlaylistItem): Tutorial[] {
  const { title, resourceId, thumbnails } = snippet ?? {}
  const id = resourceId?.videoId
  const picture = thumbnails?.default?.url
  return id && title && picture ? [{ id, title, picture }] : []
}

/** Short films that show how to search, bid and fetch; each plays in the device's browser. */
export function Tutorials() {
  const tutorials = useQuery({
    ...useQueryScope('tutorials'),
    queryFn: async () => ((await commonApi.getTutotrials()).data.items ?? []).flatMap(readItem),
  })
  return (
    <PagedList
      {...usePagedQuery(tutorials)}
      rowKey={({ id }) => id}
      renderRow={(tutorial) => <TutorialRow tutorial={tutorial} />}
      empty={<EmptyState icon="play-circle" title={i18n.translate('tutorials.none')} />}
      testId="tutorials"
    />
  )
}

const TutorialRow = ({ tutorial }: { tutorial: Tutorial }) => (
  <Touchable role="link" onPress={() => play(tutorial)} style={({ pressed, hovered }) => [styles.row, (pressed || hovered) && styles.pressed]} testID="tutorial">
    <View style={styles.frame}>
      <Picture source={tutorial.picture} accessibilityLabel="" contentFit="cover" style={StyleSheet.absoluteFill} />
      <Icon name="play-circle" size={32} color={theme.colors.inverse} />
    </View>
    <Text variant="bodyStrong" style={styles.title}>
      {i18n.trServiceData(tutorial.title)}
    </Text>
  </Touchable>
)

const { colors, radii, spacing } = theme

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row', alignItems: 'center', gap: spacing.md, paddingHorizontal: spacing.md, paddingVertical: spacing.ms,
    backgroundColor: colors.surface, borderBottomWidth: 1, borderBottomColor: colors.border,
  },
  pressed: { backgroundColor: colors.surfaceHovered },
  frame: { width: 128, aspectRatio: 16 / 9, alignItems: 'center', justifyContent: 'center', overflow: 'hidden', borderRadius: radii.picture, backgroundColor: colors.sunken },
  title: { flex: 1 },
})
