export const web = {
  Page: 'Web page',
  Forward: 'Forward',
  Secure: 'Secure connection',
  NotLoaded: 'This page could not be loaded',
  NotLoadedHint: 'Check your connection, or try again in a moment.',
  BadAddress: 'This address cannot be opened',
  LinkCopied: 'Link copied',
  LinksCopied: 'Links copied',
  LinkNotOpened: 'This link could not be opened',
} as const
