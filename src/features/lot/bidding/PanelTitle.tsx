/*
 * Draws the heading of a panel with a button to hide it; it holds no state, so the panel goes only
 * if the caller's `onClose` makes it go.
 */
import { StyleSheet, View } from 'react-native'
import { i18n } from '../../../i18n/i18n'
import { IconButton } from '../../../ui/IconButton'
import { Text } from '../../../ui/Text'
import { theme } from '../../../ui/theme'

interface PanelTitleProps {
  text: string
  onClose: () => void
}

export const PanelTitle = ({ text, onClose }: PanelTitleProps) => (
  <View style={styles.row}>
    <Text variant="heading" heading={2} style={styles.text}>
      {text}
    </Text>
    <IconButton
      icon="chevron-down"
      ground="soft"
      label={i18n.translate('lotDetails.panelViews.headerText2')}
      onPress={onClose}
      testId="hidePanel"
    />
  </View>
)

/**
 * `flex: 1` gives the heading the width that the button leaves, so a long text wraps instead of
 * pushing the button out.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: theme.spacing.sm,
    paddingHorizontal: theme.spacing.md,
    paddingBottom: theme.spacing.md,
  },
  text: { flex: 1 },
})
