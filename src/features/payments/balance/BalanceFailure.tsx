import { StyleSheet } from 'react-native'
import { i18n } from '../../../i18n/i18n'
import { Banner } from '../../../ui/Banner'
import { BrandButton } from '../../../ui/BrandButton'
import { theme } from '../../../ui/theme'

/** In place of a balance that is not known: nothing owed would be another message. */
export const BalanceFailure = ({ text, onRetry }: { text: string; onRetry: () => void }) => (
  <Banner tone="danger" title={i18n.translate('payments.balanceFailed')} text={text} style={styles.banner} testId="balanceFailed">
    <BrandButton kind="plain" small text={i18n.translate('epay.tryAgain')} onSubmit={onRetry} customContainerStyles={styles.button} />
  </Banner>
)

const styles = StyleSheet.create({
  banner: { margin: theme.spacing.md },
  button: { alignSelf: 'flex-start', paddingHorizontal: 0 },
})
