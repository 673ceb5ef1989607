export const notifications = {
  AuctionReminder24hTitle: '{{listingName}}',
  AuctionReminder24hBody: 'Auction ends in 24 hours! Bid now, win tomorrow.',
  AuctionReminder1hTitle: '👀 {{listingName}}',
  AuctionReminder1hBody:
    '1 hour to go before the auction ends, Sellers can accept high bids or make offers to highest bidder if reserve is not met!',
  AuctionReminder30mTitle: '🔥 {{listingName}}',
  AuctionReminder30mBody: 'Auction ends in 30 minutes! Get that bid in!',
  LiveReminder24hTitle: "{{name}}'s Live is in 24 hours!",
  LiveReminder24hBody: 'Be sure to tune in.',
  LiveReminder1hTitle: '1 hour to go!',
  LiveReminder1hBody: "{{listingName}}'s by {{name}} starts 1 hour.",
  // `hour` is the hour of the day at which the notification comes.
  favoriteGenuses: [
    {
      index: 0,
      hour: 11,
      title: 'New {{genus}} available!',
      body: 'View the Plant Feed curated just for {{username}} on Fernquill!',
    },
    { index: 1, hour: 13, title: '{{username}} Plant Feed is 🔥', body: '{{genuses}} and more trending listings!' },
    {
      index: 2,
      hour: 17,
      title: 'PSA Plant Parents: New Listings!',
      body: '{{username}} plant feed has some big time trending listings. Check it out.',
    },
    {
      index: 3,
      hour: 11,
      title: '{{username}} 👀 new {{genus}} listed!',
      body: 'Did you know you can make an offer on the Fernquill App? Give it your best shot.',
    },
    {
      index: 4,
      hour: 13,
      title: '👀🌱🔥 {{last3Genuses}}',
      body: 'Top plants in {{username}} Plant Feed are trending!',
    },
    {
      index: 5,
      hour: 17,
      title: '🔥🌱 Auctions {{last2Genuses}}',
      body: "Bid for your chance to win on Fernquill Auctions! Even if reserve isn't hit, the seller can accept the high bid or make the highest bidder an offer.",
    },
    { index: 6, hour: 11, title: 'Trending listings on Fernquill!', body: '{{genuses}}' },
    {
      index: 7,
      hour: 13,
      title: '{{genus}} or shoes?',
      body: '🌱 {{genuses}} each time. Speaking of, check out our newest listings.',
    },
    {
      index: 8,
      hour: 13,
      title: 'Hot Auction Alert on Fernquill!',
      body: '{{genus}} bargains available right now. Buy or win!',
    },
  ],
} as const
