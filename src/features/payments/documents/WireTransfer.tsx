/*
 * Shows the reference a member needs for a bank transfer, as a screen and as a piece of text that
 * other pages can use. The name of the transfer appears both in the screen's title and in the
 * sentence.
 */
import { useEffect } from 'react'
import { StyleSheet } from 'react-native'
import { fillText } from '../../../i18n/fillText'
import type { ScreenProps } from '../../../shell/screenProperties'
import { useAppState } from '../../../state/appStateStore'
import { Card } from '../../../ui/Card'
import { Text } from '../../../ui/Text'
import { theme } from '../../../ui/theme'
import { transferName } from '../methodName'

declare module '../../../shell/screenProperties' {
  interface ScreenProperties {
    WIRE_TRANSFER: { screenTitle?: string }
  }
}

/** The number by which a transfer finds the member's account; other pages show it too. */
export function TransferReference({ title }: { title: string }) {
  // Optional, as there may be no user; the sentence is then drawn with nothing after it.
  const reference = useAppState((state) => state.auth.user?.wireTransferPaymentId)
  return (
    <Text testID="transferReference">
      {`${fillText('payment.transferReference', { paymentTransfer: title })} `}
      <Text variant="bodyStrong" selectable>
        {reference}
      </Text>
    </Text>
  )
}

/**
 * The default is worked out at each render without a screenTitle; the effect runs again only if
 * the resulting text differs.
 */
export function WireTransfer({ navigator, screenTitle = transferName() }: ScreenProps<'WIRE_TRANSFER'>) {
  useEffect(() => navigator.setTitle({ title: screenTitle }), [navigator, screenTitle])
  return (
    <Card style={styles.card}>
      <TransferReference title={screenTitle} />
    </Card>
  )
}

const styles = StyleSheet.create({
  card: { margin: theme.spacing.md },
})
