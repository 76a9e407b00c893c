/*
 * Joins one live sale, keeps it on screen and asks before the user leaves it while it runs. The
 * values of the route build a LiveAuctionStore, whose stage picks what is drawn: a skeleton while
 * loading, the sale while running, or a page of its own when the sale has ended, failed or was not
 * joined. Title, buttons, the alert at the end and the terms sheet follow from that store, the
 * signed-in member and a little local state. On a tablet the same sale element is wrapped by
 * SaleBesideLots, which shares openLot with the screen, so that Back and Escape can both close the
 * page of a lot.
 */
import { observer } from 'mobx-react-lite'
import { useCallback, useContext, useEffect, useRef, useState, type ReactNode } from 'react'
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import { countText } from '../../i18n/countText'
import { fillText } from '../../i18n/fillText'
import { i18n } from '../../i18n/i18n'
import { ordinaryLetters } from '../../i18n/ordinaryLetters'
import { showAlert } from '../../platform/alert'
import { catchEscapeKey } from '../../platform/backKey'
import { keepAwake } from '../../platform/keepAwake'
import { laneName } from '../../services/auctionsConverter'
import type { LiveLotRecord } from '../../services/liveLotConverter'
import type { LaneOpener } from '../../services/liveSaleConverter'
import type { Navigator } from '../../shell/Navigator'
import { openRegistration } from '../../shell/openRegistration'
import { getRoutes, type RouteKey } from '../../shell/routes'
import type { ScreenProps } from '../../shell/screenProperties'
import { prepareScreen } from '../../shell/screenRegistry'
import { TooltipOverlay } from '../../shell/tooltips/TooltipOverlay'
import { usePaneNavigator } from '../../shell/usePaneNavigator'
import { isTablet } from '../../site/buildSettings'
import { analyticsUtils } from '../../state/analytics/analyticsUtils'
import { useAppDispatch, useAppState } from '../../state/appStateStore'
import { auctionActions } from '../../state/lots/auctionActions'
import { useJoinBar } from '../../ui/joinBar'
import { layers } from '../../ui/layers'
import { leadKeysInto } from '../../ui/leadKeysInto'
import { Plane } from '../../ui/Plane'
import { FailedPage, ScenePage } from '../../ui/ScenePage'
import { ScreenInSight } from '../../ui/screenInSight'
import { SecondTapGuard } from '../../ui/SecondTapGuard'
import { theme } from '../../ui/theme'
import { TwoPanes } from '../../ui/TwoPanes'
import { getTestProperty } from '../../ui/uiUtils'
import { TermsSheet } from '../lot/bidding/TermsSheet'
import { LotPane } from '../lot/LotPane'
import { lotsWidth } from './arrangeSale'
import { TERMS_OPEN } from './connection/loadLane'
import { LiveAuctionStore } from './LiveAuctionStore'
import { LiveSale } from './LiveSale'
import { LiveSaleSkeleton } from './LiveSaleSkeleton'
import { RemainingLots } from './lots/RemainingLots'
import { upcomingLots } from './lots/upcomingLots'
import { lotsToCome } from './sale/saleState'
import { SaleRoom } from './SaleRoom'
import { AuctionSounds } from './sounds/AuctionSounds'
import { openAuctionSound } from './sounds/openAuctionSound'
import { SoundMenu } from './sounds/SoundMenu'
import { useYardBid } from './useYardBid'

/**
 * Adds this route's values to the shared map of screens; ScreenProps<'LIVEAUCTIONS'> takes the
 * types of the props below from it.
 */
declare module '../../shell/screenProperties' {
  interface ScreenProperties {
    LIVEAUCTIONS: LaneOpener
  }
}

/** Screens that show nothing but lots of the sale over which they lie. */
const SCREENS_OF_SALE: readonly (RouteKey | undefined)[] = ['REMAININGLOTSLIST', 'LOTDETAILS', 'IMAGEGALLERY', 'PANORAMIC_IMAGE', 'VIDEO_FULLSCREEN']

/** A live sale, from joining it to leaving it. */
export const LiveAuctions = observer(function LiveAuctions(props: ScreenProps<'LIVEAUCTIONS'>) {
  const { navigator, yardNumber, auctionLane, auctionId, auctionKey } = props
  const dispatch = useAppDispatch()
  // The initializer runs once per mounted screen, so the store and its sounds survive each redraw.
  // Changed props would not build another store.
  const [store] = useState(() => new LiveAuctionStore({ yardNumber, auctionLane, auctionId, auctionKey }, new AuctionSounds(openAuctionSound)))
  const { summary, stage, sound } = store
  // Both music and cues have to be off: with one of them on, the button keeps the loud icon.
  const isSilent = !sound.music && !sound.cues
  const [showsSound, setShowsSound] = useState(false)
  /** On a tablet its page lies over the sale. */
  const [openLot, setOpenLot] = useState<number>()
  // It is 0 until a sale is loaded and outside the running stage; the effects below read 0 as
  // nothing to count, to list or to prepare.
  const remaining = store.sale && stage === 'running' ? lotsToCome(store.sale).length : 0
  const facility = ordinaryLetters.place(summary?.facility.trim())
  const memberId = useAppState(({ auth }) => auth.user?.memberId)
  /** Who has closed the question for the terms, or answered it. */
  const [termsLeftBy, setTermsLeftBy] = useState<number>()
  useYardBid(store, yardNumber)
  // The picture follows at once.
  useJoinBar(!isTablet())

  // What is begun here is undone in the cleanup: the store is closed, the screen may sleep again
  // and the following of layers stops. The auctions are then fetched anew, so that the list behind
  // this screen does not keep its state from before the sale.
  useEffect(() => {
    store.open()
    const letSleep = keepAwake('live auction')
    const letRest = layers.follow()
    analyticsUtils.logEventToGoogleAnalytics('LIVEAUCTIONS', {}, { aid: `${yardNumber}${auctionLane}` })
    return () => {
      store.close()
      letSleep()
      letRest()
      void dispatch(auctionActions.getAuctions(false))
    }
  }, [store, dispatch, yardNumber, auctionLane])

  // The count stands in the title only on a tablet, and only beside a facility name. Buttons exist
  // while the sale runs; the one for the lots is left out on a tablet, where the list is in view,
  // and on a phone once no lots remain.
  useEffect(() => {
    const count = isTablet() && facility && remaining ? i18n.formatCount(remaining) : undefined
    navigator.setTitle({ title: facility || i18n.translate('global.liveAuction'), count })
    const sounds = { id: 'sound', title: i18n.translate('liveBid.sound'), icon: isSilent ? 'volume-off' : 'volume' } as const
    const lots = { id: 'showRemainingLots', title: countText('global.lots', remaining) }
    navigator.setButtons({ rightButtons: stage !== 'running' ? [] : isTablet() || !remaining ? [sounds] : [sounds, lots] })
  }, [navigator, facility, remaining, isSilent, stage])

  // Only a phone opens the list as a screen of its own, so only there is it prepared, as soon as
  // there is a lot to show.
  useEffect(() => {
    if (remaining && !isTablet()) prepareScreen(getRoutes().REMAININGLOTSLIST.screen)
  }, [remaining])

  useEffect(() => {
    // The page says so itself where it can be seen.
    if (stage !== 'ended' || !navigator.screensAbove().length) return
    // The screens above are read again when the button is pressed, as the user may have moved on
    // meanwhile. With LOTDETAILS and IMAGEGALLERY on top both are popped; one screen outside the
    // list is enough to leave everything where it is, so that unrelated work is not thrown away.
    const returnToSale = () => {
      if (navigator.screensAbove().every((screen) => SCREENS_OF_SALE.includes(screen))) navigator.popTo('LIVEAUCTIONS')
    }
    showAlert(i18n.translate('liveBid.auctionHasEnded'), undefined, [{ text: i18n.translate('global.ok'), onPress: returnToSale }], { isForAll: true })
  }, [navigator, stage])

  const leave = () => navigator.pop()

  // Only a running sale asks first; in any other stage there is nothing to lose and the screen is
  // popped at once. Missing parts become dashes: a facility "North" with 12 lots and no lane name
  // gives "North (12) - -", and 0 lots left gives "(-)".
  const confirmLeaving = () => {
    if (stage !== 'running') return leave()
    const sale = `${facility || '-'} (${remaining || '-'}) - ${laneName(summary?.laneDesc) || '-'}`
    const message = fillText('global.leaveAuctionMessage', { sale })
    showAlert(i18n.translate('global.leaveAuction'), message, [
      { text: i18n.translate('global.no'), style: 'cancel' },
      { text: i18n.translate('global.yes'), onPress: leave },
    ])
  }

  // Without a dependency list this runs after each render, so the handler sees the current
  // openLot, stage and count. With an empty list it would keep those of the first render and, for
  // example, leave a running sale without asking.
  useEffect(() => {
    navigator.setOnNavigatorEvent((event) => {
      // This case has to come first: Back closes the open lot, and only the next Back asks about
      // leaving. The event 'leaveAuctions' asks at once, even over an open lot.
      if (event.id === 'backPress' && openLot) setOpenLot(undefined)
      else if (event.id === 'backPress' || event.id === 'leaveAuctions') confirmLeaving()
      else if (event.id === 'sound') setShowsSound((isOpen) => !isOpen)
      else if (event.id === 'showRemainingLots') navigator.push('REMAININGLOTSLIST', { store })
      else navigator.leaveToLayout(event)
    })
  })

  /** The sale stays open below, and loads anew for the member. */
  const signIn = () => navigator.showModal('SIGN_IN_MODAL')
  const register = () => openRegistration(navigator)
  // The member's id is kept instead of a plain flag, so that another member who signs in on this
  // screen is still asked for the terms.
  const closeTerms = () => setTermsLeftBy(memberId)
  // The sheet is closed before loading starts and stays closed for this member, even if the new
  // attempt is refused for the same reason.
  const enterWithTerms = () => {
    closeTerms()
    void store.load()
  }

  // The early returns stand below all hooks of the component; one placed above them would change
  // the number of hooks between renders, which React does not allow.
  if (stage === 'ended') {
    return <ScenePage scene="empty" title={i18n.translate('liveBid.auctionEnded')} actionText={i18n.translate('global.ok')} onAction={leave} />
  }
  if (stage === 'failed' || stage === 'notJoined') {
    const text = i18n.translate(stage === 'failed' ? 'global.auctionDetailError' : 'auction.error.joinAuction')
    return <FailedPage text={text} onRetry={() => void store.load()} />
  }
  // One element with two possible places: over the page of the lot when one is open, otherwise
  // inside the sale. The sale leaves it out while openLot is set, so it is not drawn twice.
  const soundMenu = showsSound && <SoundMenu store={store} onClose={() => setShowsSound(false)} />
  const sale = (
    <SaleRoom>
      {(arrangement) => stage === 'loading' ? <LiveSaleSkeleton arrangement={arrangement} /> : (
        <LiveSale store={store} arrangement={arrangement} navigator={navigator} onSignIn={signIn} onRegister={register}>
          {!openLot && soundMenu}
        </LiveSale>
      )}
    </SaleRoom>
  )
  // The terms sheet needs three things: a refusal for open terms, a signed-in member, and that
  // this member has not closed it before. A guest therefore does not see it.
  return (
    <View style={styles.screen}>
      {isTablet() ? (
        <SaleBesideLots store={store} navigator={navigator} openLot={openLot} onOpenLot={setOpenLot} overLot={soundMenu}>
          {sale}
        </SaleBesideLots>
      ) : (
        sale
      )}
      {store.refusal === TERMS_OPEN && memberId && memberId !== termsLeftBy && <TermsSheet onAccepted={enterWithTerms} onClose={closeTerms} />}
      {stage === 'running' && <TooltipOverlay page="liveAuction" overlay />}
    </View>
  )
})

interface SaleBesideLotsProps {
  store: LiveAuctionStore
  navigator: Navigator
  openLot?: number
  /**
   * Undefined closes the page and brings the sale back into view.
   */
  onOpenLot: (lotNumber: number | undefined) => void
  /** Lies over the page of a lot. */
  overLot: ReactNode
  children: ReactNode
}

/** On a tablet: the lots to come, and a page of one of them lies over the sale, which goes on below. */
const SaleBesideLots = observer(function SaleBesideLots({ store, navigator, openLot, onOpenLot, overLot, children }: SaleBesideLotsProps) {
  const pane = usePaneNavigator(navigator)
  const lots = store.sale ? lotsToCome(store.sale) : []
  // A sale that has ended or failed takes the page along.
  useEffect(() => () => onOpenLot(undefined), [onOpenLot])
  const side = useRef<View>(null)
  // Called without a number it shows the sale again, which is what the row at position 0 does
  // through openRow. The keys are led to the detail side in either case, since that is where the
  // choice takes effect.
  const showBeside = useCallback(
    (lotNumber?: number) => {
      onOpenLot(lotNumber)
      leadKeysInto(side)
    },
    [onOpenLot],
  )
  // The same function for all frames: rows that have not changed are not drawn again.
  const openRow = useCallback(({ lotNumber }: LiveLotRecord, position: number) => showBeside(position ? lotNumber : undefined), [showBeside])
  // Its lot is called: now the bidding has to be in sight.
  const isCalled = openLot !== undefined && openLot === store.sale?.block.lotNumber
  // Kept stable, because two effects below depend on it: a new function on each render would run
  // them again and catch the Escape key anew each time.
  const returnToSale = useCallback(() => {
    leadKeysInto(side, 'changes')
    onOpenLot(undefined)
  }, [onOpenLot])
  // With lot 57 open, the page closes when 57 comes on the block. That clears openLot, so isCalled
  // falls back to false and the effect is ready for the next lot. Opening the lot that is already
  // on the block closes it again in the same way.
  useEffect(() => {
    if (isCalled) returnToSale()
  }, [isCalled, returnToSale])
  const isInSight = useContext(ScreenInSight)
  // Escape is taken only while a lot lies over the sale and this screen is in sight; otherwise the
  // key is left to others.
  const takesEscape = openLot !== undefined && isInSight
  useEffect(() => {
    if (!takesEscape) return
    return catchEscapeKey(() => {
      returnToSale()
      return true
    })
  }, [takesEscape, returnToSale])
  // The sale stays mounted beneath an open lot and is only put out of reach. The row id is the
  // place in the lots to come, as text: with 55, 56 and 57 to come, lot 57 has "2", and a lot no
  // longer among them has "-1". An id of 0 from the pane counts as no lot and closes the page.
  return (
    <TwoPanes
      listWidth={lotsWidth(useWindowDimensions().width)}
      master={<RemainingLots store={store} openLot={openLot} onOpenLot={openRow} />}
      detailRef={side}
      startsWithDetail
    >
      <Plane inReach={!openLot} style={styles.sale}>
        {children}
        <SecondTapGuard isFirst inReach={!openLot} />
      </Plane>
      {openLot && (
        <View style={styles.overSale} {...getTestProperty('lotOverSale')}>
          <LotPane
            id={openLot}
            list={upcomingLots(store)}
            navigator={pane}
            fromLiveAuctions
            rowId={String(lots.findIndex(({ lotNumber }) => lotNumber === openLot))}
            selectRow={(_, { id }) => showBeside(id || undefined)}
          />
          {overLot}
        </View>
      )}
    </TwoPanes>
  )
})

const styles = StyleSheet.create({
  sale: { flex: 1 },
  overSale: { ...StyleSheet.absoluteFill, backgroundColor: theme.colors.background },
  screen: { flex: 1, backgroundColor: theme.colors.surface },
})
