/*
 * Lets the member confirm a telephone for text messages, either one on file or a new one. The two
 * ways keep separate state, and from them a single `phone` is worked out at each render. That
 * value enables the confirm button and is what gets sent; both answers report the same user
 * action, with a different status.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { i18n } from '../../i18n/i18n'
import type { TextMessagePhone } from '../../services/secureMds'
import { useAppDispatch, useAppState } from '../../state/appStateStore'
import { AuthActions } from '../../state/member/authActions'
import type { Phone } from '../../ui/phoneNumber'
import { PhoneNumberField } from '../../ui/PhoneNumberField'
import { RadioButtonGroup } from '../../ui/RadioButtonGroup'
import { Text } from '../../ui/Text'
import { theme } from '../../ui/theme'
import { textMessageAction } from './choosePrompt'
import { PromptDialog } from './PromptDialog'

/**
 * Gives a list of one or none, so that spreading it leaves out absent numbers. The dial code is
 * text on file and a number in the request: `'44'` becomes 44.
 */
const toPhone = (phoneNumber?: string, dialCode?: string, isoTwoCharCntryCode = ''): TextMessagePhone[] =>
  phoneNumber ? [{ phoneNumber, intlDialCode: Number(dialCode), isoTwoCharCntryCode }] : []

/** Asks which telephone may get the text messages of the auctions. */
export function CommunicationModal() {
  const dispatch = useAppDispatch()
  const details = useAppState((state) => state.auth.user?.details) ?? {}
  // The position in this list is also the key of the radio button. If only the alternative phone
  // is on file, it has position 0.
  const phonesOnFile = [
    ...toPhone(details.phone, details.intlDialCode, details.isoTwoCharCntryCode),
    ...toPhone(details.altPhone, details.altIntlDialCode, details.altIsoTwoCharCntryCode),
  ]
  // With nothing on file the choice of source is not drawn, so it has to start at `new`.
  const [source, setSource] = useState<'onFile' | 'new'>(phonesOnFile.length ? 'onFile' : 'new')
  const [chosen, setChosen] = useState(0)
  const [typed, setTyped] = useState<Phone>()

  // Stays undefined until the typed number is valid, which keeps the confirm button disabled.
  const newPhone = typed?.isValid
    ? toPhone(typed.nationalNumber, String(typed.internationalDialCode), typed.twoCharCountryCode)[0]
    : undefined
  const phone = source === 'new' ? newPhone : phonesOnFile[chosen]
  const userActionId = textMessageAction(details)

  // The reminder is put off first, and a failed report to the service is ignored, so the member is
  // not held up by it.
  function remindLater() {
    dispatch(AuthActions.putOffTextConsent())
    dispatch(AuthActions.updateAccountAlert({ userActionId, actionStatus: 'REMIND_ME_LATER' })).catch(() => {})
  }
  // The check repeats the button's condition and assures the compiler that there is a phone.
  const confirm = () =>
    phone && void dispatch(AuthActions.subscribeToMobileCommunication({ userActionId, actionStatus: 'COMPLETED' }, phone))

  return (
    <PromptDialog
      icon="message"
      title={i18n.translate('communicationModal.confirmMobNum')}
      answers={[
        { text: i18n.translate('communicationModal.remindMeLater'), onPress: remindLater },
        { text: i18n.translate('communicationModal.confirm'), onPress: confirm, disabled: !phone },
      ]}
      testId="textMessagesPrompt"
    >
      {phonesOnFile.length > 0 && (
        <RadioButtonGroup
          aria-label={i18n.translate('communicationModal.confirmMobNum')}
          childArray={[
            { key: 'onFile', label: i18n.translate('communicationModal.selectExisingPhNum') },
            { key: 'new', label: i18n.translate('communicationModal.enterNewMobile') },
          ]}
          selectedKey={source}
          onRadioButtonPress={(key) => {
            setSource(key as typeof source)
            // Returning to the numbers on file starts at the first one again, while a typed number
            // is kept.
            setChosen(0)
          }}
        />
      )}
      {source === 'onFile' ? (
        <View style={styles.phones}>
          <Text variant="label">{i18n.translate('communicationModal.chooseOne')}</Text>
          <RadioButtonGroup
            aria-label={i18n.translate('communicationModal.chooseOne')}
            childArray={phonesOnFile.map(({ intlDialCode, phoneNumber }, key) => ({ key, label: i18n.formatPhoneNumber(`+${intlDialCode} ${phoneNumber}`) }))}
            selectedKey={chosen}
            onRadioButtonPress={(key) => setChosen(Number(key))}
          />
        </View>
      ) : (
        <View>
          <PhoneNumberField
            phone={typed}
            defaultCountry={details.isoTwoCharCntryCode}
            onChange={setTyped}
            placeholder={i18n.translate('communicationModal.enterNumOnly')}
            error={typed?.phoneNumber && !typed.isValid ? i18n.translate('communicationModal.numIsNotValid') : undefined}
          />
          {typed?.isValid && (
            <Text variant="small" tone="success" style={styles.note}>
              {i18n.translate('communicationModal.numIsValid')}
            </Text>
          )}
        </View>
      )}
    </PromptDialog>
  )
}

const { colors, radii, spacing } = theme

const styles = StyleSheet.create({
  phones: { padding: spacing.md, paddingBottom: spacing.sm, borderRadius: radii.control, backgroundColor: colors.background },
  note: { marginTop: 6 },
})
