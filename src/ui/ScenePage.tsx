import { useContext, useEffect, useLayoutEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { i18n } from '../i18n/i18n'
import { useAppDispatch, useAppState } from '../state/appStateStore'
import { snackbarActions } from '../state/messages/snackbarActions'
import { BrandButton } from './BrandButton'
import { FillPanes } from './fillPanes'
import { IconDisc } from './IconDisc'
import { useRoomWidth } from './roomWidth'
import { Scene } from './scenes/Scene'
import { Text } from './Text'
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

interface ScenePageProps {
  scene: keyof typeof SCENES
  title: string
  /** What to do next, or what exactly went wrong. */
  text?: string
  actionText?: string
  onAction?: () => void
  testId?: string
}

/** From here on the words have room beside the picture. */
const BESIDE = 900

/** Takes the place of a whole page that has nothing to show: a scene that says so, one sentence, the way on. */
export function ScenePage({ scene, title, text, actionText, onAction, testId }: ScenePageProps) {
  const [hasPicture, setHasPicture] = useState(true)
  const isBeside = useRoomWidth() >= BESIDE && hasPicture
  const fillPanes = useContext(FillPanes)
  useLayoutEffect(() => fillPanes(), [fillPanes])
  return (
    <View style={[styles.page, isBeside && styles.row]} testID={testId}>
      {hasPicture && (
        <Scene file={SCENES[scene]} focus={60} onError={() => setHasPicture(false)} style={isBeside ? styles.pictureBeside : styles.picture} />
      )}
      <View style={[styles.words, (isBeside || !hasPicture) && styles.wordsBeside]}>
        {!hasPicture && <IconDisc icon={scene === 'failed' ? 'wifi-off' : 'inbox'} tone={scene === 'failed' ? 'danger' : undefined} />}
        <Text variant={TITLES[scene][isBeside ? 'beside' : 'below']} heading={2} center style={styles.text}>
          {title}
        </Text>
        {text && (
          <Text variant="small" color="textMuted" center style={styles.text}>
            {text}
          </Text>
        )}
        {actionText && onAction && (
          <BrandButton text={actionText} onSubmit={onAction} customContainerStyles={[styles.button, isBeside && styles.buttonBeside]} />
        )}
      </View>
    </View>
  )
}

/** A page that could not be loaded. It tells itself of a missing connection, so no message needs to. */
export function FailedPage({ text, onRetry }: { text?: string; onRetry?: () => void }) {
  const dispatch = useAppDispatch()
  const isOffline = useAppState(({ network }) => network.hasNetworkConnection === false)
  useEffect(() => {
    if (isOffline) dispatch(snackbarActions.closeSnackBar())
  }, [dispatch, isOffline])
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
  page: { flex: 1, backgroundColor: colors.surface },
  row: { flexDirection: 'row' },
  // Where words need the room, the picture gives way.
  picture: { flexGrow: 1, flexShrink: 1, flexBasis: 0, width: '100%' },
  pictureBeside: { width: '58.6%' },
  words: { alignItems: 'center', gap: spacing.sm, paddingHorizontal: spacing.lg, paddingVertical: 20 },
  wordsBeside: { flex: 1, justifyContent: 'center' },
  text: { maxWidth: 400 },
  button: { width: '100%', maxWidth: 400, marginTop: spacing.sm },
  buttonBeside: { width: 'auto', minWidth: 160 },
})
