/*
 * Draws a long list of invented lots with the application's own list and row, so that a benchmark
 * can scroll it. The address decides the number of rows, the lots are made as the module loads,
 * and the list gets them all at once. The settings module is imported first and so runs before the
 * application's modules.
 */
import '../../e2e/gallery/installSettings'
import { registerRootComponent } from 'expo'
import { GestureHandlerRootView } from 'react-native-gesture-handler'
import { Provider } from 'react-redux'
import { LotListRow } from '../../src/features/search/LotListRow'
import type { LotListItem } from '../../src/services/lotListRecords'
import { appStateStore } from '../../src/state/appStateStore'
import { PagedList } from '../../src/ui/PagedList'

const colours = ['345', '724', '276', '543', 'a63']

/** The page's address tells the number of rows: `?rows=2000`. */
const count = Number(new URLSearchParams(window.location.search).get('rows'))
/**
 * Without rows in the address the count is 0, as Number(null) is, and the list is empty. The
 * pictures are data addresses, which need no network, with # and % escaped. Row 26 is of 2001 and
 * has the second colour.
 */
const lots: LotListItem[] = Array.from({ length: count }, (_, index) => ({
  lotNumber: 40_000_000 + index,
  lotDescription: `${2000 + (index % 25)} DODGE GRAND CARAVAN ${index % 3 ? 'GT' : 'CREW WITH A LONG NAME'}`,
  lotImageSmall: `data:image/svg+xml,<svg xmlns='http://www.w3.org/2000/svg'><rect width='100%25' height='100%25' fill='%23${colours[index % 5]}'/></svg>`,
  yardName: 'TX - DALLAS',
  odometer_reading_received: 1000 + index,
  odometer_uom: 'mi',
  saleDate: '2030-01-01T15:00:00Z',
  currencyCode: 'USD',
  displayBidAmount: index * 25,
}))

registerRootComponent(() => (
  <GestureHandlerRootView style={{ flex: 1 }}>
    <Provider store={appStateStore}>
      <PagedList
        rows={lots}
        rowKey={(lot) => String(lot.lotNumber)}
        renderRow={(lot) => <LotListRow lot={lot} handleRowClick={() => {}} />}
        testId="longList"
      />
    </Provider>
  </GestureHandlerRootView>
))
