/*
 * Draws one saved method as a card whose head is always visible and whose facts and buttons appear
 * once it is unfolded. The texts come from `methodTexts` and the standing and possible actions
 * from `methodStanding`, which also gets the whole list. Whether it is open is the card's own
 * state. A pressed button changes nothing here: it passes its action to `onAction`, and the parent
 * does the work and reports it back through `isBusy`.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { i18n } from '../../../i18n/i18n'
import { labelled } from '../../../i18n/labelled'
import type { TextKey } from '../../../i18n/textKey'
import type { MemberPaymentMethod } from '../../../services/memberPaymentMethod'
import { BrandButton } from '../../../ui/BrandButton'
import { useAppState } from '../../../state/appStateStore'
import { Card } from '../../../ui/Card'
import { FactLines } from '../../../ui/FactLines'
import { Icon } from '../../../ui/Icon'
import { Standing } from '../../../ui/Standing'
import { Text } from '../../../ui/Text'
import { theme } from '../../../ui/theme'
import { Touchable } from '../../../ui/Touchable'
import { MethodMark } from './MethodMark'
import { methodStanding, methodTexts, type MethodAction } from './savedMethodRecord'

/**
 * A record over all of `MethodAction`, so a new action does not compile until it has a text. The
 * same text is shown on the button and, joined with the method's title, makes its spoken label.
 */
const ACTION_TEXTS: Record<MethodAction, TextKey> = {
  makeDefault: 'payment.option1', renew: 'payment.enableAutoRenewal', remove: 'payment.removeCard',
}

interface MethodCardProps {
  method: MemberPaymentMethod
  all: readonly MemberPaymentMethod[]
  /**
   * Read only when the card mounts; changing it later neither opens nor closes the card.
   */
  isOpenFirst: boolean
  /**
   * Puts all buttons of this card in the busy state together, whichever of them was pressed.
   */
  isBusy: boolean
  /**
   * `renews` is passed along so that the parent can decide on a removal without working out the
   * standing again.
   */
  onAction: (action: MethodAction, renews: boolean) => void
}

/** A saved method, which unfolds into its facts and what can be done with it. */
export function MethodCard({ method, all, isOpenFirst, isBusy, onAction }: MethodCardProps) {
  const [isOpen, setIsOpen] = useState(isOpenFirst)
  const saysAutoRenewal = useAppState((state) => state.siteConfig.saysAutoRenewal)
  const { title, note, facts } = methodTexts(method)
  const { isDefault, renews, actions } = methodStanding(method, all)
  // Empty, one or two texts, with the default first. They are both shown under the title and read
  // out in the head's label, so a text added here appears in both places.
  const standings = [
    ...(isDefault ? [i18n.translate('payment.defaultPaymentMethod')] : []),
    ...(renews ? [i18n.translate(saysAutoRenewal ? 'payment.autoRenewal' : 'payment.autoPay')] : []),
  ]
  return (
    <Card lines testId={`method_${method.memberPaymentMethodId}`}>
      <Touchable aria-expanded={isOpen} aria-label={[title, note, ...standings].filter(Boolean).join(', ')} onPress={() => setIsOpen(!isOpen)} style={styles.head}>
        <MethodMark code={method.paymentAccountType} brand={method.cardType} />
        <View style={styles.words}>
          <Text variant="label" style={styles.title}>
            {title}
          </Text>
          {note && (
            <Text variant="note" color="textMuted">
              {note}
            </Text>
          )}
          {standings.length > 0 && (
            <View style={styles.standing}>
              {standings.map((standing) => <Standing key={standing} tone="success" text={standing} />)}
            </View>
          )}
        </View>
        <Icon name={isOpen ? 'chevron-up' : 'chevron-down'} color={theme.colors.textMuted} />
      </Touchable>
      {isOpen && (
        <>
          <FactLines inCard facts={facts.map(({ name, value }) => ({ name, value }))} />
          <View style={styles.actions}>
            {actions.map((action) => (
              <BrandButton
                key={action}
                kind={action === 'remove' ? 'delete' : 'quiet'}
                small
                text={i18n.translate(ACTION_TEXTS[action])}
                label={labelled(i18n.translate(ACTION_TEXTS[action]), title)}
                busy={isBusy}
                onSubmit={() => onAction(action, renews)}
                customContainerStyles={action === 'remove' && styles.remove}
                testId={action}
              />
            ))}
          </View>
        </>
      )}
    </Card>
  )
}

const { spacing } = theme

const styles = StyleSheet.create({
  head: { minHeight: 56, flexDirection: 'row', alignItems: 'center', gap: spacing.ms, paddingVertical: 9, paddingHorizontal: spacing.md },
  words: { flex: 1 },
  title: { fontSize: 15 },
  standing: { marginTop: 2 },
  actions: { gap: 4, paddingTop: 2, paddingHorizontal: spacing.md, paddingBottom: spacing.sm },
  remove: { minHeight: theme.target },
})
