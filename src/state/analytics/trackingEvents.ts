/*
 * Decides which events an action causes and what they carry. `analyticsMiddleware` finds the rule
 * by the action's type, calls its `data` with the payload and the state before the action, and
 * lays the result over the event's template and the member's context. A rule without `data` sends
 * just the template and the context. When `data` returns undefined nothing is sent, while an empty
 * object lets the event go with its empty fields. A payload that makes `data` throw costs only the
 * event: the middleware logs the failure and the action goes on.
 */
import { ACTION_TYPES as T } from '../actionTypes'
import type { AppState } from '../appState'

/** What each event carries: its numbers in the analytics plan, and fields that stay empty unless an action fills them. */
const template = (events: string, ...fields: string[]) => ({
  '&&events': events,
  ...Object.fromEntries(fields.map((field) => [field, ''])),
})

/**
 * The keys are the names under which the events are sent. `template('event33', 'member_num')`
 * gives `{ '&&events': 'event33', member_num: '' }`. The middleware spreads a template into a new
 * object for each event, so these shared ones stay as they are. Auction_Joins is written out
 * because it has no '&&events'.
 */
export const EVENT_TEMPLATES = {
  login: template('event33', 'member_num'),
  buyerreg_start: template('event1', 'member_num'),
  add_watchlist: template('event11', 'member_num'),
  remove_watchlist: template('event66', 'member_num'),
  forgot_pw: template('event61', 'member_num'),
  live_auction_max_bid: template('event102'),
  auction_signIn: template('event126'),
  auction_register: template('event127'),
  sort_click: template('event69'),
  member_saved_srch: template('event22'),
  location_map_list: template('event90'),
  location_map_view: template('event91'),
  search_map_list: template('event92'),
  search_map_view: template('event93'),
  incremental_bid_confirm: template('event101'),
  create_vq_request: template('event118'),
  reserve_place_vq: template('event119'),
  membership_upgrade: template('event3'),
  membership_upgrade_g2b: template('event120'),
  membership_upgrade_b2p: template('event121'),
  membership_upgrade_g2p: template('event122'),
  membership_upgrade_d2b: template('event134'),
  membership_upgrade_d2p: template('event135'),
  membership_renewal: template('event123'),
  membership_basic_renewal: template('event124'),
  membership_premier_renewal: template('event125'),
  save_automatic_delivery: template('event133'),
  reg_step1_complete: template('event106', 'mds_crm_id'),
  reg_step2_complete: template('event107', 'mds_crm_id'),
  basic_membership_click: template('event108', 'mds_crm_id'),
  premier_membership_click: template('event109', 'mds_crm_id'),
  payment_cc_submit: template('event111', 'mds_crm_id'),
  payment_paypal_submit: template('event112', 'mds_crm_id'),
  payment_gpay_submit: template('event113', 'mds_crm_id'),
  payment_aplpay_submit: template('event114', 'mds_crm_id'),
  auto_renewal_click: template('event115', 'mds_crm_id'),
  save_payment_click: template('event116', 'mds_crm_id'),
  registration_complete: template('event2', 'mds_crm_id'),
  vehicle_delivery_order_start: template('event128', 'lot_number'),
  vehicle_delivery_order_complete: template('event129', 'lot_number'),
  vehicle_delivery_cancel_start: template('event130', 'lot_number'),
  vehicle_delivery_cancel_complete: template('event131', 'lot_number'),
  prebid_sub: { ...template('event7,event9=', '&&products', 'member_num'), prebid_amount: ';;;' },
  bin_sub: template('event44', 'bin_amount', '&&products', 'member_num'),
  mao_sub: template('event46', '&&products', 'mao_amount', 'member_num'),
  mao_click: template('event50', '&&products', 'member_num'),
  buy_click: template('event49', '&&products'),
  img_view: template('event32', '&&products', 'member_num'),
  livebid_sub: template('event8,event10=', '&&products', 'member_num'),
  livebid_pv: template('event8,event10=', '&&products', 'member_num'),
  livebid_incr_amount: template('event56', 'livebid_incr_amount'),
  inventory_srch: {
    ...template('event6', 'search_filtersort', 'search_type', 'search_keyword', 'search_numresults'),
    inventory_srch: 'searchresults',
  },
  calculate_delivery_estimates: template('event100', 'lot_number'),
  Auction_Joins: { Auction_Joins: 'auctionstoday' },
  refund_payment_request: template('event117', 'refund_reason'),
  membership_digital_purchase: template('event132', 'dm_amount'),
}

/**
 * Taken from the templates, so a rule that names an event without one doesn't compile.
 */
type EventName = keyof typeof EVENT_TEMPLATES

/**
 * `data` is declared as a method on purpose of typing: TypeScript compares method parameters
 * loosely, which lets a rule name a narrower payload such as `TrackedBid` where `unknown` stands.
 * Written as a function property it would be rejected under strict function types. The payload is
 * not checked at run time.
 */
interface TrackingRule {
  /**
   * Sent in this order, and all with the same data, since `data` runs once per action. An upgrade
   * from guest to premier sends 'membership_upgrade_g2p' and then 'membership_upgrade'.
   */
  send: readonly (readonly ['state' | 'action', EventName])[]
  /** Fields out of the action's payload, whose type each rule names; nothing keeps the event back. */
  data?(payload: unknown, before: AppState): object | undefined
  /** Some events tell nothing of the member and the site. */
  withoutContext?: boolean
}

/**
 * Gives a whole rule, which the table either uses as it is or spreads and extends with `data` or
 * `withoutContext`. INCREMENT_BID joins the `send` lists of both helpers because it mixes the two
 * kinds.
 */
const state = (...names: EventName[]): TrackingRule => ({ send: names.map((name) => ['state', name] as const) })
const action = (...names: EventName[]): TrackingRule => ({ send: names.map((name) => ['action', name] as const) })

interface TrackedLot {
  lotNumber?: number | string
}

interface TrackedBid extends TrackedLot {
  maxBid?: number
}

interface TrackedSearch {
  searchStr?: unknown
  keyword?: string
  /**
   * The count may come under either name; the keyword rule prefers this one.
   */
  resultCount?: number
  search_numresults?: number
}

interface TrackedAuction {
  /**
   * Required: `auctionJoin` reads it without a check, so a payload lacking it throws and no visit
   * is reported. The yard, the lane and the buyer may be absent.
   */
  saleList: { timeStamp: number | string; yard?: { number?: number }; lane?: string }
  userDetails?: { buyerNumber?: number | string }
}

/**
 * 11 becomes ';11;;'. The preliminary bid puts its amount into the same form, so 500 becomes
 * ';500;;'.
 */
const product = (lotNumber: unknown) => `;${lotNumber};;`
/**
 * Without an id the result is empty rather than undefined, so the event still goes out, with the
 * template's empty `mds_crm_id`.
 */
const crmId = (id?: string) => (id ? { mds_crm_id: id } : {})
/**
 * The bare number as text, '11' and not ';11;;'. Without a payload this throws, and the middleware
 * drops the event.
 */
const lotNumber = (lot: TrackedLot) => ({ '&&products': String(lot.lotNumber) })
/**
 * Without an order the result is undefined, which holds the event back.
 */
const deliveredLot = (order?: { lot_number: number | string }) => order && { '&&products': product(order.lot_number) }
/**
 * The payload's own fields become the event's fields and replace those of the template; without a
 * payload nothing is sent.
 */
const asSent = (payload?: object) => payload

/** The sale's date, buyer, yard and lane name a visit to a live auction. Tokens never leave the application. */
function auctionJoin({ saleList, userDetails }: TrackedAuction) {
  // Uses the locale and time zone of the device, then takes out the slashes.
  const date = new Date(saleList.timeStamp).toLocaleDateString().replaceAll('/', '')
  // Yard 12 and lane 'A' give '12A'; an absent part adds nothing. With buyer 789 the `transid` is
  // the date followed by '78912A'.
  const sale = `${saleList.yard?.number ?? ''}${saleList.lane ?? ''}`
  return {
    transid: `${date}${userDetails?.buyerNumber ?? ''}${sale}`,
    auction_yard: sale,
    auction_origin_page: 'member:auctionstoday',
  }
}

/** Events by the type of the action that causes them. */
export const TRACKING_RULES: Readonly<Record<string, TrackingRule>> = {
  [T.SET_USER_AUTH_INFO]: {
    ...state('login'),
    // The account of a member who is there is read again and again.
    data: (member: { memberId?: number }, { auth }) => (auth.user?.isAuthenticated ? undefined : { member_num: member.memberId && String(member.memberId) }),
  },
  [T.ADD_TO_WATCH_SUCCESS]: state('add_watchlist'),
  [T.REMOVE_FROM_WATCH_SUCCESS]: state('remove_watchlist'),

  [T.TRACK_BUYIT_NOW_EVENT]: { ...state('bin_sub'), data: (bid: TrackedBid) => ({ '&&products': bid.lotNumber, bin_amount: bid.maxBid }) },
  [T.TRACK_PRELIM_BID_EVENT]: {
    ...state('prebid_sub'),
    // Replaces the template's 'event7,event9=' as a whole, because the amount belongs inside that
    // text. Lot 11 with a bid of 500 gives ';11;;', 'event7,event9=500' and ';500;;'.
    data: (bid: TrackedBid) => ({
      '&&products': product(bid.lotNumber),
      '&&events': `event7,event9=${bid.maxBid}`,
      prebid_amount: product(bid.maxBid),
    }),
  },
  [T.TRACK_MAKE_AN_OFFER_EVENT]: { ...action('mao_sub'), data: (bid: TrackedBid) => ({ ...lotNumber(bid), mao_amount: String(bid.maxBid) }) },
  [T.TRACK_MAKE_OFFER_CLICK_EVENT]: { ...action('mao_click'), data: lotNumber },
  [T.TRACK_BUYITNOW_CLICK_EVENT]: { ...state('buy_click'), data: lotNumber },
  [T.TRACK_IMAGE_VIEW_EVENT]: { ...state('img_view'), data: (lot: TrackedLot) => ({ '&&products': product(lot.lotNumber) }) },
  [T.TRACK_BID_INCREMENT_CHECKBOX]: { ...action('incremental_bid_confirm'), data: asSent, withoutContext: true },

  [T.LOADED_AUCTION_DETAILS]: { ...action('Auction_Joins'), data: auctionJoin },
  [T.INCREMENT_BID]: { send: [...state('livebid_incr_amount', 'livebid_pv').send, ...action('livebid_sub').send] },
  [T.TRACK_LIVE_AUCTION_MAX_BID]: state('live_auction_max_bid'),
  [T.TRACK_AUCTION_SIGNIN]: state('auction_signIn'),
  [T.TRACK_AUCTION_REGISTER]: state('auction_register'),

  [T.TRACK_SORT_CLICK_EVENT]: state('sort_click'),
  [T.TRACK_SEARCH_APPLY_EVENT]: {
    ...state('inventory_srch'),
    // The default covers an action without a payload: the event still goes out, with an empty
    // `search_filtersort` and no count.
    data: (search: TrackedSearch = {}) => ({
      search_type: 'filter search',
      search_filtersort: String(search.searchStr ?? ''),
      search_numresults: search.resultCount,
    }),
  },
  [T.TRACK_INVENTORY_SEARCH_KEYWORD_EVENT]: {
    ...state('inventory_srch'),
    // `??` keeps a count of 0: with `resultCount` 0 and `search_numresults` 25, 0 is sent.
    data: (search: TrackedSearch) => ({
      search_type: 'filter search',
      search_keyword: search.keyword,
      search_numresults: search.resultCount ?? search.search_numresults,
    }),
  },
  [T.TRACK_SAVED_SEARCH_EVENT]: action('member_saved_srch'),
  [T.TRACK_LOCATIONS_MAP_VIEW]: state('location_map_list'),
  [T.TRACK_LOCATIONS_DETAILS_MAP_VIEW]: state('location_map_view'),
  [T.TRACK_SEARCH_MAP_VIEW]: state('search_map_list'),
  [T.TRACK_SEARCH_LOT_MAP_VIEW]: state('search_map_view'),

  [T.TRACK_FORGOT_PASSWORD_CLICK]: { ...action('forgot_pw'), withoutContext: true },
  [T.TRACK_REG_START_EVENT]: state('buyerreg_start'),
  [T.TRACK_REG_STEP1_COMPLETE]: { ...state('reg_step1_complete'), data: crmId },
  [T.TRACK_REG_STEP2_COMPLETE]: { ...state('reg_step2_complete'), data: crmId },
  [T.TRACK_REGISTRATION_COMPLETE]: { ...action('registration_complete'), data: crmId },
  [T.TRACK_BASIC_MEMBERSHIP_CLICK]: { ...action('basic_membership_click'), data: crmId },
  [T.TRACK_PREMIER_MEMBERSHIP_CLICK]: { ...action('premier_membership_click'), data: crmId },
  [T.TRACK_CC_PAYMENT_SUBMIT]: { ...action('payment_cc_submit'), data: crmId },
  [T.TRACK_PAYPAL_PAYMENT_SUBMIT]: { ...action('payment_paypal_submit'), data: crmId },
  [T.TRACK_APLPAY_PAYMENT_SUBMIT]: { ...action('payment_aplpay_submit'), data: crmId },
  [T.TRACK_GPAY_PAYMENT_SUBMIT]: { ...action('payment_gpay_submit'), data: crmId },
  [T.TRACK_AUTO_RENEWAL_CLICK]: { ...action('auto_renewal_click'), data: crmId },
  [T.TRACK_SAVE_PAYMENT_CLICK]: { ...action('save_payment_click'), data: crmId },
  [T.TRACK_DIGITAL_MEMBERSHIP_PURCHASE]: {
    ...action('membership_digital_purchase'),
    // A missing amount, 0 or an empty text leaves the template's empty `dm_amount`, and the
    // purchase is still reported.
    data: (amount?: number | string) => (amount ? { dm_amount: amount } : {}),
  },
  [T.TRACK_REFUND_PAYMENT_REQUEST]: {
    ...action('refund_payment_request'),
    // The request is reported without a reason too; `refund_reason` then stays empty.
    data: (reason?: string) => (reason ? { refund_reason: reason } : {}),
  },
  [T.TRACK_GUEST_TO_BASIC_UPGRADE]: action('membership_upgrade_g2b', 'membership_upgrade'),
  [T.TRACK_BASIC_TO_PREMIER_UPGRADE]: action('membership_upgrade_b2p', 'membership_upgrade'),
  [T.TRACK_GUEST_TO_PREMIER_UPGRADE]: action('membership_upgrade_g2p', 'membership_upgrade'),
  [T.TRACK_DIGITAL_TO_BASIC_UPGRADE]: action('membership_upgrade_d2b', 'membership_upgrade'),
  [T.TRACK_DIGITAL_TO_PREMIER_UPGRADE]: action('membership_upgrade_d2p', 'membership_upgrade'),
  [T.TRACK_BASIC_RENEWALS]: action('membership_basic_renewal', 'membership_renewal'),
  [T.TRACK_PREMIER_RENEWALS]: action('membership_premier_renewal', 'membership_renewal'),

  [T.TRACK_LOCATION_DELIVERY_ESTIMATES]: { ...action('calculate_delivery_estimates'), data: asSent, withoutContext: true },
  [T.TRACK_VEHICLE_DELIVERY_ORDER_START]: { ...action('vehicle_delivery_order_start'), data: deliveredLot },
  [T.TRACK_VEHICLE_DELIVERY_ORDER_COMPLETE]: { ...action('vehicle_delivery_order_complete'), data: deliveredLot },
  [T.TRACK_VEHICLE_DELIVERY_CANCEL_START]: { ...action('vehicle_delivery_cancel_start'), data: deliveredLot },
  [T.TRACK_VEHICLE_DELIVERY_CANCEL_COMPLETE]: { ...action('vehicle_delivery_cancel_complete'), data: deliveredLot },
  [T.TRACK_SAVE_AUTOMATIC_DELIVERY]: action('save_automatic_delivery'),
  [T.TRACK_CREATE_VQ_REQUEST]: state('create_vq_request'),
  [T.TRACK_RESERVE_PLACE_VQ]: state('reserve_place_vq'),
}
