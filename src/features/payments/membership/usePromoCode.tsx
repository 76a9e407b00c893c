/*
 * Builds the card in which a promotion code is entered or taken back. The store holds the code
 * that counts, the fault and whether a price is being asked for; the hook keeps the typed text,
 * whether the field is open and whether it was left blank. Applying and removing both go through
 * `applyPromo`, and the card changes its face once the store's `promoCode` does.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { i18n } from '../../../i18n/i18n'
import { BrandButton } from '../../../ui/BrandButton'
import { Card } from '../../../ui/Card'
import { Icon } from '../../../ui/Icon'
import { Standing } from '../../../ui/Standing'
import { Text } from '../../../ui/Text'
import { TextInputField } from '../../../ui/TextInputField'
import { theme } from '../../../ui/theme'
import { fillText } from '../../../i18n/fillText'
import { labelled } from '../../../i18n/labelled'
import type { MembershipPaymentStore } from './MembershipPaymentStore'

const { translate } = i18n

/** A promotion code counts from the moment in which the service has priced it. Whoever shows its card is an `observer`. */
export function usePromoCode(store: MembershipPaymentStore) {
  const { promoCode, promoFault, isPricing } = store
  const [isOpen, setIsOpen] = useState(false)
  const [typed, setTyped] = useState('')
  const [isMissing, setIsMissing] = useState(false)

  // Either fault belongs to the text as it was, so the first keystroke clears both the local one
  // and the store's.
  function change(text: string) {
    setTyped(text)
    setIsMissing(false)
    store.forgetPromoFault()
  }
  function apply() {
    // Spaces alone count as nothing: "   " trims to an empty text, shows the fault and sends no
    // request.
    setIsMissing(!typed.trim())
    if (typed.trim()) store.applyPromo(typed)
  }
  // An empty code means that one was taken back, which `paymentEvent` tells the service with an
  // empty list. The typed text is cleared too, or the old code would be back in the field.
  function remove() {
    setTyped('')
    store.applyPromo('')
  }

  // Stands after the hooks, which must run in the same order on each render. `isOpen` outlives
  // this face: whoever opened the field to enter the code finds it open again after removing it.
  if (promoCode) {
    return (
      <Card style={styles.card}>
        <View style={styles.line}>
          <Standing tone="success" text={fillText('payment.promoCode.applied', { promoCode })} style={styles.words} />
          <BrandButton kind="plain" small text={translate('global.remove')} label={labelled(translate('global.remove'), promoCode)} busy={isPricing} onSubmit={remove} customContainerStyles={styles.link} testId="removePromo" />
        </View>
      </Card>
    )
  }
  // The label is shared with places that want its colon, so a colon at the end is cut off for the
  // field. A blank entry takes precedence over the store's fault.
  return (
    <Card style={styles.card}>
      <View style={styles.line}>
        <Icon name="tag" color={theme.colors.chosen} />
        <Text style={[styles.words, styles.question]}>{translate('payment.gotAPromoCodeText')}</Text>
        <BrandButton kind="plain" small text={translate(isOpen ? 'payment.hidePromo' : 'payment.add+')} onSubmit={() => setIsOpen(!isOpen)} customContainerStyles={styles.link} testId="openPromo" />
      </View>
      {isOpen && (
        <View style={styles.entry}>
          <View style={styles.words}>
            <TextInputField
              label={translate('payment.promoCode').replace(/:$/, '')}
              inputText={typed}
              onChange={change}
              onSubmitEditing={apply}
              autoCapitalize="characters"
              autoCorrect={false}
              error={isMissing ? translate('payment.promoCode.enterValidPromo') : promoFault}
              testId="promoCode"
            />
          </View>
          <BrandButton kind="quiet" text={translate('global.apply')} busy={isPricing} onSubmit={apply} customContainerStyles={styles.apply} testId="applyPromo" />
        </View>
      )}
    </Card>
  )
}

/** Beside the box of the field, under its name. */
const LABEL = 26

/**
 * `entry` aligns to the top, so the fixed margin of `apply` holds the button in place when the
 * field grows taller.
 */
const styles = StyleSheet.create({
  card: { paddingVertical: theme.spacing.sm },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'space-between', gap: theme.spacing.ms },
  words: { flexShrink: 1, flexGrow: 1 },
  question: { fontSize: 15, fontWeight: '500' },
  entry: { paddingBottom: theme.spacing.sm, flexDirection: 'row', alignItems: 'flex-start', gap: theme.spacing.ms },
  link: { paddingHorizontal: 0 },
  apply: { marginTop: LABEL },
})
