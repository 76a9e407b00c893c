/*
 * Lays out rows for lots and invoices in one card, with fixed sample data. The rows fill different
 * sets of optional props: a bare price, a standing with a tone, notes under an amount, or buttons
 * at the foot, with a loading placeholder among them. One invoice row is live, with its tick and
 * its fold held in state here; the other rows get handlers that do nothing.
 */
import { useState } from 'react'
import { BillRow } from '../../src/ui/BillRow'
import { BrandButton } from '../../src/ui/BrandButton'
import { Card } from '../../src/ui/Card'
import { Chip } from '../../src/ui/Chip'
import { FactPairs } from '../../src/ui/FactPairs'
import { IconButton } from '../../src/ui/IconButton'
import { ListHead } from '../../src/ui/ListHead'
import { LotRow } from '../../src/ui/LotRow'
import { RoomWidth } from '../../src/ui/roomWidth'
import { SkeletonRow } from '../../src/ui/Skeleton'

/** A lot in its lists: found, bid on, bought, offered for; then invoices. */
export function RowSamples() {
  // Tick and fold are separate flags: pressing the row turns the tick, and onUnfold turns the
  // fold, so neither changes the other.
  const [ticked, setTicked] = useState(true)
  const [unfolded, setUnfolded] = useState(false)
  // The width given to the rows is the constant 360, whichever column of the page the card lands
  // in. The last row passes hasPicture as false and leaves out standing, tick and fold, which
  // shows the row with little more than its title, number and amount beside the fully furnished
  // one above.
  return (
    <RoomWidth value={360}>
      <Card lines title="Rows of lots and invoices">
        <ListHead end={<IconButton icon="refresh" label="Refresh" />}>
          <Chip icon="calendar" text="Last 30 days" />
          <Chip icon="arrow-up" text="Location" />
        </ListHead>
        <LotRow
          title="2012 Ford E450 Super Duty Cutaway"
          mileage="197,714 mi actual"
          facts={['CA - Sacramento', 'Lot # 41213035/3']}
          amount={{ text: '$2,850' }}
          timeLeft="12h 30m"
          corner={<IconButton icon="star-outline" label="Watch" />}
          onPress={() => undefined}
        />
        <LotRow
          title="2014 Nissan Rogue SL"
          facts={['NJ - Trenton', 'Lot # 41209440']}
          standing={{ text: 'Outbid', tone: 'danger' }}
          timeLeft="10d 11h"
          amount={{ text: '$750', code: 'USD', name: 'Current Bid' }}
          notes={[{ text: 'Your Max Bid $725' }]}
          selected
          onPress={() => undefined}
        />
        <LotRow
          title="2014 Toyota Tacoma SR5"
          facts={['Lot # 41210205', 'VIN SNZ0GRWR5EE756613']}
          amount={{ text: '$2,500', code: 'USD', name: 'Your Offer' }}
          notes={[{ text: 'Current Bid $1,450' }]}
          onPress={() => undefined}
          foot={
            <>
              <BrandButton small kind="quiet" text="Raise Offer" customContainerStyles={{ flexGrow: 1 }} />
              <BrandButton small kind="accept" text="Accept Offer $3,150" customContainerStyles={{ flexGrow: 1 }} />
            </>
          }
        />
        <SkeletonRow />
        <BillRow
          title="2022 Dodge Challenger R/T"
          number="Lot # 41201339"
          amount="$5,015.75"
          standing={{ text: 'Past Due', tone: 'danger' }}
          ticked={ticked}
          onPress={() => setTicked(!ticked)}
          unfolded={unfolded}
          onUnfold={() => setUnfolded(!unfolded)}
        >
          <FactPairs
            facts={[
              { name: 'VIN', value: 'QDZ5GTRW8NH118204' },
              { name: 'Damage Type', value: 'Front end' },
            ]}
          />
        </BillRow>
        <BillRow title="Storage" number="Invoice # 90013127" amount="$74.15" hasPicture={false} onPress={() => undefined} />
      </Card>
    </RoomWidth>
  )
}
