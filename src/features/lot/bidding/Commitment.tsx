import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { i18n } from '../../../i18n/i18n'
import { BrandButton } from '../../../ui/BrandButton'
import { InlineError } from '../../../ui/InlineError'
import { Text } from '../../../ui/Text'
import { theme } from '../../../ui/theme'
import { getTestProperty } from '../../../ui/uiUtils'
import { useDoubleTapGuard } from '../../../ui/useDoubleTapGuard'
import type { LotRecord } from '../lotRecord'

const { colors, radii, spacing } = theme

interface CommitmentProps {
  lot: LotRecord
  /** Labels with their amounts; the last is what the member commits to. */
  amounts: [label: string, amount: string][]
  /** What a press on the button means. */
  text: string
  confirmText: string
  onConfirm: () => void
  onCancel: () => void
  busy?: boolean
  /** Why it can no longer be sent: the way leads back. */
  fault?: string
  /** Choices that still belong to it. */
  children?: ReactNode
  testId?: string
}

/** The last look before something binding: which vehicle, how much, and what it means. */
export function Commitment(props: CommitmentProps) {
  const { lot, amounts, busy, fault, children } = props
  const guard = useDoubleTapGuard()
  return (
    <View style={styles.view} {...getTestProperty(props.testId ?? 'commitment')}>
      <View style={styles.amounts}>
        <Text variant="label">{lot.lotDescription}</Text>
        {amounts.map(([label, amount], index) => {
          const isCommitted = index === amounts.length - 1
          return (
            <View key={label} style={styles.line}>
              <Text variant={isCommitted ? 'bodyStrong' : 'body'} style={styles.label}>
                {label}
              </Text>
              <Text variant={isCommitted ? 'title' : 'bodyStrong'} style={styles.amount}>
                {amount}
              </Text>
            </View>
          )
        })}
      </View>
      {children}
      <Text variant="small" {...getTestProperty('bidConfirmTxt')}>
        {props.text}
      </Text>
      <InlineError errorMessage={fault} />
      <View style={[styles.buttons, guard]}>
        <BrandButton
          kind="quiet"
          text={i18n.translate('global.cancel')}
          onSubmit={props.onCancel}
          customContainerStyles={styles.button}
          testId="cancelCommitment"
        />
        <BrandButton
          text={props.confirmText}
          onSubmit={props.onConfirm}
          busy={busy}
          disabled={Boolean(fault)}
          customContainerStyles={styles.button}
          testId="confirmCommitment"
        />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  view: { gap: spacing.md },
  amounts: { gap: spacing.xs, padding: spacing.md, borderRadius: radii.card, backgroundColor: colors.chosenSoft },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', justifyContent: 'space-between', columnGap: spacing.md },
  label: { flexShrink: 1 },
  // At the end also of a line of its own.
  amount: { marginLeft: 'auto' },
  buttons: { flexDirection: 'row', gap: spacing.sm },
  button: { flexGrow: 1, flexShrink: 1 },
})
