/*
 * Holds the drawer menu as one static table and narrows it down for a site, a user and a device.
 * getMenuData first filters the rows by the conditions they carry, then hands the remaining ones
 * to rowFor, which may change a row's text or target or drop it, and finally removes sections left
 * without rows. What depends on the state of a registration or on the highest membership is
 * decided in upgradeRow, because the table expresses just simple conditions. No state is kept
 * between calls: the table is read, and altered rows are copies.
 */
import type { TextKey } from '../../../i18n/textKey'
import { licensesRoute } from '../../../shell/licensesRoute'
import type { RouteKey } from '../../../shell/routes'
import type { ExternalLinkKey } from '../../../site/externalLinks'
import type { SiteCode, SiteDefinition } from '../../../site/siteDefinition'
import type { Member } from '../../../state/appState'
import type { IconName } from '../../../ui/iconPaths'
import { ALL_BUT_FINLAND, CLASSIC, GLOBAL_STACK, NORTH_AMERICA, type HomeCount } from '../dashboardTiles'

export interface SidebarMenuItem {
  /** Translation key of the row; names it in tests too. */
  value: TextKey
  icon: IconName
  /** The screen that a press opens. */
  navigationKey?: RouteKey | 'TIRE_SEARCH'
  /** Or a page of the web site. */
  webLink?: ExternalLinkKey
  /** Members only, or guests only; absent: both. */
  signedIn?: boolean
  /** Absent: every site. */
  siteCodes?: readonly SiteCode[]
  /**
   * Checked only when the user's privileges are known. A guest has none to check and would pass,
   * so a row with this field also needs signedIn: true to stay hidden from guests.
   */
  shouldHavePrivilege?: string
  /**
   * The row shows when this field of the site definition is truthy, so a missing setting hides it.
   */
  siteConfigKey?: keyof SiteDefinition
  /** Hidden from members whose first role is one of these. */
  notForUserRoles?: readonly string[]
  /**
   * Takes no part in the filtering, and neither does enableGA; both travel with the row to whoever
   * calls getMenuData.
   */
  badgeCountKey?: HomeCount
  enableGA?: boolean
  /** Where a phone and a tablet lead to different screens. */
  device?: 'phone' | 'tablet'
}

/**
 * Used for the table and for the result; in the result a section has at least one row.
 */
export interface SidebarSection {
  title: TextKey
  rows: readonly SidebarMenuItem[]
}

/**
 * Lists the included sites instead of excluding one, so a new site code gets these rows only once
 * it is in one of the spread lists or added here.
 */
const ALL_BUT_MIDDLE_EAST: readonly SiteCode[] = [...NORTH_AMERICA, ...GLOBAL_STACK, 'QXVLIE', 'QXVLUK', 'WRKHUS', 'DEZUVI']

const ANONYMOUS = ['ROLE_ANONYMOUS']
const BIDDERS = ['ROLE_BIDDER', 'ROLE_BROKER_BIDDER']
/**
 * ROLE_PREMIUM is absent because upgradeRow drops the row for it. These roles are compared with
 * the first role, whereas upgradeRow looks through the whole list.
 */
const WITHOUT_UPGRADE = [...ANONYMOUS, ...BIDDERS, 'ROLE_MASTER', 'ROLE_BROKER', 'ROLE_MASTER_BIDDER']

/**
 * Shared conditions for rows of signed-in members whose first role is not the anonymous one. Rows
 * spread this object and add their own fields.
 */
const member = { signedIn: true, notForUserRoles: ANONYMOUS } as const
/**
 * Adds the payment privilege. The GLOBAL_STACK payment rows do not use it and ask just for a
 * signed-in user.
 */
const payer = { ...member, shouldHavePrivilege: 'PAYMENTS' } as const

/**
 * Sections and rows appear in the order written here. The same text can stand on several rows that
 * open different targets for different sites, as global.payments does; their siteCodes must not
 * overlap, or a site would show the text twice. Since conditions sit on rows, a section for guests
 * or for a single site needs no condition of its own: it vanishes when its rows do.
 */
const SIDEBAR_MENU: readonly SidebarSection[] = [
  {
    title: 'sidebar.account',
    rows: [
      { value: 'global.signIn', icon: 'login', navigationKey: 'SIGN_IN', signedIn: false },
      { value: 'sidebar.register', icon: 'account-plus', navigationKey: 'REGISTRATION', signedIn: false },
    ],
  },
  {
    title: 'global.myAccount',
    rows: [
      { value: 'global.myAccount', icon: 'account', navigationKey: 'ACCOUNTINFO', signedIn: true },
      {
        value: 'sidebar.upgradeMembership', icon: 'star', navigationKey: 'UPGRADE_MEMBERSHIP', signedIn: true,
        siteConfigKey: 'enableNewRegistration', notForUserRoles: WITHOUT_UPGRADE,
      },
      {
        value: 'global.myDocuments', icon: 'document', navigationKey: 'LICENSES', signedIn: true,
        siteCodes: ALL_BUT_MIDDLE_EAST, notForUserRoles: BIDDERS,
      },
      {
        value: 'home.my_offers', icon: 'cash', navigationKey: 'MYOFFERS', signedIn: true,
        siteConfigKey: 'enableMakeAnOffer', notForUserRoles: [...ANONYMOUS, 'ROLE_GUEST', 'ROLE_DIGITAL'],
      },
      {
        value: 'home.watchlist', icon: 'star-outline', navigationKey: 'WATCHLIST', signedIn: true,
        shouldHavePrivilege: 'ADD_REMOVE_WATCHLIST',
      },
      { ...member, value: 'home.saved_searches', icon: 'bookmark-outline', navigationKey: 'SAVEDSEARCHES', shouldHavePrivilege: 'SAVED_SEARCH_EMAIL' },
      { ...member, value: 'sidebar.myBids', icon: 'tag', navigationKey: 'MYBIDS' },
      { ...member, value: 'notifications.lotswon', icon: 'trophy', navigationKey: 'LOTSWON' },
      { ...member, value: 'notifications.lotslost', icon: 'thumb-down', navigationKey: 'LOTSLOST' },
      { ...payer, value: 'global.memberPayments', icon: 'wallet', navigationKey: 'MEMBER_PAYMENTS', siteCodes: NORTH_AMERICA },
      { ...payer, value: 'global.payments', icon: 'wallet', navigationKey: 'PAYMENTS_DUE', siteCodes: CLASSIC },
      {
        value: 'global.payments', icon: 'wallet', navigationKey: 'GS_PAYMENTS_DUE', signedIn: true,
        siteCodes: GLOBAL_STACK, badgeCountKey: 'paymentsDueCount',
      },
      {
        ...payer, value: 'global.paymentsHistory', icon: 'receipt', navigationKey: 'PAYMENTS_HISTORY',
        siteCodes: CLASSIC, badgeCountKey: 'paymentHistoryCount',
      },
      {
        value: 'global.paymentsHistory', icon: 'receipt', navigationKey: 'GS_PAYMENT_HISTORY', signedIn: true,
        siteCodes: GLOBAL_STACK, badgeCountKey: 'paymentHistoryCount',
      },
      { value: 'global.deposits', icon: 'bank', webLink: 'deposits', signedIn: true, siteCodes: [...NORTH_AMERICA, 'WRKHUS', 'DEZUVI'] },
      { value: 'virtualQ.virtualQueue', icon: 'clock', navigationKey: 'ACTIVE_REQUESTS', signedIn: true, siteCodes: ['QXVLUS'] },
    ],
  },
  {
    title: 'sidebar.auctions',
    rows: [
      { value: 'sidebar.todayAuctions', icon: 'gavel', navigationKey: 'AUCTIONS', badgeCountKey: 'auctionCount', enableGA: true },
      {
        value: 'sidebar.pricingCalculator', icon: 'calculator', navigationKey: 'PRICING_CALCULATOR', signedIn: true,
        siteConfigKey: 'hasPricingCalculator',
      },
      { value: 'sidebar.vehiclesNearby', icon: 'crosshairs', navigationKey: 'VEHICLESNEARBY', siteCodes: ALL_BUT_MIDDLE_EAST },
      { value: 'quickpicks.title', icon: 'lightning', navigationKey: 'QUICKPICKS', enableGA: true },
    ],
  },
  {
    title: 'sidebar.tireSearch',
    rows: [{ value: 'global.tires', icon: 'speedometer', navigationKey: 'TIRE_SEARCH', siteCodes: ['QXVLFI'] }],
  },
  {
    title: 'global.requestQuoteFI',
    rows: [
      { value: 'global.forIndividuals', icon: 'account', webLink: 'FOR_INDIVIDUALS', siteCodes: ['QXVLFI'] },
      { value: 'global.forBusinesses', icon: 'store', webLink: 'FOR_BUSINESSES', siteCodes: ['QXVLFI'] },
    ],
  },
  {
    title: 'sidebar.help',
    rows: [
      { value: 'sidebar.locations', icon: 'map-marker', navigationKey: 'LOCATIONS', enableGA: true },
      { value: 'sidebar.helpCenter', icon: 'help', webLink: 'HELP', siteCodes: ALL_BUT_FINLAND },
      { value: 'sidebar.memberFees', icon: 'percent', webLink: 'MEMBERFEES', siteCodes: ['QXVLIE', 'QXVLUK'] },
      {
        value: 'global.requestQuote', icon: 'car', webLink: 'REQUESTQUOTE',
        siteCodes: [...NORTH_AMERICA, 'QXVLIE', 'QXVLMEA', 'QXVLUK', 'DEZUVI'],
      },
      { value: 'global.requestQuote', icon: 'car', webLink: 'REQUESTQUOTE_DE', siteCodes: ['QXVLDE'] },
      { value: 'global.requestQuote', icon: 'car', webLink: 'REQUESTQUOTE_ES', siteCodes: ['QXVLES'] },
      { value: 'global.industryLinks', icon: 'link', webLink: 'INDUSTRY_LINKS', siteCodes: ['QXVLFI'] },
      { value: 'global.howToBuy', icon: 'info', webLink: 'OVERVIEW', siteCodes: ['QXVLFI'] },
      { value: 'global.commonQuestions', icon: 'message', webLink: 'COMMON_QUESTIONS', siteCodes: ['QXVLFI'] },
      { value: 'sidebar.tutorials', icon: 'play-circle', navigationKey: 'TUTORIALS', siteCodes: ALL_BUT_FINLAND },
      { value: 'sidebar.aboutUs', icon: 'info', navigationKey: 'ABOUTUS' },
      { value: 'sidebar.contactUs', icon: 'mail', navigationKey: 'CONTACTUS' },
    ],
  },
  {
    title: 'sidebar.appSettings',
    rows: [
      {
        value: 'settings.notifications', icon: 'bell', navigationKey: 'NOTIFICATIONS', signedIn: true,
        siteCodes: [...NORTH_AMERICA, ...CLASSIC], device: 'phone',
      },
      { value: 'settings.general', icon: 'settings', navigationKey: 'GENERAL', device: 'phone' },
      { value: 'sidebar.appSettings', icon: 'settings', navigationKey: 'APPSETTINGS', device: 'tablet' },
    ],
  },
]

/** Leads on to the next membership, or first to the end of the registration; the highest one has no next. */
function upgradeRow(row: SidebarMenuItem, { isRoleDowngraded, details = {} }: Member, site: SiteDefinition): SidebarMenuItem | undefined {
  // Compares with false so that a member without any registration alert does not count as
  // unfinished. A downgraded member skips this step and goes on to the upgrade, even with an
  // unfinished registration.
  if (!isRoleDowngraded && details.accountAlert?.memberRegistration?.isRegistrationComplete === false) {
    // A copy, because the row belongs to the shared table; the icon and the remaining fields carry
    // over.
    return { ...row, value: 'sidebar.completeRegistration', navigationKey: 'REGISTRATION_NEW' }
  }
  const { roles = [] } = details
  // Looks at the whole role list, not just the first role. ROLE_BASIC is the top on a site without
  // membership levels, so the row goes there; on a site with levels the same member keeps it, and
  // ROLE_PREMIUM ends it on both.
  const isHighest = roles.includes('ROLE_PREMIUM') || (!site.hasMembershipLevels && roles.includes('ROLE_BASIC'))
  return isHighest ? undefined : row
}

/**
 * Runs after the filter, so it sees only rows that passed their conditions. It recognises special
 * rows by the navigationKey written in the table; changing that key there would silently switch
 * off the special handling.
 */
function rowFor(row: SidebarMenuItem, user: Member, site: SiteDefinition): SidebarMenuItem | undefined {
  if (row.navigationKey === 'UPGRADE_MEMBERSHIP') return upgradeRow(row, user, site)
  // LICENSES in the table is replaced here by the route that licensesRoute picks for the site, so
  // the result may carry another key.
  if (row.navigationKey === 'LICENSES') return { ...row, navigationKey: licensesRoute(site) }
  return row
}

/** The sections and rows for this site and this member, or a guest. */
export function getMenuData(site: SiteDefinition, user: Member | null | undefined, isTablet = false): SidebarSection[] {
  // Null, undefined and a user without isAuthenticated are all guests.
  const isSignedIn = Boolean(user?.isAuthenticated)
  // The global stack tells no privileges: its members lack none.
  const { privileges, roles = [] } = user?.details ?? {}

  // A row must pass each condition, and a condition that is absent passes by itself. For the
  // device, a phone row with isTablet false compares false with false and is shown. Only roles[0]
  // counts for the exclusions: ['ROLE_BIDDER', 'ROLE_BASIC'] is treated as a bidder, and an empty
  // list matches no exclusion.
  const isShown = ({ signedIn, siteCodes, shouldHavePrivilege, siteConfigKey, notForUserRoles, device }: SidebarMenuItem) =>
    (!device || (device === 'tablet') === isTablet) &&
    (signedIn === undefined || signedIn === isSignedIn) &&
    (!siteCodes || siteCodes.some((code) => code === site.siteCode)) &&
    (!shouldHavePrivilege || !privileges || privileges.includes(shouldHavePrivilege)) &&
    (!siteConfigKey || Boolean(site[siteConfigKey])) &&
    !notForUserRoles?.includes(roles[0])

  // Returning an empty array from flatMap removes a row that rowFor answered with undefined. Empty
  // sections are filtered last because rowFor can take away the last row of a section as well.
  return SIDEBAR_MENU.map(({ title, rows }) => ({
    title,
    rows: rows.filter(isShown).flatMap((row) => rowFor(row, user ?? {}, site) ?? []),
  })).filter(({ rows }) => rows.length > 0)
}
