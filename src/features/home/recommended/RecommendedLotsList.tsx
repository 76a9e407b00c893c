/*
 * Shows the popular lots as a list whose chosen row opens in the pane beside it. Rows and the
 * first choice come from the screen's properties, while selectedIndex and selectRow come from the
 * surrounding list pane. A press and the first opening take the same path through open.
 */
import { useEffect, useEffectEvent, useState } from 'react'
import { i18n } from '../../../i18n/i18n'
import { ordinaryLetters } from '../../../i18n/ordinaryLetters'
import { SaleHighlightBadges } from '../../../lots/SaleHighlightBadges'
import { lotNumberText } from '../../../lots/lotNumberText'
import type { PopularLot } from '../../../services/lotListRecords'
import type { ScreenProps } from '../../../shell/screenProperties'
import type { ListPaneProps } from '../../../shell/withListDetailPane'
import { useAppState } from '../../../state/appStateStore'
import { LotRow } from '../../../ui/LotRow'
import { PagedList } from '../../../ui/PagedList'
import { popularLotList } from './popularLotList'

/**
 * Merges this screen's properties into the shared interface, which lets ScreenProps look them up
 * by the screen's key.
 */
declare module '../../../shell/screenProperties' {
  interface ScreenProperties {
    RECOMMENDED_LOT_DETAILS: {
      lots: readonly PopularLot[]
      /** Shown first. */
      activeLot?: number
    }
  }
}

/** On a tablet: all popular lots, and beside them the page of the chosen one. */
export function RecommendedLotsList(props: ScreenProps<'RECOMMENDED_LOT_DETAILS'> & Partial<ListPaneProps>) {
  const { lots, activeLot, selectedIndex, selectRow } = props
  const site = useAppState((state) => state.siteConfig)
  const saleHighLights = useAppState((state) => state.appData.saleHighLights) ?? []
  // Built once, on the first render, so every lot opened from here shares the same list object.
  const [list] = useState(() => popularLotList(lots))
  // Does nothing without a list pane, as selectRow is optional.
  const open = (lotNumber: number) => selectRow?.(lotNumber, { id: lotNumber, list })

  const openFirst = useEffectEvent(() => {
    // Falls back on the first row; an empty list opens nothing.
    const first = activeLot ?? lots[0]?.lotNumber
    if (first) open(first)
  })
  // Runs once after mounting. With dependencies it could run again and throw the member back to
  // the first lot after he chose another.
  useEffect(() => openFirst(), [])

  // A missing activeLot gives -1 from findIndex, which Math.max turns into row 0; the third lot
  // gives row 2.
  return (
    <PagedList
      rows={lots}
      rowKey={({ lotNumber }) => String(lotNumber)}
      initialRow={Math.max(0, lots.findIndex(({ lotNumber }) => lotNumber === activeLot))}
      renderRow={({ lotNumber, title, location, currentBid = 0, currencyCode, illustration, iconCodes = [] }) => (
        <LotRow
          title={ordinaryLetters.vehicle(title)}
          picture={illustration?.uri}
          facts={[ordinaryLetters.place(location), lotNumberText(lotNumber)]}
          onPicture={iconCodes.length > 0 && <SaleHighlightBadges saleIcons={iconCodes} saleHighLights={saleHighLights} siteConfig={site} />}
          amount={{ text: i18n.formatCurrency(currentBid, currencyCode), name: i18n.translate('global.currentBid') }}
          selected={lotNumber === selectedIndex}
          onPress={() => open(lotNumber)}
          testId={`lot_${lotNumber}`}
        />
      )}
      testId="recommendedLots"
    />
  )
}
