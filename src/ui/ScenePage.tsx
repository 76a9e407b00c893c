import { useContext, useLayoutEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import { i18n } from '../i18n/i18n'
import { BrandButton } from './BrandButton'
import { FillPanes } from './fillPanes'
import { useRoomWidth } from './roomWidth'
import { Scene } from './scenes/Scene'
import { Text } from './Text'
import { theme } from './theme'

const SCENES = {
  empty: require('./scenes/state-empty.webp'),
  failed: require('./scenes/state-failed.webp'),
} satisfies Record<string, number>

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
  const isBeside = useRoomWidth() >= BESIDE
  const fillPanes = useContext(FillPanes)
  useLayoutEffect(() => fillPanes(), [fillPanes])
  return (
    <View style={[styles.page, isBeside && styles.row]} testID={testId}>
      <Scene file={SCENES[scene]} focus={60} style={isBeside ? styles.pictureBeside : styles.picture} />
      <View style={[styles.words, isBeside && styles.wordsBeside]}>
        <Text variant="heading" heading={2} center style={styles.text}>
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

/** A page that could not be loaded. */
export const FailedPage = ({ text, onRetry }: { text?: string; onRetry?: () => void }) => (
  <ScenePage
    scene="failed"
    title={i18n.translate('global.screenFailed')}
    text={text}
    actionText={i18n.translate('epay.tryAgain')}
    onAction={onRetry}
    testId="errorState"
  />
)

const { colors, spacing } = theme

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.surface },
  row: { flexDirection: 'row' },
  // Where words need the room, the picture gives way.
  picture: { flexGrow: 1, flexShrink: 1, flexBasis: 0, width: '100%' },
  pictureBeside: { width: '58%' },
  words: { alignItems: 'center', gap: spacing.sm, paddingHorizontal: spacing.lg, paddingVertical: 20 },
  wordsBeside: { flex: 1, justifyContent: 'center' },
  text: { maxWidth: 400 },
  button: { width: '100%', maxWidth: 400, marginTop: spacing.sm },
  buttonBeside: { width: 'auto', minWidth: 160 },
})
