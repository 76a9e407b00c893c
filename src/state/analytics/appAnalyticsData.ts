/**
 * Maps a key and a source to the name and the fixed variables of an analytics event. The outer
 * level of the table is the key that a caller passes, the inner level the source within it;
 * `findEntry` in `analyticsUtils` reads both and falls back to `default`. REGISTRATION_NEW,
 * QUICKPICKS, LOTDETAILS and MEMBERSHIP_PAYMENT have no default, so a source that they don't list
 * sends nothing. `satisfies` checks each entry against this shape and still keeps the literal
 * keys, from which `AnalyticsKey` is derived. The entries are shared and are copied into a new
 * object for each event.
 */
export interface AnalyticsEntry {
  /**
   * Goes out unchanged as the event's name, with the kind 'event', and also appears in the log
   * when the event can't be delivered. The source decides between names under one key: AUCTIONS
   * with 'fromDashBoard' gives 'touch_auctions_from_dashboard', with 'fromDrawerSection' it gives
   * 'touch_auctions_from_more_options', and without a source it gives 'page_view_auctions'. Since
   * the name is sent as written here, changing it changes what the analytics account receives,
   * while no caller notices, because callers only know the key and the source.
   */
  eventType: string
  /** Short codes of the analytics plan; the caller fills the empty ones. */
  gaVariables: Readonly<Record<string, string>>
}

/** Events by key and by the place they come from; `default` serves callers that name none, or one without an entry. */
export const appAnalyticsData = {
  HOME: {
    default: { eventType: 'page_view_home', gaVariables: { pn: 'homepage', bid: '1.0' } },
    memberShipAlertBanner: {
      eventType: 'touch_qarvel_membership_alert',
      gaVariables: { pn: 'homepage', bid: '1.08', el: 'hp', al: 'qarvel_membership_alert' },
    },
    fromDrawerUpgradeMembership: {
      eventType: 'touch_upgrade_membership_in_more_options',
      gaVariables: { pn: 'homepage - drawer section', el: 'registration', bid: '2.06', ev: 'membership_upgrade', a_t: 'basic_to_premier_upgrade' },
    },
  },
  REGISTRATION_NEW: {
    fromNoAuthDashboardOrSignInScreen: {
      eventType: 'touch_register_from_dasboard',
      gaVariables: { pn: 'homepage', el: 'hp', al: 'body', bid: '1.01' },
    },
    fromDrawerSection: {
      eventType: 'touch_register_from_more_options',
      gaVariables: { pn: 'homepage - drawer section', el: 'hp', al: 'more options', a_t: 'register_button', bid: '1.02' },
    },
    RegistrationStep1Loaded: {
      eventType: 'page_view_register_step1_loaded',
      gaVariables: { pn: 'registration', bid: '2.0' },
    },
    RegistrationStep1CreateAccount: {
      eventType: 'touch_step1_create_account',
      gaVariables: { pn: 'registration_step1', el: 'registration', ev: 'step_1_complete', bid: '2.01' },
    },
    RegistrationStep2Complete: {
      eventType: 'touch_step2_register_pay',
      gaVariables: { pn: 'registration step2', el: 'registration', bid: '2.02', ev: 'step_2_complete', mo: '', ar: '', pm: '', mbr_prdct_id: '' },
    },
    RegistrationStep3Complete: {
      eventType: 'touch_step3_uploaddoc',
      gaVariables: { pn: 'registration step3', el: 'registration', bid: '2.03', mbr_doc_id: '' },
    },
    RegistrationComplete: {
      eventType: 'registration_complete',
      gaVariables: { pn: 'registration success', el: 'registration', bid: '2.04' },
    },
  },
  AUCTIONS: {
    fromDrawerSection: {
      eventType: 'touch_auctions_from_more_options',
      gaVariables: { pn: 'homepage - drawer section', el: 'hp', al: 'more_options', a_t: 'today_auctions_button', bid: '1.03' },
    },
    fromDashBoard: {
      eventType: 'touch_auctions_from_dashboard',
      gaVariables: { pn: 'homepage', bid: '1.05', el: 'hp', al: 'explore_qarvel_section', a_t: 'auctions_button' },
    },
    default: { eventType: 'page_view_auctions', gaVariables: { pn: 'auction screen', bid: '5.0' } },
  },
  QUICKPICKS: {
    fromDrawerSection: {
      eventType: 'touch_quick_picks_from_more_options',
      gaVariables: { pn: 'homepage - drawer section', el: 'hp', al: 'more_options', a_t: 'quick_picks_button', bid: '1.04' },
    },
  },
  language: {
    default: {
      eventType: 'touch_language',
      gaVariables: { pn: 'homepage', el: 'hp', al: 'more_options', a_t: 'english', bid: '1.07' },
    },
  },
  SEARCH: {
    sortingByZipCode: {
      eventType: 'touch_sort_by_zip_code_search',
      gaVariables: { pn: 'sort screen', el: 'srp', bid: '3.02' },
    },
    filterSelection: {
      eventType: 'touch_filter_selected',
      gaVariables: { pn: 'search filters', el: 'srp', bid: '3.01', fl: '', fo: '' },
    },
    clearFilters: {
      eventType: 'touch_clear_all_filters',
      gaVariables: { pn: 'search filters', el: 'srp', bid: '3.03', fl: '', fo: '' },
    },
    default: { eventType: 'page_view_srp', gaVariables: { pn: 'srp', bid: '3.0' } },
  },
  LOTDETAILS: {
    lotDetailsLoaded: { eventType: 'page_view_ldp', gaVariables: { pn: 'Lot Details', bid: '4.0', ln: '', lc: '' } },
    addedToWatchList: {
      eventType: 'touch_add_watchlist',
      gaVariables: { pn: 'Lot Details', ec: 'ldp', el: 'lot_details', bid: '4.01', sd: '', ln: '' },
    },
    prelimBidEvent: {
      eventType: 'touch_prelim_bid',
      gaVariables: { pn: 'Lot Details', el: 'lot_details', bid: '4.02', a_t: 'pre_bid', sd: '', ln: '', es: '', cb: '', mb: '' },
    },
    addToCalendarEvent: {
      eventType: 'touch_add_to_calendar',
      gaVariables: { pn: 'Lot Details', el: 'lot_details', bid: '4.04', sd: '', ln: '', es: '' },
    },
    fromLotDetailsCompleteRegistration: {
      eventType: 'touch_complete_registration_in_lotdetails',
      gaVariables: { pn: 'Lot Details', bid: '4.03', el: 'lot_details', a_t: 'guest_to_basic/premier_upgrade' },
    },
    fromLotDetailsUpgradeMembership: {
      eventType: 'touch_upgrade_membership_in_lotdetails',
      gaVariables: { pn: 'registration step2', el: 'registration', bid: '2.05', ev: 'membership_upgrade', a_t: 'guest_to_basic/premier_upgrade' },
    },
  },
  LOCATIONS: {
    default: { eventType: 'page_view_locations', gaVariables: { pn: 'Locations', bid: '6.0' } },
    fromDrawerSection: {
      eventType: 'touch_locations_from_more_options',
      gaVariables: { pn: 'homepage - drawer section', el: 'hp', bid: '1.06', al: 'more_options', a_t: 'locations_button' },
    },
  },
  FINDER: {
    vehicleFinderSearch: {
      eventType: 'touch_vehicle_finder_search',
      gaVariables: { ec: 'vf', ea: 'filter selection', el: 'filters', bid: '7.01', tp: '', yr: '', mk: '', md: '', lc: '' },
    },
    vehicleFinderQuickPickSearch: {
      eventType: 'touch_vehicle_finder_quick_pick',
      gaVariables: { ec: 'vf', ea: 'click-quick pick', el: 'quick picks', bid: '7.02', v: '' },
    },
    default: { eventType: 'page_view_vehicle_finder', gaVariables: { pn: 'Vehicle Finder', bid: '7.0' } },
  },
  LIVEAUCTIONS: {
    fromLotDetails: {
      eventType: 'touch_join_auction_from_lotdetails',
      gaVariables: { pn: 'Lot Details, join live auction', bid: '5.01', el: 'adb' },
    },
    default: { eventType: 'page_view_live_auction', gaVariables: { pn: 'live auction view', bid: '5.02' } },
  },
  MEMBERSHIP_PAYMENT: {
    refundMembership: {
      eventType: 'touch_refund_membership',
      gaVariables: { pn: 'Membership payments', el: 'registration', bid: '2.08', a_t: 'basic/premier_to_guest_downgrade' },
    },
    autoRenewalMembership: {
      eventType: 'touch_autorenewal_membership',
      gaVariables: { pn: 'Membership payments', el: 'registration', ev: 'memebership_renewal', bid: '2.07', a_t: 'basic/premier_renewal' },
    },
  },
} satisfies Record<string, Record<string, AnalyticsEntry>>

/**
 * Follows the table, so a new key belongs to this type at once. That works only because the table
 * uses `satisfies`: annotated as a `Record<string, …>` it would make this type plain `string`, and
 * `isKey` would narrow nothing. `logEventToGoogleAnalytics` accepts any string and checks it at
 * run time, so renaming a key here raises no compile error at its callers; their events just stop.
 * Sources aren't covered by the type either. A misspelled one falls back to the default of its
 * key, or sends nothing where there is none.
 */
export type AnalyticsKey = keyof typeof appAnalyticsData
