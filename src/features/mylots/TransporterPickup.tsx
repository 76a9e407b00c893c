/*
 * Lets a member send a lot's gate pass to a transporter by email, or take an earlier transporter
 * off the lot. Typed and recent addresses both go through send, and removal goes through cancel
 * after a confirmation. Both end in change, which locks the buttons, runs the request through
 * safeRequest, and turns the outcome into an alert. A refusal leaves the dialog open for another
 * try. An address joins the saved ones only after a confirmed success.
 */
import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { i18n } from '../../i18n/i18n'
import { showAlert } from '../../platform/alert'
import { openLink } from '../../platform/openLink'
import type { HttpAnswer } from '../../services/httpClient'
import type { PaymentListItem } from '../../services/lotListRecords'
import { memberApi } from '../../services/memberApi'
import { refusalOf } from '../../services/refusal'
import { useAppDispatch, useAppState } from '../../state/appStateStore'
import { safeRequest } from '../../state/requests/safeRequest'
import { BrandButton } from '../../ui/BrandButton'
import { DialogCard } from '../../ui/DialogCard'
import { FieldScroll } from '../../ui/FieldScroll'
import { OptionRow } from '../../ui/OptionRow'
import { Text } from '../../ui/Text'
import { TextInputField } from '../../ui/TextInputField'
import { theme } from '../../ui/theme'
import { useCloseDialog } from '../../ui/useDialog'
import { useTimeToLook } from '../../ui/useTimeToLook'
import { validators } from '../../ui/validation/validators'
import { buyerPickupActions } from './buyerPickupActions'

/**
 * hasTransporter switches the dialog from sending to editing: other title and instructions, a mark
 * on the current address among the recent ones, and the button that cancels the transporter.
 */
interface TransporterPickupProps {
  invoice: Pick<PaymentListItem, 'lotNumber' | 'transporterEmail'>
  hasTransporter: boolean
  /** Reads who the lot's transporter is: a change may have been made whatever its answer was. */
  onChange: () => void
}

const RECENT = 10
const { translate } = i18n

/** Names the transporter who picks a paid lot up: whoever gets the gate pass gets the vehicle. */
export function TransporterPickup({ invoice, hasTransporter, onChange }: TransporterPickupProps) {
  // An invoice without a transporter gives an empty text here, which the list of recent addresses
  // filters out again.
  const { lotNumber, transporterEmail = '' } = invoice
  const close = useCloseDialog()
  const dispatch = useAppDispatch()
  const isMember = useAppState((state) => !!state.auth.user?.isAuthenticated)
  // The end of the session is told below the dialog, and leaves nothing to do in it.
  useEffect(() => void (isMember || close()), [isMember, close])
  const saved = useAppState((state) => state.buyerpickup.savedTransporters)
  // Without this address the instruction is shown as plain text with no link in it.
  const shippingPage = useAppState((state) => state.settings.externalLinks?.domesticShippingPage)
  const [address, setAddress] = useState('')
  const [fault, setFault] = useState<string>()
  // Shared by sending and cancelling, so neither can be started from the buttons or the recent
  // list while the other is under way.
  const [busy, setBusy] = useState(false)

  // A press on one of them sends the gate pass.
  const { isSeen } = useTimeToLook('recent')
  // The Set drops duplicates but keeps the first place of each, so a current transporter who is
  // already saved does not move to the end. Blank texts go before the cut, so they take up no
  // places. With 12 addresses left, slice(-10) drops the first two and keeps the later ones.
  const recent = [...new Set([...saved, transporterEmail])].filter((text) => text.trim()).slice(-RECENT)

  // The common path of sending and cancelling. It resolves to true only when the request is known
  // to be done, to false when it was refused or its fate is unknown, and to undefined when there
  // was no outcome. The callers supply the texts, and failedText receives the server's message if
  // there is one.
  async function change(request: () => Promise<HttpAnswer>, doneText: string, failedText: (message?: string) => string) {
    setBusy(true)
    // The subject is keyed by lot, so lot 123 gives lot:123. Reading again calls onChange, which
    // lets the parent fetch the transporter anew.
    const outcome = await safeRequest({ kind: 'transporter', subject: `lot:${lotNumber}`, isStillWanted: 'harmless', send: request, readAgain: async () => onChange() })
    setBusy(false)
    // No outcome means there is nothing to report, so the dialog stays as it is, with its buttons
    // free again.
    if (!outcome) return
    // Unknown closes the dialog as done does, since the gate pass may already have gone out and a
    // second try from the same form could send it twice.
    if (outcome.result !== 'refused') close()
    showAlert(
      outcome.result === 'done' ? doneText : outcome.result === 'unknown' ? translate('buyerpickup.unknown') : failedText(refusalOf(outcome.answer).text),
      undefined,
      [{ text: translate('global.ok') }],
    )
    return outcome.result === 'done'
  }

  // The address is passed in instead of read from state, so a press on a recent one can send it at
  // once without first filling the field.
  function send(typed: string) {
    const email = typed.trim()
    // The check works on the trimmed text, which is also what is sent and saved. A failure shows
    // under the field, even when the address came from the recent list.
    if (!validators.validateEmail(email)) return setFault(translate('buyerpickup.error'))
    setFault(undefined)
    // The address is saved only on true, so a refused or uncertain one is not offered again later.
    // Void marks the promise as deliberately not awaited.
    void change(
      () => memberApi.emailGatePass(email, lotNumber),
      translate('buyerpickup.success'),
      (message) => message ?? translate('buyerpickup.invalidLot'),
    ).then((isDone) => isDone && dispatch(buyerPickupActions.addNewTransporter(email)))
  }

  // The replacement is given as a function because a plain string would have its dollar patterns
  // interpreted: an address containing $& would get the placeholder {0} put back in its place.
  const cancel = () =>
    change(
      () => memberApi.cancelBuyerPickup(lotNumber),
      translate('buyerpickup.cancelled').replace('{0}', () => transporterEmail),
      (message) => (message ? `${message}. ${translate('buyerpickup.tryAgain')}` : translate('buyerpickup.invalidLot')),
    )
  // Nothing is sent until the second button is pressed; closing the question leaves the
  // transporter as is.
  const confirmCancel = () =>
    showAlert(translate('global.cancelTransporter'), translate('buyerpickup.confirmCancel'), [
      { text: translate('global.close'), style: 'cancel' },
      { text: translate('global.confirm'), style: 'destructive', onPress: () => void cancel() },
    ])

  const title = translate(hasTransporter ? 'buyerpickup.edit' : 'buyerpickup.send')
  // Splitting at the placeholder leaves room for the link between the two halves. A text without
  // {0} gives only the first half, and afterLink is then undefined, which React renders as
  // nothing.
  const [beforeLink, afterLink] = translate(hasTransporter ? 'buyerpickup.instruction2' : 'buyerpickup.instruction1').split('{0}')
  // The recent rows look the same while they are locked: a press is simply ignored until isSeen is
  // true and no request is running. The main buttons show their state through disabled and busy.
  return (
    <DialogCard label={title}>
      <FieldScroll contentContainerStyle={styles.content}>
        <Text variant="heading" heading={2}>
          {title}
        </Text>
        <Text color="textMuted">
          {beforeLink}
          {shippingPage && !hasTransporter && (
            <Text color="link" role="link" onPress={() => void openLink(shippingPage)}>
              {translate('buyerpickup.shippingpage')}
            </Text>
          )}
          {afterLink}
        </Text>
        <TextInputField
          label={translate('buyerpickup.addEmail')}
          inputText={address}
          onChange={setAddress}
          error={fault}
          autoCapitalize="none"
          keyboardType="email-address"
          maxLength={254}
          onSubmitEditing={() => send(address)}
          testId="transporterEmail"
        />
        <View style={styles.recent}>
          {recent.map((email) => (
            <OptionRow key={email} label={email} isChosen={hasTransporter && email === transporterEmail} onPress={() => isSeen && !busy && send(email)} />
          ))}
          {!recent.length && (
            <Text variant="small" color="textMuted">
              {translate('buyerpickup.recentEntries')}
            </Text>
          )}
        </View>
        <View style={styles.buttons}>
          <BrandButton text={translate('global.close')} kind="quiet" disabled={busy} onSubmit={close} customContainerStyles={styles.button} />
          <BrandButton commits text={translate('global.submit')} busy={busy} onSubmit={() => send(address)} customContainerStyles={styles.button} testId="sendGatePass" />
        </View>
        {hasTransporter && (
          <BrandButton text={translate('global.cancelTransporter')} kind="plain" small disabled={busy} onSubmit={confirmCancel} />
        )}
      </FieldScroll>
    </DialogCard>
  )
}

const { colors, radii, spacing } = theme

/**
 * Hidden overflow makes the option rows follow the rounded corners of the box around them, and
 * flex gives both buttons the same width.
 */
const styles = StyleSheet.create({
  content: { gap: spacing.md, padding: spacing.lg },
  recent: { overflow: 'hidden', borderRadius: radii.control, backgroundColor: colors.surface },
  buttons: { flexDirection: 'row', gap: spacing.sm },
  button: { flex: 1 },
})
