/*
 * Lists the mail address and the phone number of the help desk as links, or nothing at all where
 * the build settings name no desk.
 */
import { StyleSheet, View } from 'react-native'
import { getBuildSettings } from '../../../site/buildSettings'
import { ExternalLink } from '../../../ui/ExternalLink'
import { Icon } from '../../../ui/Icon'
import type { IconName } from '../../../ui/iconPaths'
import { theme } from '../../../ui/theme'

/** Who helps with electronic bank payment. */
export function BankPaymentDesk() {
  const { bankPaymentDesk: desk } = getBuildSettings()
  if (!desk) return null
  // Only the shown text is grouped: "5550001234" reads "555-000-1234", while the `tel:` address
  // keeps the number as configured. A number that is not exactly ten digits is shown unchanged.
  const ways: [IconName, text: string, address: string][] = [
    ['mail', desk.email, `mailto:${desk.email}`],
    ['phone', desk.phone.replace(/^(\d{3})(\d{3})(\d{4})$/, '$1-$2-$3'), `tel:${desk.phone}`],
  ]
  return (
    <View>
      {ways.map(([icon, text, address]) => (
        <View key={icon} style={styles.way}>
          <Icon name={icon} size={20} color={theme.colors.textMuted} />
          <ExternalLink displayText={text} url={address} />
        </View>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  way: { flexDirection: 'row', alignItems: 'center', gap: theme.spacing.sm },
})
