/** Keys of the device's key-value store that more than one feature knows, or that an update must still find. */
export const storageKeys = {
  token: 'AUTH_ACCESS_TOKEN',
  lang: 'LANG',
  lastVisitedAt: 'LAST_VISITED_AT',
  notificationPopup: 'NOTIFICATION_POPUP',
  deviceId: 'my-device-id',
  /** The notifications that lead back to the feed, as they were last made. */
  feedNotifications: 'GENUSES_ALERTS_KEY',
  /** With a person's id behind them: what the push service was told of the person. */
  pushAlias: 'ONE_SIGNAL_',
  pushGenusTags: 'ONE_SIGNAL_GENUS_TAGS_',
  /** How often each genus was looked at. */
  genusesVisited: 'genusesVisited',
  // These four wait for whoever lost their session.
  /** Into forms, by person. */
  typed: 'TYPED',
  /** To the other sides of orders: what was typed, or sent and not taken yet. */
  unsentMessages: 'UNSENT_MESSAGES',
  /** With the ids of a person and a line behind it: each line has its own, so that no write undoes another. */
  invoiceLine: 'QuickPayPlants_',
  /** With a person's id behind it: "true" when they pay the whole fee of their invoices. */
  invoiceFee: 'QuickPayFee_',
  // With the id of a live show behind them: how its plants are sent to this person, also after a lost session.
  liveShippingDetails: 'LIVE_SHIPPING_DETAILS_',
  liveShippingRate: 'LIVE_SHIPPING_RATE_',
  /** The same: for which of its plants they bid last. */
  liveAuction: 'LIVE_AUCTION_',
  /** With the ids of a person, a live show and a plant behind it: the order behind their bids is still to be made. */
  bidWithoutOrder: 'BID_WITHOUT_ORDER_',
  listingsSearchHistory: 'LISTING_SEARCH_HISTORY',
  // A log-out leaves these five.
  /** When each listing was last counted as viewed. */
  listingViewCount: 'fql_listing_view_count',
  /** With the ids of a person and an order behind it: the person has yet to hear how its payment ended. */
  untoldPayment: 'UNTOLD_PAYMENT_',
  /** The same: the host of a live show has yet to hear of a sale. */
  untoldSale: 'UNTOLD_SALE_',
  /** With the ids of a person, a live show and a plant behind it: they were congratulated on winning its auction. */
  toldWin: 'TOLD_WIN_',
  /** With the ids of a person and a show behind it: when they finished the show, until that is saved. */
  finishedShow: 'FINISHED_SHOW_',
} as const
