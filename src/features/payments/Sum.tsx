import { StyleSheet } from 'react-native'
import { Text } from '../../ui/Text'
import type { TypeName } from '../../ui/theme'
import { amounts } from './amounts'

interface SumProps {
  cents: number
  currency: string
  variant: TypeName
  codeVariant?: TypeName
  /** Of the amount alone. */
  testId?: string
}

/** The amount that a part of a screen is about, with the code of its currency small behind it. */
export const Sum = ({ cents, currency, variant, codeVariant = 'small', testId }: SumProps) => (
  <Text variant={variant} figures>
    <Text variant={variant} figures testID={testId}>
      {amounts.text(cents, currency)}
    </Text>{' '}
    <Text variant={codeVariant} color="textMuted" style={styles.code}>
      {amounts.code(currency)}
    </Text>
  </Text>
)

const styles = StyleSheet.create({ code: { fontWeight: '500', letterSpacing: 0 } })
