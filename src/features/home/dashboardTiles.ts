/*
 * Describes the tiles of the home screen as data and picks those that a person gets to see. A
 * member's tiles pass through memberTiles, which narrows them by site, then by device, and last
 * swaps or locks those whose privilege is missing. Guests have a shorter list, for which
 * tilesOfSite is enough. Order in the arrays is order in the result, as the steps filter and map
 * but don't sort.
 */
import type { TextKey } from '../../i18n/textKey'
import type { RouteKey } from '../../shell/routes'
import type { ExternalLinkKey } from '../../site/externalLinks'
import type { SiteCode, SiteDefinition } from '../../site/siteDefinition'
import type { Member } from '../../state/appState'
import type { IconName } from '../../ui/iconPaths'
import type { Tone } from '../../ui/theme'

/** The numbers that tiles and menu rows may carry, and how they look. Red is for what is owed. */
export const COUNT_TONES = { auctionCount: 'success', paymentsDueCount: 'danger', paymentHistoryCount: 'neutral' } satisfies Record<string, Tone>

/**
 * Follows the keys of COUNT_TONES. These stay exact because of `satisfies`; a declared
 * Record<string, Tone> would turn this type into plain string.
 */
export type HomeCount = keyof typeof COUNT_TONES

/** What a member comes for, in the order of the home screen; what is left stands at its end without a name. */
export const HOME_GROUPS = ['auctions', 'payments', 'find', 'more'] as const

type HomeGroup = (typeof HOME_GROUPS)[number]

export interface DashboardTile {
  /** Names the tile in tests; what people read is `titleKey`. */
  title: string
  titleKey: TextKey
  icon: IconName
  group: HomeGroup
  /** The screen that a press opens; the tyre shop and web pages open in the browser. */
  navigationKey?: RouteKey | 'TIRE_SEARCH'
  webLink?: ExternalLinkKey
  passProps?: Record<string, unknown>
  /** Absent: on every site. */
  siteCodes?: readonly SiteCode[]
  shouldHavePrivilege?: string
  /** Shown to a member without the privilege. */
  alternateObject?: DashboardTile
  badgeCountKey?: HomeCount
  /**
   * Heeded by memberTiles; tilesOfSite alone doesn't look at it.
   */
  notForTablet?: boolean
  enableGA?: boolean
}

export const NORTH_AMERICA: readonly SiteCode[] = ['QXVLUS', 'QXVLCA']
export const CLASSIC: readonly SiteCode[] = ['QXVLUK', 'QXVLIE', 'QXVLMEA', 'WRKHUS', 'DEZUVI']
export const GLOBAL_STACK: readonly SiteCode[] = ['QXVLDE', 'QXVLES', 'QXVLFI']
/**
 * The three groups above share no code, so a member gets one variant of each payment tile. Here
 * the last two codes are spelled out, so a site added to GLOBAL_STACK has to be added here too if
 * it is to have the help tile.
 */
export const ALL_BUT_FINLAND: readonly SiteCode[] = [...NORTH_AMERICA, ...CLASSIC, 'QXVLDE', 'QXVLES']

const auctions: DashboardTile = {
  title: 'Auctions', titleKey: 'home.auctions', icon: 'gavel', group: 'auctions', navigationKey: 'AUCTIONS', badgeCountKey: 'auctionCount',
}
const finder: DashboardTile = { title: 'Vehicle Finder', titleKey: 'home.finder', icon: 'car', group: 'find', navigationKey: 'FINDER' }
const locations: DashboardTile = { title: 'Locations', titleKey: 'home.locations', icon: 'map-marker', group: 'find', navigationKey: 'LOCATIONS' }
/**
 * memberTiles recognises this object by identity when it stands in for another tile, so an
 * alternateObject must be this constant and not a copy of it.
 */
const appSettings: DashboardTile = { title: 'Settings', titleKey: 'sidebar.appSettings', icon: 'settings', group: 'more', navigationKey: 'GENERAL' }
const help: DashboardTile = { title: 'HELP', titleKey: 'sidebar.help', icon: 'help', group: 'more', webLink: 'HELP', siteCodes: ALL_BUT_FINLAND }
const tireSearch: DashboardTile = {
  title: 'Tire Search', titleKey: 'sidebar.tireSearch', icon: 'speedometer', group: 'more', navigationKey: 'TIRE_SEARCH', siteCodes: ['QXVLFI'],
}
/**
 * Unfinished by itself: it opens nothing until a copy adds a navigationKey and the sites it is
 * for.
 */
const paymentsDue: DashboardTile = { title: 'Payments Due', titleKey: 'global.payments', icon: 'wallet', group: 'payments' }
const paymentsHistory: DashboardTile = { title: 'Payments History', titleKey: 'global.paymentsHistory', icon: 'receipt', group: 'payments' }

/** For members. */
const dashboardData: readonly DashboardTile[] = [
  auctions,
  finder,
  { title: 'Quick Picks', titleKey: 'home.quick_picks', icon: 'lightning', group: 'find', navigationKey: 'QUICKPICKS', notForTablet: true },
  {
    title: 'Saved Searches', titleKey: 'home.saved_searches', icon: 'bookmark-outline', group: 'find', navigationKey: 'SAVEDSEARCHES',
    shouldHavePrivilege: 'SAVED_SEARCH_EMAIL',
  },
  { title: 'My Bids', titleKey: 'home.my_bids', icon: 'tag', group: 'auctions', navigationKey: 'MYBIDS' },
  { title: 'Watchlist', titleKey: 'home.watchlist', icon: 'star-outline', group: 'auctions', navigationKey: 'WATCHLIST' },
  { title: 'Won Lots', titleKey: 'home.won', icon: 'trophy', group: 'auctions', navigationKey: 'LOTSWON' },
  {
    title: 'Member Payments', titleKey: 'global.memberPayments', icon: 'wallet', group: 'payments', navigationKey: 'MEMBER_PAYMENTS',
    siteCodes: NORTH_AMERICA, shouldHavePrivilege: 'PAYMENTS', alternateObject: locations,
  },
  { ...paymentsDue, navigationKey: 'PAYMENTS_DUE', siteCodes: CLASSIC, shouldHavePrivilege: 'PAYMENTS', alternateObject: locations },
  { ...paymentsDue, navigationKey: 'GS_PAYMENTS_DUE', siteCodes: GLOBAL_STACK, badgeCountKey: 'paymentsDueCount' },
  {
    ...paymentsHistory, navigationKey: 'MEMBER_PAYMENTS', passProps: { paymentHistory: true },
    siteCodes: NORTH_AMERICA, shouldHavePrivilege: 'PAYMENTS', alternateObject: appSettings,
  },
  {
    ...paymentsHistory, navigationKey: 'PAYMENTS_HISTORY', badgeCountKey: 'paymentHistoryCount',
    siteCodes: CLASSIC, shouldHavePrivilege: 'PAYMENTS', alternateObject: appSettings,
  },
  { ...paymentsHistory, navigationKey: 'GS_PAYMENT_HISTORY', siteCodes: GLOBAL_STACK, badgeCountKey: 'paymentHistoryCount' },
  help,
  tireSearch,
]

/** For everybody else. */
export const noAuthDashboardData: readonly DashboardTile[] = [
  { ...auctions, enableGA: true },
  { ...finder, enableGA: true },
  { ...locations, enableGA: true },
  help,
  tireSearch,
]

/**
 * A tile without siteCodes passes for any site. A site without a code keeps just those tiles,
 * since undefined matches no listed code.
 */
export const tilesOfSite = (tiles: readonly DashboardTile[], { siteCode }: SiteDefinition) =>
  tiles.filter(({ siteCodes }) => !siteCodes || siteCodes.some((code) => code === siteCode))

/** The member's tiles, in their order. A tile that needs a missing privilege gives way to another, or is locked. */
export function memberTiles(site: SiteDefinition, { details }: Member, isTablet: boolean): (DashboardTile & { locked?: boolean })[] {
  // A missing list of privileges means that nothing is known, and no tile is held back. An empty
  // list is an answer: it lacks whatever a tile asks for.
  const isLacking = ({ shouldHavePrivilege }: DashboardTile) =>
    !!shouldHavePrivilege && !!details?.privileges && !details.privileges.includes(shouldHavePrivilege)
  // Where neither setting is on, a tile without a substitute stays in place and isn't marked as
  // locked.
  const locksTiles = site.enableNewRegistration || site.locksTiles
  return tilesOfSite(dashboardData, site)
    .filter(({ notForTablet }) => !(isTablet && notForTablet))
    .map((tile) => {
      if (!isLacking(tile)) return tile
      // Has to come before the general substitute below, which would give tablets the 'GENERAL'
      // screen that phones open.
      if (isTablet && tile.alternateObject === appSettings) return { ...appSettings, navigationKey: 'APPSETTINGS' }
      // The substitute takes the same position but brings its own group. On QXVLUS without
      // 'PAYMENTS', the two payment tiles become locations in 'find' and settings in 'more', which
      // leaves the group 'payments' empty. A substitute isn't checked again for site or privilege.
      return tile.alternateObject ?? { ...tile, locked: locksTiles }
    })
}
