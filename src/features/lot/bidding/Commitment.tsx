import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { isTablet } from '../../../site/buildSettings'
import { BrandButton } from '../../../ui/BrandButton'
import { InlineError } from '../../../ui/InlineError'
import { Money, type MoneyPart } from '../../../ui/Money'
import { SheetFoot } from '../../../ui/SheetFoot'
import { Text } from '../../../ui/Text'
import { theme } from '../../../ui/theme'
import { getTestProperty } from '../../../ui/uiUtils'
import { OpenLotLine } from './OpenLotLine'

interface CommitmentProps {
  /** What it is measured by, such as the bid to beat. */
  facts?: readonly MoneyPart[]
  /** What the member commits to; left out where it is typed here. */
  committed?: MoneyPart
  /** What a press on the button means. */
  text: string
  confirmText: string
  onConfirm: () => void
  busy?: boolean
  /** Why it can no longer be sent: the way leads back. */
  fault?: string
  /** What still belongs to it: choices, the amount of an offer. */
  children?: ReactNode
  testId?: string
}

/** The last look before something binding: which vehicle, how much, and what it means. */
export function Commitment(props: CommitmentProps) {
  const { facts, committed, fault, children } = props
  return (
    <View style={[styles.view, isTablet() && styles.inDialog]} {...getTestProperty(props.testId ?? 'commitment')}>
      <OpenLotLine />
      {facts && facts.length > 0 && <Money parts={facts} />}
      {committed && (
        <View style={styles.amount}>
          <Text variant="small" color="textMuted" center>
            {committed.label}
          </Text>
          <Text variant="display" figures center>
            {committed.amount}
          </Text>
        </View>
      )}
      {children}
      <Text variant="small" color="textMuted" {...getTestProperty('bidConfirmTxt')}>
        {props.text}
      </Text>
      <SheetFoot>
        <InlineError errorMessage={fault} />
        <BrandButton
          commits
          text={props.confirmText}
          onSubmit={props.onConfirm}
          busy={props.busy}
          disabled={Boolean(fault)}
          testId="confirmCommitment"
        />
      </SheetFoot>
    </View>
  )
}

const styles = StyleSheet.create({
  view: { gap: 20 },
  inDialog: { gap: theme.spacing.md },
  amount: { padding: theme.spacing.md, borderRadius: theme.radii.card, backgroundColor: theme.colors.chosenSoft },
})
