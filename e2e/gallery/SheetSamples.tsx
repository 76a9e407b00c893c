/*
 * Shows a three-step bidding sheet, then cards for sums of money, ways to pay, memberships and
 * documents. The parent owns the step: while one is set the sheet is mounted, and the sheet
 * reports moves through a callback, where undefined means closed. The choices of card and
 * membership are separate state and do not touch the sheet. No bid, payment or upload leaves this
 * code.
 */
import { useState } from 'react'
import { View } from 'react-native'
import { AmountField } from '../../src/ui/AmountField'
import { BrandButton } from '../../src/ui/BrandButton'
import { Card } from '../../src/ui/Card'
import { DocumentRow } from '../../src/ui/DocumentRow'
import { Mark } from '../../src/ui/Mark'
import { MethodRow } from '../../src/ui/MethodRow'
import { Money } from '../../src/ui/Money'
import { OfferCard } from '../../src/ui/OfferCard'
import { Outcome } from '../../src/ui/Outcome'
import { Sheet } from '../../src/ui/Sheet'

type Step = 'amount' | 'confirm' | 'done'

/**
 * The step is required, because the sheet exists only while there is one; the callback may be
 * called without a step, which ends it.
 */
interface BidSheetProps {
  step: Step
  onStep: (step?: Step) => void
}

/** One sheet whose contents change. */
function BidSheet({ step, onStep }: BidSheetProps) {
  // Lives as long as the sheet does: going on to confirm and back keeps the amount, while closing
  // unmounts the sheet, so the next opening starts at 775 again.
  const [amount, setAmount] = useState(775)
  const close = () => onStep(undefined)
  // Shared by the confirm and done steps, so both show the same figure: one press on more turns
  // 775 into '$800 USD'.
  const sum = { label: 'Your Max Bid', amount: `$${amount} USD` }
  // The entries for the three steps are built at each render and one is picked by the current
  // step, so a new Step needs an entry here as well as contents below.
  const head = {
    amount: { title: 'Increase Bid', foot: <BrandButton text="Bid Now" onSubmit={() => onStep('confirm')} /> },
    confirm: {
      title: 'Confirm Your Bid',
      // The confirm step alone has a way back; the spread below passes no onBack for the others.
      onBack: () => onStep('amount'),
      foot: <BrandButton text="Confirm" onSubmit={() => onStep('done')} />,
    },
    done: { label: 'Your bid', foot: <BrandButton kind="quiet" text="Close" onSubmit={close} /> },
  }[step]
  // Typed text becomes a number at once. Empty text gives 0 and text that is no number gives NaN,
  // which the fallback also turns into 0, so the field never receives 'NaN'.
  return (
    <Sheet {...head} onClose={close}>
      {step === 'amount' && (
        <>
          <Money parts={[{ label: 'Current Bid', amount: '$750 USD' }]} />
          <AmountField
            label="Set a Max Bid"
            hint="Bids for you up to this amount"
            unit="$"
            amount={String(amount)}
            onChange={(typed) => setAmount(Number(typed) || 0)}
            less={{ label: 'Bid $25 less', onPress: () => setAmount(amount - 25) }}
            more={{ label: 'Bid $25 more', onPress: () => setAmount(amount + 25) }}
            autoFocus
            testId="sheetAmount"
          />
        </>
      )}
      {step === 'confirm' && <Money total={sum} />}
      {step === 'done' && (
        <>
          <Outcome kind="done" title="You have successfully placed your bid" />
          <Money parts={[sum]} />
        </>
      )}
    </Sheet>
  )
}

/** A sheet, and what stands in sheets: money, ways to pay, things to buy, files. */
export function SheetSamples() {
  // Undefined at first, so no sheet is mounted until the button sets 'amount'.
  const [step, setStep] = useState<Step>()
  const [paysWith, setPaysWith] = useState(0)
  const [membership, setMembership] = useState('Premier Membership')
  // In the mapped rows index 0 is falsy, so the first entry takes the second branch of each
  // conditional: the first card is the valid one and the first membership costs $199. The second
  // card is expired, faded and disabled together.
  return (
    <>
      <Card title="Sheet with steps">
        <BrandButton text="Increase Bid" onSubmit={() => setStep('amount')} testId="openSheet" />
        {step && <BidSheet step={step} onStep={setStep} />}
      </Card>
      <Card title="Money">
        <Money
          parts={[
            { label: 'Winning Bid', amount: '$4,600.00' },
            { label: 'Fees', amount: '$415.75' },
          ]}
          total={{ label: 'Invoice Amount', amount: '$5,015.75 USD' }}
        />
      </Card>
      <Card lines title="Ways to pay">
        {['Card ending in 4242', 'Card ending in 1881'].map((title, index) => (
          <MethodRow
            key={title}
            title={title}
            note={index ? 'Card Expired' : 'Expires on 07/2028'}
            mark={<Mark text="CARD" color="#1a3c9c" faded={index === 1} />}
            chosen={paysWith === index}
            disabled={index === 1}
            onPress={() => setPaysWith(index)}
          />
        ))}
        <MethodRow title="Bank transfer" mark={<Mark icon="bank" />} onPress={() => undefined} />
      </Card>
      <View style={{ gap: 12 }}>
        {['Premier Membership', 'Basic Membership'].map((title, index) => (
          <OfferCard
            key={title}
            title={title}
            price={index ? '$99' : '$199'}
            per="/yr"
            note={index ? undefined : '+ one time $400 refundable deposit'}
            points={[{ text: 'Bid up to $100,000 USD daily' }, { text: 'Bid on multiple vehicles at the same time' }]}
            chosen={membership === title}
            onPress={() => setMembership(title)}
          />
        ))}
      </View>
      <Card lines title="Documents">
        <DocumentRow title="Photo ID" icon="image" facts={['USA / CA · •••• 4471']} standing={{ text: 'Uploaded', tone: 'success' }} />
        <DocumentRow title="Dealer License" icon="image" sending={{ share: 0.62, text: 'Uploading' }} />
        <DocumentRow
          title="Proof of Residence"
          icon="image"
          error="Failed: The file size exceeds the maximum limit of 10 MB"
          remove={{ label: 'Remove Proof of Residence', onPress: () => undefined }}
        >
          <BrandButton small kind="quiet" icon="attachment" text="Attach Files" />
        </DocumentRow>
      </Card>
    </>
  )
}
