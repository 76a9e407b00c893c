/*
 * Lays a dark layer of hints over a screen and puts it away with one tap. The tips come from
 * visibleTooltips, and place fits them to device and window height. Controls that move with the
 * content are measured against the layer once it has its layout; their places, kept by tip text,
 * lead to another drawing in which the tips that waited for them appear. Tips are drawn either as
 * boxes, which may stand at a measured control, or as free words, which use only their own
 * position. Dismissal goes through the settings, not through local state.
 */
import { Fragment, useRef, useState, type RefObject } from 'react'
import { StyleSheet, useWindowDimensions, View, type LayoutChangeEvent } from 'react-native'
import { i18n } from '../../i18n/i18n'
import { labelled } from '../../i18n/labelled'
import { isTablet } from '../../site/buildSettings'
import { useAppDispatch, useAppState } from '../../state/appStateStore'
import { settingsActions } from '../../state/site/settingsActions'
import { Icon } from '../../ui/Icon'
import { SubmitButton } from '../../ui/SubmitButton'
import { Text } from '../../ui/Text'
import { theme } from '../../ui/theme'
import { Touchable } from '../../ui/Touchable'
import { getTestProperty } from '../../ui/uiUtils'
import { visibleTooltips, type Tooltip, type TooltipPage } from './tooltipPages'

interface TooltipOverlayProps {
  page: TooltipPage
  /** Free-standing white words in place of boxes, and a button that starts the screen. */
  overlay?: boolean
  /** Controls that move with the screen's content, by the text of the tip that points at them. */
  controls?: Readonly<Record<string, RefObject<View | null>>>
}

/** A control within the layer. */
interface Place {
  top: number
  bottom: number
  /** Distance of its middle from the left edge. */
  middle: number
  /**
   * Width of the whole layer, which beside needs to keep a tip within it.
   */
  roomWidth: number
}

/** The last element of its screen: a layer of hints that goes with the first tap. */
export function TooltipOverlay({ page, overlay = false, controls = {} }: TooltipOverlayProps) {
  const dispatch = useAppDispatch()
  const { height } = useWindowDimensions()
  const settings = useAppState((state) => state.settings)
  const hasLastSearch = useAppState(({ searchResults: { lastSearch } }) => Boolean(lastSearch.searchText && lastSearch.queryParams))
  const layer = useRef<View>(null)
  const [places, setPlaces] = useState<Record<string, Place>>({})
  const tips = visibleTooltips(page, settings, hasLastSearch).map((tip) => place(tip, height))
  // Hooks belong above this return, since their number must not change when the tips go.
  if (tips.length === 0) return null

  /** A control that is out of sight gets no tip. */
  function findControls({ nativeEvent }: LayoutChangeEvent) {
    const { width: roomWidth, height: roomHeight } = nativeEvent.layout
    for (const [text, control] of Object.entries(controls)) {
      if (!layer.current) return
      control.current?.measureLayout(layer.current, (left, top, width, controlHeight) => {
        if (top >= roomHeight) return
        // Adds to the latest state, because several controls may report before the next drawing
        // and would otherwise overwrite each other.
        setPlaces((all) => ({ ...all, [text]: { top, bottom: top + controlHeight, middle: left + width / 2, roomWidth } }))
      })
    }
  }

  // Serves the layer and the start button alike; visibleTooltips gives nothing for a page among
  // the hidden ones.
  const dismiss = () => dispatch(settingsActions.hideTooltipByPage(page))
  const Tip = overlay ? FreeTip : BoxedTip
  return (
    <Touchable
      ref={layer}
      onLayout={findControls}
      onPress={dismiss}
      aria-label={i18n.translate('global.close')}
      style={[styles.layer, overlay && styles.darkLayer]}
      {...getTestProperty('tooltipOverlay')}
    >
      {tips.map((tip, index) => (
        <Fragment key={tip.text}>
          {overlay && index === Math.ceil(tips.length / 2) && <GetStarted above={tip.top} onPress={dismiss} />}
          <Tip tip={tip} control={places[tip.text]} />
        </Fragment>
      ))}
    </Touchable>
  )
}

function place({ onTablet, ...tip }: Tooltip, height: number): Tooltip {
  // An undefined in onTablet counts too: it takes away the phone's right, so that the tip moves to
  // its control.
  const placed = isTablet() ? { ...tip, ...onTablet } : tip
  const { top } = placed
  // In a window 800 high, -325 becomes 475; 0 stays at the upper edge.
  return { ...placed, top: top !== undefined && top < 0 ? height + top : top }
}

interface TipProps {
  tip: Tooltip
  control?: Place
}

/** As near to the middle of its control as the room allows, and the arrow there. */
function beside({ middle, roomWidth }: Place) {
  // In a room of 360, a control with its middle at 340 would put the tip at 232; it stops at 144,
  // and the arrow moves 88 to the right. With the middle at 40 the tip stops at 0 and the arrow
  // moves 68 to the left.
  const left = Math.max(0, Math.min(middle - TIP_WIDTH / 2, roomWidth - TIP_WIDTH))
  return { left, arrowXOffset: middle - left - TIP_WIDTH / 2 }
}

function BoxedTip({ tip, control }: TipProps) {
  const { text, direction, top, right, isHalf } = tip
  // Waits for the measurement; the assertions on control below rely on this return.
  if (top === undefined && !control) return null
  // A tip with a side of its own keeps it and takes at most its height from the control.
  const isAtControl = tip.left === undefined && right === undefined
  const { left, arrowXOffset = 0 } = control && isAtControl ? beside(control) : tip
  // The lower arrow puts its rotation behind this shift; the other way round, the shift would go
  // to the opposite side.
  const transform = [{ translateX: arrowXOffset }]
  // Over a control it ends where that begins, however many lines it takes.
  const position =
    top !== undefined ? { top }
    : direction === 'up' ? { top: control!.bottom }
    : ({ bottom: '100%', marginBottom: -control!.top } as const)
  // Over a control at 300, the tip's lower edge starts at the top of the layer and the negative
  // margin moves it down by 300.
  return (
    <View style={[styles.tip, position, { left, right }, isHalf && styles.half, isAtControl && styles.besideControl]}>
      {direction === 'up' && <View style={[styles.arrow, { transform }]} />}
      <View style={styles.box}>
        <View style={styles.head}>
          <Icon name="info" size={18} color={theme.colors.inverse} />
          <Text variant="label" color="inverse">
            {labelled(i18n.translate('tooltip.tip'), '').trimEnd()}
          </Text>
        </View>
        <Text variant="small" color="inverse" center>
          {i18n.translate(text)}
        </Text>
      </View>
      {direction === 'down' && <View style={[styles.arrow, { transform: [...transform, { rotate: '180deg' }] }]} />}
    </View>
  )
}

const ARROWS = { up: 'arrow-up', down: 'arrow-down', right: 'arrow-right' } as const

/**
 * Takes no notice of a measured control, so a page shown this way needs a top in its tips.
 */
function FreeTip({ tip: { text, direction, top, left, right, arrowXOffset = 0 } }: TipProps) {
  const arrow = (
    <View style={{ transform: [{ translateX: arrowXOffset }] }}>
      <Icon name={ARROWS[direction]} size={32} color={theme.colors.inverse} />
    </View>
  )
  return (
    <View style={[styles.tip, styles.freeTip, { top, left, right }, direction === 'right' && styles.beside]}>
      {direction === 'up' && arrow}
      <Text variant="label" color="inverse" center style={styles.freeWords}>
        {i18n.translate(text)}
      </Text>
      {direction !== 'up' && arrow}
    </View>
  )
}

/**
 * Gets the top of the tip that it precedes: with four tips that is the third, and at 475 the
 * button stands at 365. Where fewer than 110 are free above, it starts level with that tip.
 */
const GetStarted = ({ above = 0, onPress }: { above?: number; onPress: () => void }) => (
  <View style={[styles.start, { top: above > 110 ? above - 110 : above }]}>
    <SubmitButton displayText={i18n.translate('tooltips.liveAuction.getStarted')} onSubmit={onPress} testId="getStarted" />
    <Text variant="caption" color="inverse" center>
      {i18n.translate('tooltips.liveAuction.getStartedDescription')}
    </Text>
  </View>
)

/**
 * Has to stand above the styles, which read it while the module loads. Tips at a control take it
 * as their fixed width, since beside reckons the arrow from half of it.
 */
const TIP_WIDTH = 216

const { radii, spacing } = theme
/**
 * Shared by box and arrow, so that they look like one piece.
 */
const DARK = '#1b2530'

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, zIndex: 1000, overflow: 'hidden', backgroundColor: 'rgba(0, 0, 0, 0.5)' },
  darkLayer: { backgroundColor: 'rgba(0, 0, 0, 0.8)' },
  tip: { position: 'absolute', maxWidth: TIP_WIDTH, alignItems: 'center', padding: spacing.sm },
  half: { width: '50%' },
  besideControl: { width: TIP_WIDTH },
  box: { minWidth: 50, gap: spacing.xs, padding: 12, borderRadius: radii.control, backgroundColor: DARK },
  head: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs },
  arrow: {
    width: 0,
    height: 0,
    borderLeftWidth: 8,
    borderRightWidth: 8,
    borderBottomWidth: 10,
    borderLeftColor: 'transparent',
    borderRightColor: 'transparent',
    borderBottomColor: DARK,
  },
  freeTip: { gap: spacing.xs },
  beside: { flexDirection: 'row' },
  freeWords: { maxWidth: 185 },
  start: { position: 'absolute', alignSelf: 'center', width: 280, gap: spacing.xs },
})
