import { StyleSheet, View } from 'react-native'
import { i18n } from '../../../i18n/i18n'
import { WebViewWrapper } from '../../../platform/WebViewWrapper'
import { ENDPOINT_CONFIG } from '../../../site/buildSettings'
import { Sheet } from '../../../ui/Sheet'
import { useSecrecy } from '../../../ui/useSecrecy'
import { readConfirmation, type Confirmation } from './readConfirmation'

/**
 * The bank asks the holder of a card whether a payment is theirs. Its word only starts the next submission: that alone
 * tells whether anything is paid. Closing the sheet counts as a no.
 */
export function CardConfirmation({ onEnd }: { onEnd: (confirmation: Confirmation) => void }) {
  const title = i18n.translate('payments.card.confirmation')
  useSecrecy('secret')
  function hear(message: string) {
    const confirmation = readConfirmation(message)
    if (confirmation) onEnd(confirmation)
  }
  return (
    <Sheet tall title={title} onClose={() => onEnd({ isPassed: false })} testId="cardConfirmation">
      <View style={styles.page}>
        <WebViewWrapper url={`${ENDPOINT_CONFIG.C3_API_HOST}/cardinal`} title={title} startInLoadingState onMessage={hear} />
      </View>
    </Sheet>
  )
}

const styles = StyleSheet.create({ page: { height: 480 } })
