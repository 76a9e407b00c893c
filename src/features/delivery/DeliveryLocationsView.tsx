/*
 * Lists the member's saved delivery addresses as rows to choose from, with a last row for entering
 * a new one. The store holds the state and does the work; this view reads it while rendering,
 * which is how the observer notices changes, and passes presses back.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet } from 'react-native'
import { i18n } from '../../i18n/i18n'
import { BusyWheel } from '../../ui/BusyWheel'
import { Card } from '../../ui/Card'
import { ErrorState } from '../../ui/ErrorState'
import { Icon } from '../../ui/Icon'
import { MethodRow } from '../../ui/MethodRow'
import { theme } from '../../ui/theme'
import type { AddDeliveryStore } from './AddDeliveryStore'

/** Where the vehicle can be brought: the addresses that the member has saved, or a new one. */
export const DeliveryLocationsView = observer(function DeliveryLocationsView({ store }: { store: AddDeliveryStore }) {
  // Besides the list itself, locations can be the words 'loading' or 'failed', so both must be
  // ruled out before mapping. The chosen row is found by identity, so it has to be an object from
  // this list.
  const { locations, chosen, isBusy } = store
  if (locations === 'loading') return <BusyWheel />
  if (locations === 'failed') return <ErrorState onRetry={() => void store.loadLocations()} />
  // While the store is busy, every row but the chosen one is disabled. An empty list leaves just
  // the row for a new address.
  return (
    <Card lines style={styles.list}>
      {locations.map((location) => (
        <MethodRow
          key={location.locationKey}
          title={location.name}
          note={location.address}
          chosen={location === chosen}
          disabled={isBusy && location !== chosen}
          onPress={() => store.choose(location)}
          testId="deliveryLocation"
        />
      ))}
      <MethodRow
        title={i18n.translate('addDelivery.addNewLocation')}
        mark={<Icon name="plus" color={theme.colors.chosen} />}
        disabled={isBusy}
        onPress={store.openNewLocation}
        testId="newDeliveryLocation"
      />
    </Card>
  )
})

const styles = StyleSheet.create({
  list: { borderWidth: 1, borderColor: theme.colors.border, boxShadow: 'none' },
})
