/*
 * Shows a member what giving the membership up pays back, asks for a reason and sends the request.
 * The reasons come from a query, and the button to send appears once they are there. `ask` hands
 * `safeRequest` a note with the product and whether the member was a guest at the start;
 * `isGivenBack` reads that note before sending, and serves `readAgain` too. Once a refund is found
 * or an outcome comes back, `onSent` runs, the membership is read again and one message tells the
 * result.
 */
import { useState } from 'react'
import { i18n } from '../../../i18n/i18n'
import type { FieldsOf } from '../../../services/fieldsOf'
import { secureMds } from '../../../services/secureMds'
import { MEMBER_CODES } from '../../../site/appConstants'
import { trackingActions } from '../../../state/analytics/trackingActions'
import { useAppDispatch } from '../../../state/appStateStore'
import { snackbarStore } from '../../../state/messages/snackbarStore'
import { safeRequest } from '../../../state/requests/safeRequest'
import { BrandButton } from '../../../ui/BrandButton'
import { BusyWheel } from '../../../ui/BusyWheel'
import { ErrorState } from '../../../ui/ErrorState'
import { FactLines } from '../../../ui/FactLines'
import type { FormRow } from '../../../ui/form/formFields'
import { FormRows } from '../../../ui/form/FormRows'
import { useFormAnswers } from '../../../ui/form/useFormAnswers'
import { useSubmit } from '../../../ui/form/useSubmit'
import { Sheet } from '../../../ui/Sheet'
import { Text } from '../../../ui/Text'
import { amounts } from '../../payments/amounts'
import { fillText } from '../../../i18n/fillText'
import { mdsUtils } from '../../payments/mdsUtils'
import { readMembershipAgain } from '../../payments/membership/readMembershipAgain'
import { isGivenBack, isGuest, useRefundReasons, type RefundNote, type RefundOffer } from './useRefund'

interface RefundAnswers {
  reason: string
  words: string
}

interface MembershipRefundSheetProps {
  offer: RefundOffer
  onClose: () => void
  /** The request has gone out, however it ended. */
  onSent: () => void
}

const { translate } = i18n

const OTHER = 'OTHER'
/**
 * Counted in characters, for the input's `maxLength`.
 */
const MOST_WORDS = 255

/** The service takes letters, figures and plain marks. */
const PICTOGRAPHS = /[\u2011-\u26ff\u2700-\u27bf\ue000-\uf8ff\u{1f000}-\u{1f7ff}\u{1f910}-\u{1f9ff}]/gu

/**
 * PayPal is told by its email, any other method by card type and last four digits. Without a
 * method or without digits the result is undefined.
 */
function methodText({ method }: RefundOffer): string | undefined {
  if (!method) return undefined
  const { code, cardType = '', cardLast4Digits = '', email } = method
  if (code === 'PAYPAL') return email
  return cardLast4Digits ? fillText('payment.paymentMethodTextWithEndingIn', { cardType, card4digits: cardLast4Digits }) : undefined
}

/** Asks for the price of a membership back. */
export function MembershipRefundSheet({ offer, onClose, onSent }: MembershipRefundSheetProps) {
  const dispatch = useAppDispatch()
  const { data: reasons, error, refetch } = useRefundReasons()
  const form = useFormAnswers<RefundAnswers>({ reason: '', words: '' })
  const { isSubmitting } = form.formState
  // Taken once, when the sheet mounts. A refund turns the member into a guest, so a later look
  // could not tell who was one before, and `isGivenBack` chooses its test by this.
  const [wasGuest] = useState(isGuest)
  const fields: FormRow<RefundAnswers>[] = [
    {
      name: 'reason', kind: 'list', label: translate('payment.whyRefundTxt'), placeholder: translate('docUpload.pleaseSelect'),
      options: (reasons ?? []).map((each) => ({ key: each.statusChangeReasonCode, text: i18n.trServiceData(each.statusChangeReasonDisplay) })),
      check: (reason) => !reason && translate('payment.selectRefReason'),
    },
    form.watch('reason') === OTHER && {
      name: 'words', label: translate('payment.enterRefReason'), input: { maxLength: MOST_WORDS },
      // Drops the marks while typing: "Too dear 😀" becomes "Too dear ". The first range begins at
      // U+2011, so curly quotes, the en dash and the euro sign go as well.
      write: (typed) => typed.replace(PICTOGRAPHS, ''),
      // Spaces around the text do not count: " a " has one character and is refused, "ok" passes.
      check: (words) => words.trim().length < 2 && translate('payment.enterRefReason'),
    },
  ]

  async function ask({ reason, words, ...unsent }: RefundAnswers) {
    // Has no effect at run time; it lets the compiler check what is left of the answers besides
    // `reason` and `words`.
    void (unsent satisfies FieldsOf<{}, typeof unsent>)
    const note: RefundNote = { productCode: offer.productCode, wasGuest }
    // Set inside `isStillWanted`, because an empty outcome alone does not say whether the refund
    // was already there or the request was held back.
    let isSent = false
    const outcome = await safeRequest({
      kind: 'membershipRefund',
      subject: 'membership:refund',
      note,
      // Asked since the sheet was opened, or before: as long as that may arrive yet, it is not asked again.
      isStillWanted: async (earlier) => {
        // Three ways from here: already given back, nothing is sent and `isSent` is true; not
        // given back but asked earlier, a warning and nothing is sent; neither, the request goes
        // out.
        isSent = await isGivenBack(note)
        if (!isSent && earlier) snackbarStore.showWarningMessage(translate('membership.refund.unclear'))
        return !isSent && !earlier
      },
      // Text typed before another reason was picked is not sent along.
      send: () => secureMds.submitRefund(offer.productCode, reason, reason === OTHER ? words : ''),
      readAgain: async () => ((await isGivenBack(note)) ? 'done' : undefined),
    })
    // Held back without a refund: the sheet stays as it is, and `onSent` is not called.
    if (!outcome && !isSent) return
    onSent()
    void readMembershipAgain()
    // No outcome at this point means that the refund was found before sending, which is a success
    // for the member.
    if (!outcome) return snackbarStore.showSuccess(translate('refund.success'))
    if (outcome.result === 'unknown') return snackbarStore.showWarningMessage(translate('membership.refund.unclear'))
    if (outcome.result === 'refused') {
      return snackbarStore.showError(mdsUtils.handleMDSErrors(outcome.answer).message || translate('biddingResponse.C219014'))
    }
    // Reached by neither unknown nor refused outcomes, so those are not tracked as refunds.
    dispatch(trackingActions.trackRefundPaymentRequest(reasons?.find((each) => each.statusChangeReasonCode === reason)?.statusChangeReasonDisplay))
    snackbarStore.showSuccess(translate('refund.success'))
  }
  const submit = useSubmit({ form, fields, onSubmit: ask })

  // Any other product code, an unlisted one included, is shown as premier.
  const isBasic = MEMBER_CODES[offer.productCode] === 'BASIC'
  return (
    <Sheet
      title={translate('payment.confirmRefund')}
      onClose={isSubmitting ? undefined : onClose}
      foot={reasons && <BrandButton commits text={translate('payment.refund')} busy={isSubmitting} onSubmit={() => void submit()} testId="submitRefund" />}
      testId="refundSheet"
    >
      <Text>{translate('payment.verifyRefundTxt')}</Text>
      <FactLines
        outlined
        facts={[
          { name: translate('payment.membershipType'), value: fillText('membership.named', { name: translate(isBasic ? 'membership.basic' : 'membership.premier') }) },
          { name: translate('payment.refundAmount'), value: amounts.withCode(amounts.cents(offer.amount), offer.currency) },
          { name: translate('payment.paymentType'), value: methodText(offer) },
        ]}
      />
      <Text variant="small" color="textMuted">
        {translate('payment.refundProcessMes')}
      </Text>
      {reasons ? (
        <FormRows form={form} fields={fields} submit={() => void submit()} />
      ) : error ? (
        <ErrorState failure={error} onRetry={() => void refetch()} />
      ) : (
        <BusyWheel />
      )}
    </Sheet>
  )
}
