/*
 * Draws a row of actions for one lot, styled by the place where it stands. The caller's list gives
 * the order, lotActions decides what is permitted, and only actions found in both are built from a
 * table of small functions. Some buttons lead on, to the calculator's screen or to the delivery
 * dialog. Others start a calendar save or a share without waiting for it, and those report back
 * through an alert or a snackbar.
 */
import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { i18n } from '../../i18n/i18n'
import type { LotRecord } from '../../lots/lotRecord'
import { showAlert } from '../../platform/alert'
import { deviceCalendar } from '../../platform/deviceCalendar'
import { logFailure } from '../../platform/logFailure'
import { shareText } from '../../platform/shareText'
import type { Navigator } from '../../shell/Navigator'
import type { SiteDefinition } from '../../site/siteDefinition'
import { appStateStore } from '../../state/appStateStore'
import { authStore } from '../../state/member/authStore'
import { snackbarStore } from '../../state/messages/snackbarStore'
import { theme } from '../../ui/theme'
import { useDialog } from '../../ui/useDialog'
import { ActionButton, type ActionPlace } from './ActionButton'
import { BidEligibilityIndicator } from './bidding/BidEligibilityIndicator'
import { DeliveryEstimateView } from './delivery/DeliveryEstimateView'
import { saleEvent } from './facts/saleEvent'
import { logLotEvent } from './logLotEvent'
import { isForCalendar, lotActions, type LotAction } from './lotActions'
import { WatchLotButton } from './WatchLotButton'

interface LotActionRowProps {
  place: ActionPlace
  /** Those that belong there, as far as the lot and its site offer them. */
  actions: readonly LotAction[]
  lot: LotRecord
  site: SiteDefinition
  navigator: Navigator
}

/**
 * Runs as save, then alert, then event log. An error leaves after the first step with an entry in
 * the failure log, and an empty result leaves with nothing at all, so the logged events count only
 * what was really stored.
 */
async function addToCalendar(lot: LotRecord, { siteCode }: SiteDefinition) {
  let place
  try {
    place = await deviceCalendar.save(saleEvent(lot, siteCode, appStateStore.getState().settings.externalLinks?.webURL))
  } catch (error) {
    logFailure('The sale could not be put into the calendar', error)
    return
  }
  if (!place) return
  // The place 'file' means that the member is told of a saved file; any other place counts as an
  // event added.
  showAlert('', i18n.translate(place === 'file' ? 'calendar.fileSaved' : 'calendar.eventAdded'), [{ text: i18n.translate('global.ok') }])
  logLotEvent(lot, 'addToCalendarEvent')
}

/**
 * Errors end here and do not reach the button, which drops the promise. The snackbar speaks up
 * only when the outcome is 'copied'.
 */
async function share({ lotNumber }: LotRecord, { defaultMobileBaseURL }: SiteDefinition) {
  try {
    const outcome = await shareText(`${defaultMobileBaseURL}/lot/${lotNumber}`)
    if (outcome === 'copied') snackbarStore.showGeneralMessage(i18n.translate('lotdetails.linkCopied'))
  } catch (error) {
    logFailure('A lot could not be shared', error)
  }
}

/** What a member does with a lot besides bidding on it. */
export const LotActionRow = observer(function LotActionRow({ place, actions, lot, site, navigator }: LotActionRowProps) {
  const { lotCountry, currencyCode, yardNumber } = lot
  const openDialog = useDialog()
  // The Record type makes the compiler ask for an entry as soon as LotAction gains a member. The
  // entries are functions, not elements, so nothing is built for an action that the row leaves
  // out.
  const buttons: Record<LotAction, () => ReactNode> = {
    watch: () => <WatchLotButton key="watch" place={place} lot={lot} navigator={navigator} />,
    // The lot number in the key gives each lot a fresh indicator: going from lot 41 to 42 changes
    // the key to eligibility42, and React drops the old state. The other keys are fixed, so those
    // buttons are kept and merely get new props.
    eligibility: () => <BidEligibilityIndicator key={`eligibility${lot.lotNumber}`} lot={lot} navigator={navigator} />,
    calculator: () => (
      <ActionButton
        key="calculator"
        icon="calculator"
        text={i18n.translate('lotdetails.action.fees')}
        label={i18n.translate('pricingCalc.title')}
        onPress={() => navigator.push('PRICING_CALCULATOR', { lotCountry, currencyCode, yardNumber })}
        testId="pricingCalculatorIcon"
      />
    ),
    // Where the lot does not suit a calendar the button stays in its place but is disabled, so the
    // row does not shift.
    calendar: () => (
      <ActionButton
        key="calendar"
        place={place}
        icon="calendar-plus"
        text={i18n.translate('global.calendar')}
        disabled={!isForCalendar(lot)}
        onPress={() => void addToCalendar(lot, site)}
        testId="calendarIcon"
      />
    ),
    share: () => (
      <ActionButton
        key="share"
        place={place}
        icon="share"
        text={i18n.translate('global.share')}
        onPress={() => void share(lot, site)}
        testId="shareIcon"
      />
    ),
    // The short text is for the eye and the label carries the longer name, as with the calculator.
    // The dialog is made at the press and gets lot and site as they were in that render.
    delivery: () => (
      <ActionButton
        key="delivery"
        icon="truck"
        text={i18n.translate('lotdetails.action.delivery')}
        label={i18n.translate('global.deliveryEstimate')}
        onPress={() => openDialog(<DeliveryEstimateView lot={lot} site={site} navigator={navigator} />)}
        testId="deliveryEstimateIcon"
      />
    ),
  }
  const offered = lotActions(lot, site, authStore.getIsAuthenticated())
  // Filtering the caller's list, rather than the offered one, is what keeps the caller's order.
  return <View style={styles[place]}>{actions.filter((action) => offered.includes(action)).map((action) => buttons[action]())}</View>
})

const { spacing } = theme

/**
 * The names of these styles are the values of place, which picks one directly, so a new place
 * needs an entry here. The picture row is taken out of the flow and floats at the top right of its
 * parent, while chips wrap into further lines.
 */
const styles = StyleSheet.create({
  head: { flexDirection: 'row' },
  picture: { position: 'absolute', top: spacing.ms, right: spacing.md, flexDirection: 'row', gap: spacing.sm },
  chips: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: spacing.sm,
    paddingHorizontal: spacing.md,
    paddingBottom: spacing.ms,
    backgroundColor: theme.colors.surface,
  },
})
