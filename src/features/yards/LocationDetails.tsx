/*
 * Shows one yard as a page: its facts, its sales and a way to its lots. The yard itself comes from
 * a query by number, the words about its sale day preferably from the list of all yards, and the
 * sales from the auctions in the app state, which the page asks for when it opens. yardLines
 * decides which facts there are and what pressing them means; PRESSES turns that meaning into an
 * icon and an action.
 */
import { useQuery } from '@tanstack/react-query'
import { useEffect } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { fillText } from '../../i18n/fillText'
import { i18n } from '../../i18n/i18n'
import { ordinaryLetters } from '../../i18n/ordinaryLetters'
import { yardHours, yardSpan } from '../../i18n/yardTimes'
import { showAlert } from '../../platform/alert'
import { communicationUtils } from '../../platform/communicationUtils'
import { device } from '../../platform/device'
import { openLink } from '../../platform/openLink'
import type { FacilityDetails, OfficeHours } from '../../services/locationsConverter'
import { searchApi } from '../../services/searchApi'
import type { ScreenProps } from '../../shell/screenProperties'
import { useQueryScope } from '../../shell/useQueryScope'
import { getBuildSettings, isTablet } from '../../site/buildSettings'
import { useAppDispatch, useAppState } from '../../state/appStateStore'
import { auctionActions } from '../../state/lots/auctionActions'
import { describeFailure } from '../../state/messages/errorActions'
import { BrandButton } from '../../ui/BrandButton'
import { BusyWheel } from '../../ui/BusyWheel'
import { Card } from '../../ui/Card'
import { Foot } from '../../ui/Foot'
import { usePageColumn } from '../../ui/usePageColumn'
import { FailedPage } from '../../ui/ScenePage'
import type { IconName } from '../../ui/iconPaths'
import { LineItem } from '../../ui/LineItem'
import { NoMatchingRecordsRow } from '../../ui/NoMatchingRecordsRow'
import { Text } from '../../ui/Text'
import { theme } from '../../ui/theme'
import { AuctionView } from '../live/auctions/AuctionView'
import { searchActions } from '../search/searchActions'
import { salesHeldText } from './salesHeldText'
import { useYards } from '../search/useYards'
import { yardLines, type YardLine } from './yardLines'
import { salesOfYard } from './yardSales'

/**
 * Merges the screen's properties into the shared interface, from which
 * ScreenProps<'LOCATIONDETAILS'> takes the type of `id`.
 */
declare module '../../shell/screenProperties' {
  interface ScreenProperties {
    /** `id` is the number of the yard. */
    LOCATIONDETAILS: { id: number }
  }
}

/**
 * React Query treats undefined as a failed answer, so a yard without data becomes null and ends in
 * the row for no matching records, not on the failure page.
 */
const loadYard = async (yardNumber: number) => (await searchApi.getFacilityInfo(yardNumber)).data ?? null

/**
 * The maps scheme is for the iOS app alone; a browser on the same device gets the web address.
 * Without the encoding a "#" in "Main St #4" would cut off the rest of the address.
 */
const directionsTo = (address: string) =>
  device.platformName === 'ios' && !device.isWeb
    ? `maps://?daddr=${encodeURIComponent(address)}`
    : `https://www.google.com/maps/search/?api=1&query=${encodeURIComponent(address)}`

type PressKind = NonNullable<YardLine['press']>['kind']

/**
 * The Record demands an entry for every kind that yardLines can give, so a new kind does not
 * compile until it has its icon and action here.
 */
const PRESSES: Record<PressKind, { icon: IconName; run: (to: string) => void }> = {
  directions: { icon: 'directions', run: (to) => void openLink(directionsTo(to)) },
  call: { icon: 'phone', run: communicationUtils.phonecall },
  mail: { icon: 'mail', run: (to) => communicationUtils.email([to]) },
  page: { icon: 'open', run: (to) => void openLink(to) },
}

/** What the services leave off the names of some zones. */
const ZONES: Record<string, string> = { BS: 'BST', GS: 'GST', AS: 'AST' }

/**
 * A day may have several spans, as with a break at noon, and they are joined by commas. Closed
 * entries are dropped first; when nothing is left, or nothing was there, the day reads as closed.
 */
function dayText({ day, ofcTime }: OfficeHours) {
  const spans = ofcTime.filter(({ status }) => status !== 'closed').map(({ startTime, endTime }) => yardSpan(startTime ?? '', endTime ?? ''))
  return `${i18n.translateIfKnown(`locations.detail.${day}`)} - ${spans.join(', ') || i18n.translate('locations.detail.closed')}`
}

function showHours({ facilityBusinessHours = [], timeZone = '' }: FacilityDetails) {
  const title = i18n.translate('lotDetails.lotInfoView.lotInfoView.previewLoc.previewHoursHeader')
  const days = facilityBusinessHours.map(dayText).join('\n')
  // "BS" is shown as "(BST)", a zone that ZONES does not know as it stands, and without a zone the
  // title has no brackets.
  showAlert(timeZone ? `${title} (${ZONES[timeZone] ?? timeZone})` : title, days, [{ text: i18n.translate('global.ok') }])
}

/** A yard: when it is open, who is there, how to get there, and what it sells. */
export function LocationDetails({ navigator, id }: ScreenProps<'LOCATIONDETAILS'>) {
  const dispatch = useAppDispatch()
  const { data: yard, error, isPending, refetch } = useQuery({ ...useQueryScope('yard', id), queryFn: () => loadYard(id) })
  // Some sites tell only in their list when a yard sells.
  const listed = useYards().data?.groups.flatMap(({ locations }) => locations).find(({ yard_number: number }) => number === id)
  // `void` keeps the result of the dispatch from React, which would take a returned value for the
  // effect's cleanup.
  useEffect(() => void dispatch(auctionActions.getAuctions()), [dispatch])
  const column = usePageColumn()

  // The order of these three exits matters. A failed refresh keeps a yard that is already there,
  // as only an error without data leads to the failure page. Past the waiting state, a missing
  // yard means that the service answered with none.
  if (error && !yard) return <FailedPage text={describeFailure(error)} onRetry={() => void refetch()} />
  if (isPending) return <BusyWheel style={styles.fill} />
  if (!yard) return <NoMatchingRecordsRow />

  function showLots() {
    // The push hands no query to the search screen, so the search for this yard has to be set up
    // before it opens.
    dispatch(searchActions.constructAndSetSearchQuery({ yardNumber: id }))
    navigator.push('SEARCH')
  }

  const name = ordinaryLetters.yard(yard.yard_name ?? '')
  // Drawn in one of two places: at the end of the facts on a tablet, in the foot below the
  // scrolling part on a phone.
  const allLots = <BrandButton text={fillText('locationDetails.allLotsAt', { yard: name })} onSubmit={showLots} testId="viewAllLots" />
  return (
    <View style={styles.fill}>
      <ScrollView contentContainerStyle={column} testID="yardPage">
        <View>
          <Text variant="title" heading={1}>
            {name}
          </Text>
          <Text color="textMuted">{salesHeldText(listed ?? { saleDay: yard.sale_day, saleTime: yard.saleTime })}</Text>
        </View>
        <YardFacts yard={yard} />
        {isTablet() && allLots}
        <YardSales navigator={navigator} yardNumber={id} />
      </ScrollView>
      {!isTablet() && <Foot>{allLots}</Foot>}
    </View>
  )
}

function YardFacts({ yard }: { yard: FacilityDetails }) {
  const site = useAppState(({ siteConfig }) => siteConfig)
  const webURL = useAppState(({ settings }) => settings.externalLinks?.webURL)
  // Leaves out whichever part is missing, so no stray comma appears; with neither the text is
  // empty and the row for the hours is not drawn.
  const hours = [yard.yard_days, yardHours(yard.office_hours)].filter(Boolean).join(', ')
  const lines = yardLines(yard, site, { webURL, mailboxes: getBuildSettings().vehicleInfoMailboxes })
  // Address and phone stand above the hours, everything else below. The two filters are exact
  // opposites, so each line is drawn once, and yardLines sets the order within both groups.
  const isFirst = ({ name }: YardLine) => name === 'locationDetails.rowTitle.physicalAddress' || name === 'locationDetails.rowTitle.phone'
  return (
    <Card lines>
      {lines.filter(isFirst).map(drawLine)}
      {yard.facilityBusinessHours ? (
        <LineItem text={i18n.translate('lotDetails.lotInfoView.lotInfoView.previewLoc.previewHoursHeader')} onPress={() => showHours(yard)} />
      ) : (
        hours !== '' && <LineItem text={i18n.translate('locationDetails.header.hours')} note={hours} />
      )}
      {lines.filter((line) => !isFirst(line)).map(drawLine)}
    </Card>
  )
}

/**
 * The name is label and React key in one, so two lines of a yard must not share it. An empty text
 * becomes undefined and gives no note, and a line without `press` gets neither icon nor handler.
 */
const drawLine = ({ name, text, textKey, press }: YardLine) => (
  <LineItem
    key={name}
    text={i18n.translate(name)}
    note={(textKey ? i18n.translate(textKey) : text) || undefined}
    endIcon={press ? PRESSES[press.kind].icon : null}
    onPress={press && (() => PRESSES[press.kind].run(press.to))}
  />
)

function YardSales({ navigator, yardNumber }: { navigator: ScreenProps<'LOCATIONDETAILS'>['navigator']; yardNumber: number }) {
  const schedule = useAppState(({ auctions }) => auctions.data)
  const sales = salesOfYard(yardNumber, schedule)
  // The counts only decide whether a part appears: with 2 live sales and 1 later today the first
  // counts 3, and a part with 0 loses its heading too. Both views receive the whole of `sales` and
  // are told apart by `type`.
  const parts = [
    { type: 'todaysAuctions', title: 'locations.todaysAuctions', count: sales.salesLive.length + sales.salesLaterToday.length },
    { type: 'upcomingAuctions', title: 'locations.upcomingAuctions', count: sales.upcoming.length },
  ] as const
  return parts
    .filter(({ count }) => count > 0)
    .map(({ type, title }) => (
      <View key={type} style={styles.sales}>
        <Text variant="subheading" heading={2}>
          {i18n.translate(title)}
        </Text>
        <Card lines>
          <AuctionView type={type} data={sales} navigator={navigator} fromLocations hideSortBar />
        </Card>
      </View>
    ))
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  sales: { gap: theme.spacing.md, marginTop: theme.spacing.sm },
})
