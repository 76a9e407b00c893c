/*
 * Lays hints over a screen until a tap hides them for that page. The hints come from the page, the
 * settings and whether a last search exists; each is then placed for the device and the window
 * height. They are drawn either as dark boxes with a small arrow or, in the overlay form, as free
 * words with an icon and a start button between them. Every tap, on the layer or on the button,
 * runs the same dismissal.
 */
import { Fragment } from 'react'
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import { i18n } from '../i18n/i18n'
import { isTablet } from '../site/buildSettings'
import { useAppDispatch, useAppState } from '../state/appStateStore'
import { settingsActions } from '../state/settingsActions'
import { Icon } from '../ui/Icon'
import { SubmitButton } from '../ui/SubmitButton'
import { Text } from '../ui/Text'
import { theme } from '../ui/theme'
import { Touchable } from '../ui/Touchable'
import { getTestProperty } from '../ui/uiUtils'
import { visibleTooltips, type Tooltip, type TooltipPage } from './tooltipPages'

interface TooltipOverlayProps {
  /**
   * Selects the hints to show and is also the key under which a tap hides them.
   */
  page: TooltipPage
  /** Free-standing white words in place of boxes, and a button that starts the screen. */
  overlay?: boolean
}

/** The last element of its screen: a layer of hints that goes with the first tap. */
export function TooltipOverlay({ page, overlay = false }: TooltipOverlayProps) {
  const dispatch = useAppDispatch()
  // Follows the window, so hints measured from the bottom move when it changes its size.
  const { height } = useWindowDimensions()
  const settings = useAppState((state) => state.settings)
  // Both parts must be there; a text without query parameters does not count as a search.
  const hasLastSearch = useAppState(({ searchResults: { lastSearch } }) => Boolean(lastSearch.searchText && lastSearch.queryParams))
  const tips = visibleTooltips(page, settings, hasLastSearch).map((tip) => place(tip, height))
  // Stands below all hooks, since React needs them to run in the same order on every render. With
  // no hints there is no layer to catch touches.
  if (tips.length === 0) return null

  const dismiss = () => dispatch(settingsActions.hideTooltipByPage(page))
  const Tip = overlay ? FreeTip : BoxedTip
  // In the overlay form the button comes before the hint at the rounded-up half: with four hints
  // before the third, with five before the fourth. It sits 50 above that hint, so a top of 300
  // puts it at 250, but a top of 100 or less is used as it is. The text of a hint is its key, so
  // no text may come twice on a page.
  return (
    <Touchable
      onPress={dismiss}
      aria-label={i18n.translate('global.close')}
      style={[styles.layer, overlay && styles.darkLayer]}
      {...getTestProperty('tooltipOverlay')}
    >
      {tips.map((tip, index) => (
        <Fragment key={tip.text}>
          {overlay && index === Math.ceil(tips.length / 2) && <GetStarted top={tip.top > 100 ? tip.top - 50 : tip.top} onPress={dismiss} />}
          <Tip tip={tip} />
        </Fragment>
      ))}
    </Touchable>
  )
}

function place({ onTablet, ...tip }: Tooltip, height: number): Tooltip {
  // Tablet values replace those of the phone before the top is worked out, so a negative top works
  // in either set.
  const placed = isTablet() ? { ...tip, ...onTablet } : tip
  // A negative top counts from the bottom edge: in a window 800 high, -120 becomes 680.
  return { ...placed, top: placed.top < 0 ? height + placed.top : placed.top }
}

function BoxedTip({ tip: { text, direction, top, left, arrowXOffset = 0 } }: { tip: Tooltip }) {
  // For the lower arrow the shift stays ahead of the rotation; after a half turn the same offset
  // would move it the other way.
  const transform = [{ translateX: arrowXOffset }]
  return (
    <View style={[styles.tip, { top, left }]}>
      {direction === 'up' && <View style={[styles.arrow, { transform }]} />}
      <View style={styles.box}>
        <View style={styles.head}>
          <Icon name="info" size={18} color={theme.colors.inverse} />
          <Text variant="label" color="inverse">
            {i18n.translate('tooltip.tip')}:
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

/**
 * FreeTip looks its icon up by direction, so a new direction needs an entry here.
 */
const ARROWS = { up: 'arrow-up', down: 'arrow-down', right: 'arrow-right' } as const

/**
 * Placed from the right edge, unlike the boxed hint, which uses the left. The arrow stands above
 * the words for "up" and follows them otherwise; for "right" the row style puts it beside them.
 * The offset moves only the upward arrow.
 */
function FreeTip({ tip: { text, direction, top, right, arrowXOffset = 0 } }: { tip: Tooltip }) {
  const arrow = <Icon name={ARROWS[direction]} size={32} color={theme.colors.inverse} />
  return (
    <View style={[styles.tip, styles.freeTip, { top, right }, direction === 'right' && styles.beside]}>
      {direction === 'up' && <View style={{ transform: [{ translateX: arrowXOffset }] }}>{arrow}</View>}
      <Text variant="label" color="inverse" center style={styles.freeWords}>
        {i18n.translate(text)}
      </Text>
      {direction !== 'up' && arrow}
    </View>
  )
}

const GetStarted = ({ top, onPress }: { top: number; onPress: () => void }) => (
  <View style={[styles.start, { top }]}>
    <SubmitButton displayText={i18n.translate('tooltips.liveAuction.getStarted')} onSubmit={onPress} testId="getStarted" />
    <Text variant="caption" color="inverse" center>
      {i18n.translate('tooltips.liveAuction.getStartedDescription')}
    </Text>
  </View>
)

const { radii, spacing } = theme
/**
 * Shared by the box and its arrow, so that the two look like one shape.
 */
const DARK = '#1b2530'

/**
 * The arrow is a view without size: its transparent side borders cut the bottom border to a
 * triangle 16 wide and 10 high. It points up, which is why the lower one is rotated.
 */
const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, zIndex: 1000, backgroundColor: 'rgba(0, 0, 0, 0.5)' },
  darkLayer: { backgroundColor: 'rgba(0, 0, 0, 0.8)' },
  tip: { position: 'absolute', maxWidth: 216, alignItems: 'center', padding: spacing.sm },
  box: { minWidth: 50, gap: spacing.xs, padding: 12, borderRadius: radii.md, backgroundColor: DARK },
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
