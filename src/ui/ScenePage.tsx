import { useContext, useLayoutEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { i18n } from '../i18n/i18n'
import { FillPanes } from './fillPanes'
import { IconDisc } from './IconDisc'
import { useOwnOfflineNews, useWasOffline } from './offlineNews'
import { useRoomWidth } from './roomWidth'
import { keepScene } from './scenes/keepScene'
import { Scene } from './scenes/Scene'
import { StateWords, type StateWordsProps } from './StateWords'
import { theme } from './theme'

const SCENES = {
  empty: require('./scenes/state-empty.webp'),
  failed: require('./scenes/state-failed.webp'),
} satisfies Record<string, number>

/** What went wrong is said louder than that there is nothing. */
const TITLES = {
  empty: { below: 'subheading', beside: 'heading' },
  failed: { below: 'heading', beside: 'title' },
} as const

interface ScenePageProps extends StateWordsProps {
  scene: keyof typeof SCENES
  testId?: string
}

/** From here on the words have room beside the picture. */
const BESIDE = 900

/** Takes the place of a whole page that has nothing to show: a scene that says so, one sentence, the way on. */
export function ScenePage({ scene, testId, ...words }: ScenePageProps) {
  const [hasPicture, setHasPicture] = useState(true)
  const isBeside = useRoomWidth() >= BESIDE && hasPicture
  const wasOffline = useWasOffline()
  const fillPanes = useContext(FillPanes)
  useLayoutEffect(() => fillPanes(), [fillPanes])
  return (
    <View style={[styles.page, isBeside && styles.row]} testID={testId}>
      {hasPicture && (
        <Scene file={SCENES[scene]} focus={60} onError={() => setHasPicture(false)} style={isBeside ? styles.pictureBeside : styles.picture} />
      )}
      <View style={[styles.words, (isBeside || !hasPicture) && styles.wordsBeside]}>
        {!hasPicture && <IconDisc icon={scene === 'empty' ? 'inbox' : wasOffline ? 'wifi-off' : 'alert-circle'} tone={scene === 'failed' ? 'danger' : undefined} />}
        <StateWords {...words} titleVariant={TITLES[scene][isBeside ? 'beside' : 'below']} actionStyle={isBeside ? styles.actionBeside : styles.action} />
      </View>
    </View>
  )
}

/** Without a connection it is too late to load its picture. */
export const prepareFailedPage = () => keepScene(SCENES.failed)

/** A page that could not be loaded. It tells itself of a missing connection, so no message needs to. */
export function FailedPage({ text, onRetry }: { text?: string; onRetry?: () => void }) {
  useOwnOfflineNews()
  return (
    <ScenePage
      scene="failed"
      title={i18n.translate('global.screenFailed')}
      text={text}
      actionText={i18n.translate('epay.tryAgain')}
      onAction={onRetry}
      testId="errorState"
    />
  )
}

const { colors, spacing } = theme

const styles = StyleSheet.create({
  // Fills its room, and grows beyond it where that scrolls.
  page: { flexGrow: 1, flexShrink: 1, backgroundColor: colors.surface },
  row: { flexDirection: 'row' },
  // Where words need the room, the picture gives way.
  picture: { flexGrow: 1, flexShrink: 1, flexBasis: 0, width: '100%' },
  pictureBeside: { width: '58.6%' },
  words: { alignItems: 'center', gap: spacing.sm, paddingHorizontal: spacing.lg, paddingVertical: 20 },
  wordsBeside: { flex: 1, justifyContent: 'center' },
  action: { width: '100%', maxWidth: 400 },
  actionBeside: { minWidth: 160 },
})
