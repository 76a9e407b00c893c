/*
 * Tells the member that the lot is sold and offers two ways on: a search for vehicles like this
 * one, or the empty-handed way to the finder. The search is built from the lot's own make, model,
 * type and year, and is put into the app's state before the search screen is pushed.
 */
import { StyleSheet, View } from 'react-native'
import { i18n } from '../../../i18n/i18n'
import type { LotRecord } from '../../../lots/lotRecord'
import type { Navigator } from '../../../shell/Navigator'
import { trackingActions } from '../../../state/analytics/trackingActions'
import { appStateStore } from '../../../state/appStateStore'
import { Badge } from '../../../ui/Badge'
import { BrandButton } from '../../../ui/BrandButton'
import { Text } from '../../../ui/Text'
import { theme } from '../../../ui/theme'
import { getTrackingText } from '../../search/finderForm'
import { searchActions } from '../../search/searchActions'

interface FindSimilarVehiclesProps {
  lotDetails: LotRecord
  navigator: Navigator
}

/** Vehicle type codes of the services are a group, an underscore and a type. */
const vehicleType = (code = '') => code.split('_')[1] ?? 'V'

/** In place of a lot that others have bought: where to find one like it. */
export function FindSimilarVehicles({ lotDetails, navigator }: FindSimilarVehiclesProps) {
  // The order matters: the query is dispatched before the screen is pushed, so the search screen
  // finds it already set.
  function findMore() {
    const { lotMakeCode, lotModelDesc, lotYear, vehicleTypeCode } = lotDetails
    // The type is the part after the first underscore: `A_B` gives `B`, while a code without an
    // underscore, or no code at all, gives `V`. Both ends of the range are the lot's year, so a
    // lot of 2015 looks for 2015 only.
    const selection = {
      codeTypeSelected: 'VEHTYPE',
      makeCodeSelected: lotMakeCode,
      modelCodeSelected: lotModelDesc,
      typeCodeSelected: vehicleType(vehicleTypeCode),
      yearFromSelected: lotYear,
      yearToSelected: lotYear,
      nearBySearch: false,
    }
    const { dispatch } = appStateStore
    // Tracking gets its text from the same selection as the query, so the two cannot differ.
    dispatch(trackingActions.searchInventoryForTracking({ searchStr: getTrackingText(selection) }))
    dispatch(searchActions.constructAndSetSearchQuery(selection))
    // `backScreen` names the finder, although the member has come from the lot and not from there.
    navigator.push('SEARCH', { backScreen: 'FINDER' })
  }
  return (
    <View style={styles.view}>
      <Badge text={i18n.translate('lotSold.status')} tone="danger" />
      <Text variant="title" heading={2}>
        {i18n.translate('lotSold.title')}
      </Text>
      <Text>{i18n.translate('lotSold.stock')}</Text>
      <BrandButton text={i18n.translate('lotSold.findMore')} onSubmit={findMore} testId="findMoreLikeThis" />
      <Text>{i18n.translate('lotSold.finder')}</Text>
      <BrandButton
        kind="quiet"
        text={i18n.translate('global.vehicleFinder')}
        onSubmit={() => navigator.push('FINDER')}
        testId="vehicleFinder"
      />
    </View>
  )
}

const styles = StyleSheet.create({
  view: { gap: theme.spacing.md, padding: theme.spacing.md, backgroundColor: theme.colors.surface },
})
