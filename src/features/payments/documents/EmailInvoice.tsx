/*
 * A sheet that names the address an invoice will go to, sends it on request and tells how that
 * went. One state steers it all: "sending" keeps the button busy, "failed" puts a banner above the
 * same form, and "sent" replaces the form with a closing message. The request itself goes through
 * askForInvoice, which decides under which number the invoice is asked for.
 */
import { useState } from 'react'
import { i18n } from '../../../i18n/i18n'
import { billingService } from '../../../services/billingService'
import { useAppState } from '../../../state/appStateStore'
import { Banner } from '../../../ui/Banner'
import { BrandButton } from '../../../ui/BrandButton'
import { Outcome } from '../../../ui/Outcome'
import { Sheet } from '../../../ui/Sheet'
import { Text } from '../../../ui/Text'
import { fillText } from '../../../i18n/fillText'
import { askForInvoice, type DocumentOfInvoice } from './askForInvoice'

const { translate } = i18n

interface EmailInvoiceProps {
  invoice: DocumentOfInvoice
  currency: string
  onClose: () => void
}

/** Sends an invoice to the member's own address. */
export function EmailInvoice({ invoice, currency, onClose }: EmailInvoiceProps) {
  const emailAddress = useAppState((state) => state.auth.user?.details?.emailAddress ?? '')
  // After "failed" the form stays, so the member can press send again; from "sent" there is no way
  // back except closing the sheet.
  const [state, setState] = useState<'asking' | 'sending' | 'sent' | 'failed'>('asking')

  async function send() {
    setState('sending')
    // One press can lead to two requests: askForInvoice tries the invoice number first, then the
    // lot number if the first answer is falsy or fails with a status. The catch turns a failure
    // into false, without which the sheet would stay in "sending".
    const isSent = await askForInvoice(invoice, currency, (request) => billingService.emailInvoice({ ...request, emailAddress })).catch(() => false)
    setState(isSent ? 'sent' : 'failed')
  }

  if (state === 'sent') {
    return (
      <Sheet label={translate('payments.document.email')} onClose={onClose} foot={<BrandButton text={translate('global.close')} onSubmit={onClose} />}>
        <Outcome kind="done" title={translate('registration.success')} text={fillText('payments.document.emailed', { email: emailAddress })} />
      </Sheet>
    )
  }
  return (
    <Sheet
      title={translate('payments.document.emailTitle')}
      onClose={onClose}
      foot={<BrandButton text={translate('payments.document.email')} busy={state === 'sending'} onSubmit={() => void send()} testId="sendInvoice" />}
    >
      {state === 'failed' && <Banner tone="danger" text={translate('payments.document.emailFailed')} testId="emailFailed" />}
      <Text>{fillText('payments.document.willEmail', { email: emailAddress })}</Text>
      <Text variant="note" color="textMuted">
        {translate('payments.document.changeEmail')}
      </Text>
    </Sheet>
  )
}
