import { amountOf } from '../i18n/money'
import { Text } from './Text'

interface LargeAmountProps {
  amount: number | string | null | undefined
  currency: string | undefined
  /** Where it stands beside other things. */
  isCompact?: boolean
}

/** The one amount that a page or a step is about; the code of its currency is small. */
export function LargeAmount({ amount, currency, isCompact }: LargeAmountProps) {
  const { text, code } = amountOf(amount, currency)
  return (
    <Text variant={isCompact ? 'title' : 'display'} figures>
      {text}
      {code && ' '}
      <Text variant={isCompact ? 'small' : 'subheading'} color="textMuted" style={{ fontWeight: '500', letterSpacing: 0 }}>
        {code}
      </Text>
    </Text>
  )
}
