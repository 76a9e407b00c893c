/*
 * Takes an offer to the seller and submits it in one step, without a confirming panel in between.
 * The amount lives in the shared draft; the local state holds only the message of the last failed
 * submit. Below the field stand the email address and phone number of the member, read from the
 * stored details and fetched if the address is missing. The outcome goes to `tell`.
 */
import { observer } from 'mobx-react-lite'
import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { i18n } from '../../../i18n/i18n'
import { labelled } from '../../../i18n/labelled'
import { amountText } from '../../../i18n/money'
import { appStateStore, useAppState } from '../../../state/appStateStore'
import { AuthActions } from '../../../state/member/authActions'
import { authStore } from '../../../state/member/authStore'
import { ExternalLink } from '../../../ui/ExternalLink'
import { Text } from '../../../ui/Text'
import { theme } from '../../../ui/theme'
import { useLotPage } from '../lotPage'
import { BidAmount } from './BidAmount'
import { bidFaults } from './bidFaults'
import { Commitment } from './Commitment'
import { draftFaults } from './draftFaults'
import type { PanelViewProps } from './panelView'

/**
 * The text has a `{}` where the price goes. The price is passed to `replace` as a function,
 * because in a plain replacement string `$` can start a special pattern.
 */
const PRICE = 'lotDetails.panelViews.startBiddingPanelView.makeAnOffer.headerText2'

export const MakeAnOfferPanelView = observer(function MakeAnOfferPanelView({ lot, tell }: Pick<PanelViewProps, 'lot' | 'tell'>) {
  const { store, bidding } = useLotPage()
  const [errorMessage, setErrorMessage] = useState<string>()
  const amount = store.draft.amounts.makeAnOfferBid
  // The empty defaults keep a missing part from being joined into the phone number as the word
  // `undefined`.
  const { emailAddress, contact, phoneAreaCode = '', phoneNumber = '', country } = authStore.getUserDetails().details ?? {}
  const email = emailAddress ?? contact?.email
  // How to reach a member is not kept on the device.
  useEffect(() => {
    // Runs at the first render and again only when the address changes, so a record without one
    // does not cause a loop of requests. A failure is swallowed: the form stays usable and the
    // address is shown as dashes.
    if (!email) appStateStore.dispatch(AuthActions.readMemberRecord()).catch(() => {})
  }, [email])
  // The sum is taken before `||`: `555` and `0100` give `5550100`, and only if both parts are
  // empty does the contact's primary phone step in.
  const phone = i18n.formatPhoneNumber(phoneAreaCode + phoneNumber || (contact?.primaryPhone ?? ''))

  // Called by the field and by the confirm button alike. Setting the message even without a fault
  // clears the one from an earlier try.
  function submit() {
    const fault = bidFaults.offer(amount, lot)
    setErrorMessage(fault)
    if (!fault) void bidding.submitOffer(tell)
  }

  const facts = [{ label: i18n.translate('global.currentBid'), amount: amountText(lot.currentBid, lot.currencyCode) }]
  // `unshift` puts the status before the current bid and `push` puts an earlier offer after it, so
  // the order is status, bid, offer. An offer of 0 gets no line.
  if (lot.bidStatusDesc) facts.unshift({ label: i18n.translate('lotdetails.bidStatus'), amount: i18n.translateIfKnown(lot.bidStatusDesc) })
  if (lot.offerAmt) facts.push({ label: i18n.translate('global.yourOffer'), amount: amountText(lot.offerAmt, lot.currencyCode) })
  return (
    <Commitment
      facts={facts}
      text={labelled(i18n.translate('general.importantNotice'), i18n.translate('global.makeAnOfferModalText'))}
      confirmText={i18n.translate('global.submitOffer')}
      onConfirm={submit}
      busy={bidding.isBusy}
      testId="makeAnOfferPanelView"
    >
      <BidAmount
        name="offer"
        label={i18n.translate('global.offerAmount')}
        hint={lot.buyTodayBid ? i18n.translate(PRICE).replace('{}', () => amountText(lot.buyTodayBid, lot.currencyCode)) : undefined}
        error={errorMessage ?? draftFaults(store.draft, lot).makeAnOfferBid}
        amount={amount}
        currencyCode={lot.currencyCode}
        onChange={(offer) => {
          // Typing removes the message of the last submit, so that the faults of the draft can
          // show again.
          setErrorMessage(undefined)
          store.changeDraft({ amounts: { makeAnOfferBid: offer } })
        }}
        onSubmit={submit}
        autoFocus
      />
      <Text variant="small">{i18n.translate('general.makeAnOfferConfirmText')}</Text>
      <Contact label={i18n.translate('accountInfo.email')} value={email} />
      <Contact label={i18n.translate('registration.phNumber')} value={phone && country?.toLowerCase() === 'usa' ? `+1 ${phone}` : phone} />
    </Commitment>
  )
})

/** How the seller's answer reaches the member; it is changed on the web site. */
function Contact({ label, value }: { label: string; value?: string }) {
  // Without an address in the settings the row has no edit link, and a missing value is shown as
  // dashes.
  const address = useAppState((state) => state.settings.externalLinks?.editContactInfo)
  return (
    <View style={styles.contact}>
      <View style={styles.words}>
        <Text variant="small" color="textMuted">
          {label}
        </Text>
        <Text variant="bodyStrong">{value || '---'}</Text>
      </View>
      {address && <ExternalLink displayText={i18n.translate('global.edit')} url={address} />}
    </View>
  )
}

const styles = StyleSheet.create({
  contact: { flexDirection: 'row', alignItems: 'center', gap: theme.spacing.md },
  words: { flex: 1 },
})
