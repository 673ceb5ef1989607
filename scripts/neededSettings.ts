/** Addresses without which the app talks to the local services, which are on no phone but the developer's. */
export const localAddresses = [
  'EXPO_PUBLIC_SHORT_LINK_DOMAIN',
  'EXPO_PUBLIC_MARKETPLACE_API_BASE_URL',
  'EXPO_PUBLIC_CMS_BASE_URL',
  'EXPO_PUBLIC_EVENTS_SERVICE_BASE_URL',
  'EXPO_PUBLIC_MAPS_BASE_URL',
  'EXPO_PUBLIC_PAYMENT_API_BASE_URL',
  'EXPO_PUBLIC_PAYMENT_FILES_BASE_URL',
  'EXPO_PUBLIC_BILLING_PAGES',
  'EXPO_PUBLIC_HELP_CENTRE_URL',
  'EXPO_PUBLIC_FACEBOOK_PAGE_URL',
  'EXPO_PUBLIC_REDDIT_COMMUNITY_URL',
  'EXPO_PUBLIC_INSTAGRAM_PROFILE_URL',
  'EXPO_PUBLIC_YOUTUBE_CHANNEL_URL',
  'EXPO_PUBLIC_MEDIA_BASE_URL',
  'EXPO_PUBLIC_OWN_MEDIA',
  'EXPO_PUBLIC_REVIEW_MEDIA_BASE_URL',
  'EXPO_PUBLIC_SEARCH_APP_ID',
  'EXPO_PUBLIC_DEFAULT_PHOTO_URL',
  'EXPO_PUBLIC_HERO_PICTURE_URL',
  'EXPO_PUBLIC_COVER_PICTURE_URL',
  'EXPO_PUBLIC_DROP_OFF_PICTURE_URL',
  'EXPO_PUBLIC_CARRIER_SITE_URL',
  'EXPO_PUBLIC_PAY_LATER_SITE_URL',
  'EXPO_PUBLIC_LIVE_SERVICE_BASE_URL',
  'EXPO_PUBLIC_REALTIME_BASE_URL',
  'EXPO_PUBLIC_VIDEO_TOKEN_BASE_URL',
]

/** A release would send passwords there for one forgotten setting. */
export function refuseLocalAddresses(env: Readonly<Record<string, string | undefined>>) {
  const missing = localAddresses.filter(name => !env[name])
  if (env.EXPO_PUBLIC_WEB_BASE_URL?.startsWith('https:') && missing.length > 0)
    throw new Error(`A build for ${env.EXPO_PUBLIC_WEB_BASE_URL} also needs these settings:\n${missing.join('\n')}`)
}
