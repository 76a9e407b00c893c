/*
 * Collects a transporter's email and phone in a dialog and asks for a gate pass PIN for one lot.
 * The inputs live in a single form object, which readPinForm turns into either a request or a
 * fault. A fault is shown in the dialog and nothing is sent. A request closes the dialog first and
 * is then dispatched behind the busy overlay, so the outcome never comes back into this form.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { i18n } from '../../i18n/i18n'
import { phoneCountryOf } from '../../site/phoneCountryOf'
import { useAppDispatch, useAppState } from '../../state/appStateStore'
import { BrandButton } from '../../ui/BrandButton'
import { showBusy } from '../../ui/busyOverlay'
import { DialogCard } from '../../ui/DialogCard'
import { FieldScroll } from '../../ui/FieldScroll'
import { InlineError } from '../../ui/InlineError'
import { PhoneNumberField } from '../../ui/PhoneNumberField'
import { Text } from '../../ui/Text'
import { TextInputField } from '../../ui/TextInputField'
import { theme } from '../../ui/theme'
import { useCloseDialog } from '../../ui/useDialog'
import type { PinRequestType } from './describeRow'
import { readPinForm, type PinForm } from './pinRequest'
import { requestGatePassPin } from './requestGatePassPin'

interface GatePassPinProps {
  lotNumber: number
  type: PinRequestType
  title: string
}

/** Makes the PIN with which a lot leaves the yard, and sends it to a transporter. */
export function GatePassPin({ lotNumber, type, title }: GatePassPinProps) {
  const close = useCloseDialog()
  const dispatch = useAppDispatch()
  const country = useAppState((state) => state.siteConfig.countryCode)
  // Email starts as an empty string because the text field shows it directly; phone is left out
  // until the member enters one. Both change handlers spread the old form, so typing in one field
  // keeps the other.
  const [form, setForm] = useState<PinForm>({ email: '' })
  // Undefined until a submit fails its check. Typing does not clear it: the message stands until
  // the next submit replaces it or closes the dialog.
  const [fault, setFault] = useState<string>()

  async function submit() {
    const read = readPinForm(form, type, lotNumber)
    // The two shapes of the result are told apart by the presence of the key, which also lets
    // TypeScript see read.request below. Returning here keeps the dialog and its inputs.
    if ('fault' in read) return setFault(read.fault)
    // Closing comes before sending, so submit cannot be pressed a second time while the request is
    // out.
    close()
    const done = showBusy()
    await dispatch(requestGatePassPin(read.request))
    done()
  }

  return (
    <DialogCard label={title}>
      <FieldScroll contentContainerStyle={styles.content}>
        <Text variant="heading" heading={2}>
          {title}
        </Text>
        <Text color="textMuted">{i18n.translate('paymentHistory.gatePass.generationPin.instruction1')}</Text>
        <InlineError errorMessage={fault} />
        <TextInputField
          label={i18n.translate('paymentHistory.gatePass.transporterEmail.label')}
          inputText={form.email}
          onChange={(email) => setForm({ ...form, email })}
          autoCapitalize="none"
          keyboardType="email-address"
          maxLength={254}
          testId="transporterEmail"
        />
        <PhoneNumberField
          label={i18n.translate('registration.phNumber')}
          phone={form.phone}
          defaultCountry={phoneCountryOf(country)}
          onChange={(phone) => setForm({ ...form, phone })}
          testId="transporterPhone"
        />
        <Text variant="small" color="textMuted">
          {i18n.translate('paymentHistory.gatePass.generationPin.instruction2')}
        </Text>
        <View style={styles.buttons}>
          <BrandButton text={i18n.translate('global.close')} kind="quiet" onSubmit={close} customContainerStyles={styles.button} />
          <BrandButton commits text={i18n.translate('global.submit')} onSubmit={submit} customContainerStyles={styles.button} testId="submitPin" />
        </View>
      </FieldScroll>
    </DialogCard>
  )
}

/**
 * Declared below the component that uses the styles; this works because they are read on render,
 * after the whole module has run.
 */
const { spacing } = theme

const styles = StyleSheet.create({
  content: { gap: spacing.md, padding: spacing.lg },
  buttons: { flexDirection: 'row', gap: spacing.sm },
  button: { flex: 1 },
})
