import { StyleSheet } from 'react-native'
import { i18n } from '../../../i18n/i18n'
import { EmptyState } from '../../../ui/EmptyState'
import { theme } from '../../../ui/theme'

/** In place of a balance that is not known: nothing owed would be another message. */
export const BalanceFailure = ({ text, onRetry }: { text: string; onRetry: () => void }) => (
  <EmptyState
    icon="wallet"
    title={i18n.translate('payments.balanceFailed')}
    text={text}
    actionText={i18n.translate('epay.tryAgain')}
    onAction={onRetry}
    style={styles.place}
    testId="balanceFailed"
  />
)

const { colors } = theme

const styles = StyleSheet.create({ place: { backgroundColor: colors.surface, borderBottomWidth: 1, borderBottomColor: colors.border } })
