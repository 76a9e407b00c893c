import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import type { ButtonKind } from './BrandButton'
import { IconDisc } from './IconDisc'
import type { IconName } from './iconPaths'
import { StateWords, type StateWordsProps } from './StateWords'
import { Text } from './Text'
import { theme, type Tone } from './theme'

interface EmptyStateProps extends StateWordsProps {
  icon?: IconName
  actionKind?: ButtonKind
  tone?: Tone
  /** Has a page for itself, with the one main button. */
  isPage?: boolean
  /** In small print, for whoever is asked for help: a status, a number. */
  code?: string
  style?: StyleProp<ViewStyle>
  testId?: string
}

/** Stands where content would be when there is none. */
export function EmptyState({ icon = 'inbox', tone, isPage, actionKind = isPage ? 'main' : 'quiet', code, style, testId, ...words }: EmptyStateProps) {
  return (
    <View style={[styles.view, style]} testID={testId}>
      <IconDisc icon={icon} tone={tone} size={isPage ? 'medium' : 'small'} />
      <StateWords {...words} titleVariant={isPage ? 'heading' : 'bodyStrong'} actionKind={actionKind} smallAction={!isPage} actionStyle={isPage && styles.action} />
      {code && (
        <Text variant="caption" color="textMuted" center>
          {code}
        </Text>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  view: { alignItems: 'center', padding: theme.spacing.lg, gap: theme.spacing.sm },
  action: { width: '100%', maxWidth: 400 },
})
