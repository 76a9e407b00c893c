import { StyleSheet, View } from 'react-native'
import { i18n } from '../i18n/i18n'
import { BrandButton } from './BrandButton'
import { Icon } from './Icon'
import type { IconName } from './iconPaths'
import { splitMessage } from './splitMessage'
import { Text } from './Text'
import { theme } from './theme'

interface ZeroResultsViewProps {
  /** "Title : what to do next", or one line. */
  displayText?: string
  buttonText?: string
  buttonAction?: () => void
  page?: string
  icon?: IconName
}

const PAGES_WITHOUT_BUTTON = ['PAYMENTHISTORY', 'GS_PAYMENT_HISTORY']

/** What a list shows in place of rows: what happened, and the way on. */
export function ZeroResultsView({ displayText, buttonText, buttonAction, page = '', icon = 'inbox' }: ZeroResultsViewProps) {
  const { title, body } = splitMessage(displayText || i18n.translate('finder.zeroSearchResults'))
  return (
    <View style={styles.view}>
      <View style={styles.disc}>
        <Icon name={icon} size={32} color={theme.colors.textMuted} />
      </View>
      <Text variant={body ? 'heading' : 'bodyStrong'} center>
        {title}
      </Text>
      {body && (
        <Text color="textMuted" center>
          {body}
        </Text>
      )}
      {buttonText && buttonAction && !PAGES_WITHOUT_BUTTON.includes(page) && (
        <BrandButton text={buttonText} onSubmit={buttonAction} customContainerStyles={styles.button} />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  view: { alignSelf: 'center', alignItems: 'center', gap: theme.spacing.sm, width: '100%', maxWidth: 400, padding: theme.spacing.xl },
  disc: {
    width: 72,
    height: 72,
    marginBottom: theme.spacing.sm,
    borderRadius: theme.radii.round,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: theme.colors.sunken,
  },
  button: { marginTop: theme.spacing.md, minWidth: 200 },
})
