export const tabs = {
  ExploreTab: 'Discover',
  MyFeedTab: 'My Feed',
  Live: 'Live',
  AddTab: 'Sell',
  MessagesTab: 'Messages',
  ProfileTab: 'Profile',
} as const
