import type { TextKey } from '../../i18n/textKey'
/** A short hint that points at a control of its screen. */
export interface Tooltip {
  /** Translation key. */
  text: TextKey
  /** Where the arrow points. */
  direction: 'up' | 'down' | 'right'
  /**
   * Distance from the top of the screen; a negative one is measured from its lower end. Absent where the control moves
   * with the content: the screen hands it to the overlay.
   */
  top?: number
  /** Absent where the tip stands at its control. */
  left?: number
  right?: number
  /** Has no more than half the screen: another one stands beside it. */
  isHalf?: boolean
  /** Moves the arrow away from the middle of the box. */
  arrowXOffset?: number
  /** Where the screen of a tablet has the control. */
  onTablet?: Partial<Tooltip>
}

const drawer: Tooltip = { text: 'tooltip.home.nav', direction: 'up', top: 0, left: 0, arrowXOffset: -70 }

/** All hints by the screen that shows them. */
const TOOLTIP_PAGES = {
  auction: [{ text: 'tooltip.auctions.main', direction: 'down', top: 0, left: 0 }],
  finder: [{ text: 'tooltip.finder.main', direction: 'up', top: 50, left: 0 }],
  home: [
    { ...drawer, isHalf: true },
    { text: 'tooltip.home.lastsearch', direction: 'up', right: 0, isHalf: true, onTablet: { right: undefined } },
  ],
  homeWithoutLastSearch: [drawer],
  liveAuction: [
    { text: 'tooltip.liveauction.viewlot', direction: 'up', top: 0, right: 1, arrowXOffset: 60, onTablet: { top: 60, right: undefined, left: 124, arrowXOffset: 0 } },
    { text: 'tooltip.liveauction.lotinfo', direction: 'right', top: 210, right: 40, onTablet: { top: 270 } },
    { text: 'tooltip.liveauction.bidinput', direction: 'down', top: -325, right: 4, arrowXOffset: 45 },
    { text: 'tooltip.liveauction.bidsubmit', direction: 'right', top: -185, right: 255, onTablet: { top: -165, right: 165 } },
  ],
  quickpicks: [{ text: 'tooltip.quickpicks.main', direction: 'down', top: 0, left: 0 }],
  search: [
    // One below the other, with room for the longest words of all languages.
    { text: 'tooltip.search.savesearch', direction: 'up', top: 108, left: 174, arrowXOffset: 70 },
    { text: 'tooltip.search.watch', direction: 'down', top: 280, left: 0, arrowXOffset: -70 },
    { text: 'tooltip.search.main', direction: 'up', top: 470, left: 130, arrowXOffset: -60 },
  ],
  watchlist: [{ text: 'tooltip.watchlist.main', direction: 'down', top: 0, left: 0 }],
  lotdetails: [
    { text: 'tooltip.lotdetails.image', direction: 'up' },
    { text: 'tooltip.lotdetails.bidControl', direction: 'down' },
  ],
} satisfies Record<string, Tooltip[]>

export type TooltipPage = Exclude<keyof typeof TOOLTIP_PAGES, 'homeWithoutLastSearch'>

interface TooltipSettings {
  userTooltips?: boolean
  /** Pages whose hints have been read. */
  tooltipHiddenPages?: readonly string[]
}

/** The hints that a screen shows now: none before the member has switched them on, and each page's once. */
export function visibleTooltips(page: TooltipPage, settings: TooltipSettings, hasLastSearch: boolean): readonly Tooltip[] {
  const { userTooltips, tooltipHiddenPages } = settings
  if (!userTooltips || !tooltipHiddenPages || tooltipHiddenPages.includes(page)) return []
  return TOOLTIP_PAGES[page === 'home' && !hasLastSearch ? 'homeWithoutLastSearch' : page]
}
