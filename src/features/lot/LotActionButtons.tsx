/*
 * Offers the actions on a lot in three forms: as icons on a picture or in a head, as buttons
 * handed to a title bar, and as chips among the questions before a bid. Each form asks useOffered
 * what the site has for the lot, so a list of actions from a caller can narrow the choice but not
 * widen it. One function turns watching, sharing and the calendar into icon, text and handler,
 * which keeps them alike wherever they appear. The handlers do not wait for sharing or saving;
 * those functions log their own failed calls.
 */
import { observer } from 'mobx-react-lite'
import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { i18n } from '../../i18n/i18n'
import type { LotRecord } from '../../lots/lotRecord'
import { showAlert } from '../../platform/alert'
import { deviceCalendar } from '../../platform/deviceCalendar'
import { logFailure } from '../../platform/logFailure'
import { shareText } from '../../platform/shareText'
import type { Navigator } from '../../shell/Navigator'
import type { NavButton } from '../../shell/routes'
import type { SiteDefinition } from '../../site/siteDefinition'
import { appStateStore, useAppState } from '../../state/appStateStore'
import { authStore } from '../../state/member/authStore'
import { snackbarStore } from '../../state/messages/snackbarStore'
import { Chip } from '../../ui/Chip'
import { IconButton } from '../../ui/IconButton'
import { theme } from '../../ui/theme'
import { BidEligibilityIndicator } from './bidding/BidEligibilityIndicator'
import { DeliverySheet } from './delivery/DeliverySheet'
import { saleEvent } from './facts/saleEvent'
import { logLotEvent } from './logLotEvent'
import { lotActions, type LotAction } from './lotActions'
import { namedInFull } from './namedInFull'
import { watchAction, type LotIconAction } from './watchAction'

/**
 * Alert and event log come after the awaited save, so neither reports an event that was not
 * stored. A save that throws is only logged, and one that yields no place ends without a word to
 * the member.
 */
async function addToCalendar(lot: LotRecord, { siteCode }: SiteDefinition) {
  let place
  try {
    // The settings are read at the moment of the press, through getState, because a hook cannot be
    // used outside a component. Without external links the address is passed as undefined.
    place = await deviceCalendar.save(saleEvent(lot, siteCode, appStateStore.getState().settings.externalLinks?.webURL))
  } catch (error) {
    logFailure('The sale could not be put into the calendar', error)
    return
  }
  if (!place) return
  showAlert('', i18n.translate(place === 'file' ? 'calendar.fileSaved' : 'calendar.eventAdded'), [{ text: i18n.translate('global.ok') }])
  logLotEvent(lot, 'addToCalendarEvent')
}

async function share({ lotNumber }: LotRecord, { defaultMobileBaseURL }: SiteDefinition) {
  try {
    // The link is the site's mobile base, then /lot/ and the number, so lot 123 ends in /lot/123.
    const outcome = await shareText(`${defaultMobileBaseURL}/lot/${lotNumber}`)
    // Only a copied link needs a message, as nothing else on the screen would show that something
    // happened. Other outcomes pass silently.
    if (outcome === 'copied') snackbarStore.showGeneralMessage(i18n.translate('lotdetails.linkCopied'))
  } catch (error) {
    logFailure('A lot could not be shared', error)
  }
}

/**
 * The narrow type is what lets iconAction end in a plain else: after watch and share only the
 * calendar is left. A fourth member added here would be drawn as the calendar unless it gets a
 * branch of its own.
 */
type IconAction = Extract<LotAction, 'watch' | 'calendar' | 'share'>

/** What is known everywhere by its icon alone. */
function iconAction(action: IconAction, lot: LotRecord, site: SiteDefinition, navigator: Navigator): LotIconAction {
  if (action === 'watch') return watchAction(lot, Boolean(site.isGlobalStack), navigator)
  return action === 'share'
    ? { icon: 'share', text: i18n.translate('global.share'), onPress: () => void share(lot, site), testId: 'shareIcon' }
    : { icon: 'calendar-plus', text: i18n.translate('global.calendar'), onPress: () => void addToCalendar(lot, site), testId: 'calendarIcon' }
}

interface LotActionsProps {
  lot: LotRecord
  navigator: Navigator
}

/** Which of the actions this site has for the lot. */
export const useOffered = (lot: LotRecord) => {
  const site = useAppState((state) => state.siteConfig)
  const offered = lotActions(lot, site, authStore.getIsAuthenticated())
  // The answer has the shape of a filter's test, so callers pass it straight to filter or some.
  return { site, isOffered: (action: LotAction) => offered.includes(action) }
}

interface LotIconsProps extends LotActionsProps {
  place: 'picture' | 'head'
  actions: readonly IconAction[]
}

/** On the picture or in the head of a pane. */
export const LotIcons = observer(function LotIcons({ lot, navigator, place, actions }: LotIconsProps) {
  const { site, isOffered } = useOffered(lot)
  return (
    <View style={styles[place]}>
      {actions.filter(isOffered).map((action) => {
        // Text and faded are taken out because the button receives them as label and colour; the
        // rest is spread last. A faded action takes the disabled colour even when it is also
        // chosen.
        const { text, faded, ...button } = iconAction(action, lot, site, navigator)
        return (
          <IconButton
            key={action}
            label={text}
            ground={place === 'picture' ? 'raised' : 'none'}
            color={faded ? colors.textDisabled : button.chosen ? colors.chosen : undefined}
            {...button}
          />
        )
      })}
    </View>
  )
})

/** A button of a screen's own title bar. */
export type LotBarButton = NavButton & { onPress: () => void }

/** The same in the title bar, where the lot has the whole screen of a tablet. */
export const LotBarActions = observer(function LotBarActions({ lot, navigator, tell }: LotActionsProps & { tell: (buttons: readonly LotBarButton[]) => void }) {
  const { site, isOffered } = useOffered(lot)
  const actions = (['calendar', 'share', 'watch'] as const).filter(isOffered).map((action) => iconAction(action, lot, site, navigator))
  // A string compares by value, while the actions are new objects on each render. For the
  // calendar, with neither faded nor busy set, the part reads "calendar-plus,,". If the effect
  // depended on the actions themselves, each report that sets state in a parent could cause the
  // next render and the next report, without end.
  const looks = actions.map(({ icon, faded, busy }) => [icon, faded, busy].join()).join(' ')
  useEffect(() => {
    // The testId doubles as the button's id, by which LotDetails finds the handler when the title
    // bar reports a press. Busy becomes disabled, so an action under way cannot be started again
    // from there.
    tell(actions.map(({ icon, text, faded, busy, onPress, testId }) => ({ id: testId, icon, title: text, faded, disabled: busy, onPress })))
    // The functions are new each time; what they do follows from the lot and from what the buttons show.
    // oxlint-disable-next-line react-hooks/exhaustive-deps
  }, [tell, looks, lot])
  return null
})

/** What a member can ask about a lot before he bids. */
export const LotQuestions = observer(function LotQuestions({ lot, navigator, actions }: LotActionsProps & { actions: readonly LotAction[] }) {
  const { site, isOffered } = useOffered(lot)
  // The sheet hangs on this flag alone and not on its chip, and it is mounted only while open, so
  // each opening starts afresh.
  const [isDeliveryOpen, setDeliveryOpen] = useState(false)
  const { lotCountry, currencyCode, yardNumber } = lot
  // An action must be both asked for by the caller and offered for the lot. The order of the chips
  // is fixed by the markup below, not by the order of the list.
  const isShown = (action: LotAction) => actions.includes(action) && isOffered(action)
  return (
    <>
      {isShown('eligibility') && <BidEligibilityIndicator navigator={navigator} />}
      {isShown('delivery') && (
        <Chip
          icon="truck"
          {...namedInFull('lotdetails.action.delivery', 'global.deliveryEstimate')}
          onPress={() => setDeliveryOpen(true)}
          testId="deliveryEstimateIcon"
        />
      )}
      {isDeliveryOpen && <DeliverySheet lot={lot} navigator={navigator} onClose={() => setDeliveryOpen(false)} />}
      {isShown('calculator') && (
        <Chip
          icon="calculator"
          {...namedInFull('lotdetails.action.fees', 'pricingCalc.title')}
          onPress={() => navigator.push('PRICING_CALCULATOR', { lotCountry, currencyCode, yardNumber })}
          testId="pricingCalculatorIcon"
        />
      )}
      {isShown('calendar') && <Chip {...iconAction('calendar', lot, site, navigator)} />}
    </>
  )
})

const { colors, spacing } = theme

const styles = StyleSheet.create({
  head: { flexDirection: 'row' },
  picture: { position: 'absolute', top: spacing.ms, right: spacing.ms, flexDirection: 'row', gap: spacing.sm },
})
