/*
 * Renders the three inputs of a card, while the parent keeps the typed `card` and gets each edit
 * through `onChange`. Only the faults found so far are held here. The parent drives the rest
 * through the ref: `check` judges the entry and shows its faults, and `tokenise` trades it for a
 * token and then empties it. `tokenise` validates nothing itself, so `check` has to return true
 * first.
 */
import { useImperativeHandle, useRef, useState, type Ref } from 'react'
import { StyleSheet, View, type TextInput } from 'react-native'
import { i18n } from '../../../i18n/i18n'
import { cardTokeniser, type CardKey } from '../../../services/cardTokeniser'
import { readCardNumber } from '../../../ui/cardNumber'
import { useRoomWidth } from '../../../ui/roomWidth'
import { TextInputField } from '../../../ui/TextInputField'
import { theme } from '../../../ui/theme'
import { useSecrecy } from '../../../ui/useSecrecy'
import type { TokenisedCard } from '../checkout/chosenMethod'
import { MethodMark } from './MethodMark'
import { cardFaults, readExpiry, writeExpiry, type CardEntry, type CardFaults } from './cardFaults'

export interface CardEntryHandle {
  /** Shows what is wrong with the card, if anything is. */
  check: () => boolean
  /** Trades the card for a token, and forgets it. */
  tokenise: (key: CardKey) => Promise<TokenisedCard>
}

export const NO_CARD: CardEntry = { number: '', expiry: '', code: '' }

/** Below it the whole number comes before the sign of its brand. */
const ROOM_FOR_MARK = 340

interface CardEntryFieldsProps {
  ref: Ref<CardEntryHandle>
  card: CardEntry
  onChange: (card: CardEntry) => void
  disabled?: boolean
}

/** Number, expiry and code of a card. They never leave its form but for the card processor. */
export function CardEntryFields({ ref, card, onChange, disabled }: CardEntryFieldsProps) {
  // Stays empty until `check` finds something, so a half-typed card is not called wrong on the
  // first try.
  const [faults, setFaults] = useState<CardFaults>({})
  const first = useRef<TextInput>(null)
  const { text, brandName } = readCardNumber(card.number)
  useSecrecy('secret')
  const hasRoom = useRoomWidth() >= ROOM_FOR_MARK

  // Without a dependency list the handle is rebuilt on each render, so both methods read the
  // `card` of the latest one. A list that left out `card` would have them judge and send an old
  // entry.
  useImperativeHandle(ref, () => ({
    check() {
      const found = cardFaults(card)
      setFaults(found)
      if (found.number) first.current?.focus()
      return Object.keys(found).length === 0
    },
    // The entry is emptied only once the token is there: if the tokeniser rejects, `onChange` is
    // not reached and the typed card stays. An expiry that `readExpiry` cannot read would go out
    // as an empty month and year. For 4242424242424242 the returned `last4` is 4242.
    async tokenise(key) {
      const { digits, brandName = '' } = readCardNumber(card.number)
      const { month = '', year = '' } = readExpiry(card.expiry) ?? {}
      const token = await cardTokeniser.tokenise({ number: digits, expirationMonth: month, expirationYear: year, securityCode: card.code }, key)
      onChange(NO_CARD)
      return { token, brand: brandName, last4: digits.slice(-4), month, year }
    },
  }))

  // Takes the second and third letters and skips the first; with D, M and Y the placeholder
  // becomes MM/YY.
  const [, monthLetter, yearLetter] = i18n.translate('forms.dateLetters')
  const faultOf = (field: keyof CardEntry) => (faults[field] ? i18n.translate(faults[field]) : undefined)
  // Faults are judged on `changed`, because `card` still holds the entry from before this edit.
  function change(entry: Partial<CardEntry>) {
    const changed = { ...card, ...entry }
    onChange(changed)
    // What was told goes as soon as it is put right.
    if (Object.keys(faults).length) setFaults(cardFaults(changed))
  }
  return (
    <>
      <TextInputField
        ref={first}
        label={i18n.translate('payment.creditDebitCardNumber')}
        required
        inputText={text}
        onChange={(typed) => change({ number: readCardNumber(typed).digits })}
        error={faultOf('number')}
        keyboardType="number-pad"
        autoCompleteType="cc-number"
        textContentType="creditCardNumber"
        editable={!disabled}
        trailing={brandName && hasRoom && <MethodMark code="CRDCARD" brand={brandName} />}
        testId="cardNumber"
      />
      <View style={styles.beside}>
        <View style={styles.half}>
          <TextInputField
            label={i18n.translate('payments.card.expiry')}
            required
            placeholder={`${monthLetter.repeat(2)}/${yearLetter.repeat(2)}`}
            inputText={card.expiry}
            onChange={(typed) => change({ expiry: writeExpiry(typed) })}
            error={faultOf('expiry')}
            keyboardType="number-pad"
            autoCompleteType="cc-exp"
            editable={!disabled}
            testId="cardExpiry"
          />
        </View>
        <View style={styles.half}>
          <TextInputField
            label={i18n.translate('payment.cvc')}
            required
            inputText={card.code}
            onChange={(typed) => change({ code: typed.replace(/\D/g, '').slice(0, 4) })}
            error={faultOf('code')}
            keyboardType="number-pad"
            autoCompleteType="cc-csc"
            secureTextEntry
            editable={!disabled}
            testId="cardCode"
          />
        </View>
      </View>
    </>
  )
}

const styles = StyleSheet.create({
  beside: { flexDirection: 'row', gap: theme.spacing.ms },
  half: { flex: 1 },
})
