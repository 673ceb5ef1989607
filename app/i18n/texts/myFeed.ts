export const myFeed = {
  CurateYourFeed: "Curate {{username}}'s Feed",
  CurateYourFeedHelper: 'Follow your favorite Genera and receive notifications on new listings.',
  Done: 'Done',
  Favorites: 'Favorites',
  Follow: 'Follow',
  Following: 'Following',
  newListings: 'New listings',
  otherListings: '{{username}} Plant Feed',
  searchPlaceholder: 'Find a genus',
} as const
