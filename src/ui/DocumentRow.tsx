import { Image } from 'expo-image'
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Icon } from './Icon'
import { IconButton } from './IconButton'
import type { IconName } from './iconPaths'
import { InlineError } from './InlineError'
import { ProgressBar } from './ProgressBar'
import { Standing, type StandingProps } from './Standing'
import { Text } from './Text'
import { theme } from './theme'
import { Touchable } from './Touchable'

interface DocumentRowProps {
  title: string
  icon?: IconName
  /** What was chosen, in place of the icon; a press shows it large. */
  picture?: string
  onPicturePress?: () => void
  /** Grey lines: where it comes from, its number, its dates. */
  facts?: readonly (string | undefined)[]
  standing?: StandingProps
  /** On its way: how much of it has been sent, from 0 to 1, and the word for it. */
  sending?: { share: number; text: string }
  /** Why it did not arrive. */
  error?: string
  /** Named for a screen reader. */
  remove?: { label: string; onPress: () => void }
  /** Under the words: a reason, a button. */
  children?: ReactNode
}

/** A document or a file: on file, on its way or failed. It is a line of a card. */
export const DocumentRow = (props: DocumentRowProps) => {
  const { title, icon = 'document', facts = [], standing, sending, error, remove, children, picture, onPicturePress } = props
  return (
    <View style={styles.row}>
      {picture ? (
        <Touchable aria-label={title} onPress={onPicturePress} testID="documentPicture">
          <Image source={picture} accessibilityLabel="" contentFit="cover" style={styles.icon} />
        </Touchable>
      ) : (
        <View style={styles.icon}>
          <Icon name={icon} color={colors.textMuted} />
        </View>
      )}
      <View style={styles.words}>
        <Text variant="label" style={styles.title}>
          {title}
        </Text>
        {facts.map((fact) => fact && (
          <Text key={fact} variant="note" color="textMuted">
            {fact}
          </Text>
        ))}
        {standing && <Standing {...standing} style={styles.standing} />}
        {sending && (
          <>
            <ProgressBar share={sending.share} label={title} style={styles.progress} />
            <View style={styles.sending}>
              <Text variant="note" color="textMuted">
                {sending.text}
              </Text>
              <Text variant="note" color="textMuted" figures>
                {Math.round(sending.share * 100)} %
              </Text>
            </View>
          </>
        )}
        {error && (
          <View style={styles.error}>
            <InlineError errorMessage={error} />
          </View>
        )}
        {children}
      </View>
      {remove && <IconButton icon="close" color={colors.textMuted} label={remove.label} onPress={remove.onPress} style={styles.remove} />}
    </View>
  )
}

const { colors, spacing } = theme

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12, paddingHorizontal: spacing.md, paddingVertical: 14 },
  icon: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center', borderRadius: theme.radii.picture, backgroundColor: colors.sunken },
  words: { flex: 1 },
  standing: { marginTop: spacing.xs },
  error: { marginTop: 6 },
  title: { fontSize: 15 },
  progress: { marginTop: spacing.sm, marginBottom: 6 },
  sending: { flexDirection: 'row', justifyContent: 'space-between' },
  remove: { marginTop: -4, marginRight: -10 },
})
