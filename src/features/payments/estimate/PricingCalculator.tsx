/*
 * Takes a whole sale price and shows the fees and the total that the billing service works out for
 * it. The typed price and the price asked about are kept apart: calculate checks the first and
 * copies it to the second, and only that starts a query. The answer goes through estimateRows,
 * which also takes the VAT choice, and is then drawn as amounts.
 */
import { skipToken, useQuery } from '@tanstack/react-query'
import { useState } from 'react'
import { ScrollView } from 'react-native'
import { dateTimeUtils } from '../../../i18n/dateTimeUtils'
import { fillText } from '../../../i18n/fillText'
import { i18n } from '../../../i18n/i18n'
import { amountText } from '../../../i18n/money'
import { showAlert } from '../../../platform/alert'
import { openLink } from '../../../platform/openLink'
import { billingService } from '../../../services/billingService'
import type { ScreenProps } from '../../../shell/screenProperties'
import { useQueryScope } from '../../../shell/useQueryScope'
import { useAppState } from '../../../state/appStateStore'
import { describeFailure } from '../../../state/messages/errorActions'
import { Banner } from '../../../ui/Banner'
import { BrandButton } from '../../../ui/BrandButton'
import { Card } from '../../../ui/Card'
import { CheckBox } from '../../../ui/CheckBox'
import { Money } from '../../../ui/Money'
import { usePageColumn } from '../../../ui/usePageColumn'
import { WholeAmountField } from '../../../ui/WholeAmountField'
import { estimateRows } from './estimateRows'

declare module '../../../shell/screenProperties' {
  interface ScreenProperties {
    /** A lot hands in its own country, currency and yard. */
    PRICING_CALCULATOR: { lotCountry?: string; currencyCode?: string; yardNumber?: number }
  }
}

const { translate } = i18n
const HIGHEST_PRICE = 9_999_999

/** What a vehicle would cost a British or Irish member with all fees. */
export function PricingCalculator({ lotCountry, currencyCode, yardNumber }: ScreenProps<'PRICING_CALCULATOR'>) {
  const site = useAppState((state) => state.siteConfig)
  const memberFees = useAppState((state) => state.settings.externalLinks?.MEMBERFEES)
  // Used for showing amounts only; the request does not carry it.
  const currency = currencyCode ?? site.defaultCurrencyCode ?? ''
  const [price, setPrice] = useState(0)
  // Undefined until a valid price has been submitted. Typing leaves it alone, so no request goes
  // out for each digit and the last estimate stays in view.
  const [asked, setAsked] = useState<number>()
  const [fault, setFault] = useState<string>()
  const [addsVat, setAddsVat] = useState(false)

  // What the lot hands in goes before the site's own country, and "IRL" is the last resort. As ??
  // is used, only a missing value is replaced.
  const request = { yardNumber: yardNumber ?? 0, countryCode: lotCountry ?? site.lotCountry ?? 'IRL', salePrice: asked }
  // The request is part of the scope, so another price is another query. skipToken keeps the query
  // from running while asked is undefined. The date is taken when the request is sent and is no
  // part of the scope. An answer without data becomes an empty record, because a query function
  // must not return undefined.
  const { data, error, isFetching, refetch } = useQuery({
    ...useQueryScope('priceEstimate', request),
    queryFn: asked
      ? async () => {
          const pricingDate = dateTimeUtils.getCurrentDateByFormat('YYYY-MM-DD')
          return ((await billingService.calculatePrice({ ...request, salePrice: asked, pricingDate })).data ?? {})
        }
      : skipToken,
  })

  function calculate() {
    // The limit itself is allowed: 9,999,999 is sent, 10,000,000 is not.
    const isTooHigh = price > HIGHEST_PRICE
    // A price of 0, which is also the starting value, asks for an entry. money is declared further
    // down, which works because calculate runs only after the render has passed that line.
    setFault(isTooHigh ? fillText('pricingCalc.tooHigh', { amount: money(HIGHEST_PRICE) }) : price ? undefined : translate('pricingCalc.valError'))
    // What an earlier price came to is no answer to this one.
    if (!price || isTooHigh) return setAsked(undefined)
    // Setting the same price again would change no state and send nothing, so it is fetched anew,
    // for instance after a failure. A refetch needs a real query function, and it has one here,
    // since asked equals a price above zero.
    if (price === asked) void refetch()
    else setAsked(price)
  }

  // VAT is dealt with here and not in the request, so ticking the box changes the rows without
  // asking the service again.
  const { parts, total } = estimateRows(data, addsVat)
  // Cuts off the fraction instead of rounding: 1234.99 is shown as 1234. Only a missing amount
  // becomes a dash; 0 is shown as an amount.
  const money = (amount: number | undefined) => (amount === undefined ? '-' : amountText(Math.trunc(amount), currency))
  return (
    <ScrollView automaticallyAdjustKeyboardInsets keyboardShouldPersistTaps="handled" contentContainerStyle={usePageColumn()}>
      <Card>
        <WholeAmountField
          size="inForm"
          label={translate('pricingCalc.enterSale')}
          unit={i18n.formatCurrency('', currency)}
          amount={price}
          onChange={(next) => {
            setPrice(next)
            // The fault belonged to the earlier entry, and the new one is not judged until it is
            // submitted.
            setFault(undefined)
          }}
          error={fault}
          onSubmit={calculate}
          testId="salePrice"
        />
        <CheckBox label={translate('pricingCalc.addVAT').trim()} isChecked={addsVat} onPress={() => setAddsVat(!addsVat)} testId="addsVat" />
        <BrandButton text={translate('estimate.Calculate')} busy={isFetching} onSubmit={calculate} testId="calculate" />
      </Card>
      {error && !isFetching && <Banner tone="danger" text={describeFailure(error)} testId="estimateFailed" />}
      <Card title={translate('pricingCalc.charges')} testId="estimate">
        <Money
          parts={parts.map(({ label, amount }) => ({ label: translate(label), amount: money(amount) }))}
          total={{ label: translate('global.total'), amount: money(total) }}
        />
      </Card>
      <BrandButton
        kind="plain"
        icon="info"
        text={translate('pricingCalc.infoAccuracy')}
        onSubmit={() => showAlert(translate('global.disclaimer'), translate('pricingCalc.Info'), [{ text: translate('global.ok') }])}
      />
      {memberFees && <BrandButton kind="plain" icon="open" text={translate('pricingCalc.memberFees')} onSubmit={() => void openLink(memberFees)} />}
    </ScrollView>
  )
}
