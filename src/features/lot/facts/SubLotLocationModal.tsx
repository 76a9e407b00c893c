/*
 * Shows where a lot stands that is kept at a sublot, in a dialog fed by one query. The query asks
 * for the place first and then for its facility, and merges both into one record. While it runs a
 * busy wheel turns; a missing place and a failed request end in the same "unavailable" text. With
 * data, a table of facts is drawn, closed by a link to the opening hours if the settings have one.
 */
import { useQuery } from '@tanstack/react-query'
import { StyleSheet, View } from 'react-native'
import { i18n } from '../../../i18n/i18n'
import { labelled } from '../../../i18n/labelled'
import type { TextKey } from '../../../i18n/textKey'
import { yardHours } from '../../../i18n/yardTimes'
import type { LotRecord } from '../../../lots/lotRecord'
import type { SublotPlace } from '../../../services/locationsConverter'
import { memberApi } from '../../../services/memberApi'
import { searchApi } from '../../../services/searchApi'
import { useQueryScope } from '../../../shell/useQueryScope'
import { useAppState } from '../../../state/appStateStore'
import { BusyWheel } from '../../../ui/BusyWheel'
import { ExternalLink } from '../../../ui/ExternalLink'
import { Icon } from '../../../ui/Icon'
import type { IconName } from '../../../ui/iconPaths'
import { Text } from '../../../ui/Text'
import { theme } from '../../../ui/theme'
import { DialogPanel } from '../DialogPanel'

async function loadPlace(lot: LotRecord): Promise<SublotPlace | null> {
  const { data: place } = await memberApi.getSublotLocationDetails(String(lot.lotNumber))
  // Null stands for "no such place", since TanStack Query takes undefined from a query function
  // for an error.
  if (!place) return null
  // The place brings a facility of its own, which the default keeps when the second answer has no
  // data. A rejected request does not reach that default but fails the whole query.
  const { data: facility = place.facility } = await searchApi.getFacilityInfo(lot.auctionHostId || lot.yardNumber || '')
  return { ...place, facility }
}

/** Where a Finnish lot outside of the yards can be seen and fetched. */
export function SubLotLocationModal({ lot }: { lot: LotRecord }) {
  const place = useQuery({ ...useQueryScope('sublotPlace', lot.lotNumber), queryFn: () => loadPlace(lot) })
  return (
    <DialogPanel title={i18n.translate('lotdetails.lotInfo.sublotModal')}>
      {place.isPending ? <BusyWheel />
      : place.data ? <PlaceFacts place={place.data} />
      : <Text>{i18n.translate('moreInformation.unavailable')}</Text>}
    </DialogPanel>
  )
}

function PlaceFacts({ place }: { place: SublotPlace }) {
  const { facility, hasLoadingEquipment } = place
  const { line1, line2, city, state, zip } = facility.mailing_address ?? {}
  // Empty parts are dropped at both levels, so no stray blank or empty line remains: line1 "Tie
  // 4", zip "00100" and city "Espoo" give "Tie 4", a line break and "00100 Espoo". Without a
  // mailing address the result is an empty string.
  const address = [line1, line2, [zip, city, state].filter(Boolean).join(' ')].filter(Boolean).join('\n')
  // Rows are not filtered: one without a value still shows its icon and label. The label is also
  // the React key, so no two rows may share one.
  const facts: [IconName, TextKey, string | number | undefined][] = [
    ['map-marker', 'lotdetails.lotInfo.siteLocation', place.name],
    ['home', 'locationDetails.rowTitle.physicalAddress', address],
    ['mail', 'global.emailPlaceHolder', facility.gm_email],
    ['clock', 'locationDetails.header.hours', [facility.yard_days, yardHours(facility.office_hours)].filter(Boolean).join('\n')],
    ['phone', 'locationDetails.rowTitle.phone', facility.phone_number],
    ['truck', 'lotdetails.lotInfo.hasLoadingEquipment', i18n.translate(hasLoadingEquipment ? 'global.yes' : 'global.no')],
  ]
  const hoursPage = useAppState((state) => state.settings.externalLinks?.yardHours)
  return (
    <>
      {facts.map(([icon, label, value]) => (
        <View key={label} style={styles.fact}>
          <Icon name={icon} size={20} color={theme.colors.textMuted} />
          <Text variant="small" color="textMuted" style={styles.label}>
            {i18n.translate(label)}
          </Text>
          <Text variant="small" selectable style={styles.value}>
            {value}
          </Text>
        </View>
      ))}
      {hoursPage && <ExternalLink displayText={labelled(i18n.translate('locationDetails.header.hours'), i18n.translate('clickHere'))} url={hoursPage} />}
    </>
  )
}

const styles = StyleSheet.create({
  fact: { flexDirection: 'row', gap: theme.spacing.sm },
  label: { flex: 2 },
  value: { flex: 3, textAlign: 'right' },
})
