/*
 * Holds two steps in one sheet, switched by a single flag: first the price of delivery, then the
 * choice of a port abroad. The estimate moves on through `onShipAbroad`, and the sheet's back
 * action returns; it is passed in the second step only. Leaving for the quotes closes the whole
 * sheet.
 */
import { useState } from 'react'
import { i18n } from '../../../i18n/i18n'
import type { LotRecord } from '../../../lots/lotRecord'
import type { Navigator } from '../../../shell/Navigator'
import { Sheet } from '../../../ui/Sheet'
import { Text } from '../../../ui/Text'
import { OpenLotLine } from '../bidding/OpenLotLine'
import { DeliveryEstimate } from './DeliveryEstimate'
import { ShippingAbroad } from './ShippingAbroad'

interface DeliverySheetProps {
  lot: LotRecord
  navigator: Navigator
  onClose: () => void
}

/** What it costs to have the lot brought to a place; shipping to another country is a step of its own. */
export function DeliverySheet({ lot, navigator, onClose }: DeliverySheetProps) {
  // Switching unmounts the other step, so a port chosen in `ShippingAbroad` is forgotten after
  // going back.
  const [isAbroad, setAbroad] = useState(false)
  return (
    <Sheet
      title={i18n.translate(isAbroad ? 'intlShipping.intlShipping' : 'lotdetails.action.delivery')}
      onClose={onClose}
      onBack={isAbroad ? () => setAbroad(false) : undefined}
      testId="deliverySheet"
    >
      {isAbroad ? (
        <ShippingAbroad lotNumber={lot.lotNumber} navigator={navigator} onLeave={onClose} />
      ) : (
        <>
          <OpenLotLine />
          <DeliveryEstimate lot={lot} asksAtOnce onShipAbroad={() => setAbroad(true)}>
            <Text variant="label">{i18n.translate('global.deliveryEstimate')}</Text>
          </DeliveryEstimate>
        </>
      )}
    </Sheet>
  )
}
