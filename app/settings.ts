/** Every setting of the build. Without one, the app talks to the local services. */
const env = {
  services: process.env.EXPO_PUBLIC_SERVICES_URL,
  web: process.env.EXPO_PUBLIC_WEB_BASE_URL,
  marketplace: process.env.EXPO_PUBLIC_MARKETPLACE_API_BASE_URL,
  marketplaceClientId: process.env.EXPO_PUBLIC_MARKETPLACE_CLIENT_ID,
  cms: process.env.EXPO_PUBLIC_CMS_BASE_URL,
  links: process.env.EXPO_PUBLIC_SHORT_LINK_DOMAIN,
  maps: process.env.EXPO_PUBLIC_MAPS_BASE_URL,
  googleMapsApiKey: process.env.EXPO_PUBLIC_GOOGLE_MAPS_API_KEY,
  crashReportDsn: process.env.EXPO_PUBLIC_CRASH_REPORT_DSN,
  pushAppId: process.env.EXPO_PUBLIC_PUSH_APP_ID,
  events: process.env.EXPO_PUBLIC_EVENTS_SERVICE_BASE_URL,
  facebookAppId: process.env.EXPO_PUBLIC_FACEBOOK_APP_ID,
  helpCentre: process.env.EXPO_PUBLIC_HELP_CENTRE_URL,
  facebookPage: process.env.EXPO_PUBLIC_FACEBOOK_PAGE_URL,
  redditCommunity: process.env.EXPO_PUBLIC_REDDIT_COMMUNITY_URL,
  instagramProfile: process.env.EXPO_PUBLIC_INSTAGRAM_PROFILE_URL,
  youtubeChannel: process.env.EXPO_PUBLIC_YOUTUBE_CHANNEL_URL,
  billingPages: process.env.EXPO_PUBLIC_BILLING_PAGES,
  paymentApi: process.env.EXPO_PUBLIC_PAYMENT_API_BASE_URL,
  paymentFiles: process.env.EXPO_PUBLIC_PAYMENT_FILES_BASE_URL,
  paymentPublishableKey: process.env.EXPO_PUBLIC_PAYMENT_PUBLISHABLE_KEY,
  supportEmail: process.env.EXPO_PUBLIC_SUPPORT_EMAIL,
  exportPartner: process.env.EXPO_PUBLIC_EXPORT_PARTNER,
  defaultPhoto: process.env.EXPO_PUBLIC_DEFAULT_PHOTO_URL,
  reviewMedia: process.env.EXPO_PUBLIC_REVIEW_MEDIA_BASE_URL,
  reviewMediaStorageHost: process.env.EXPO_PUBLIC_REVIEW_MEDIA_STORAGE_HOST,
  reviewMediaCdnDomain: process.env.EXPO_PUBLIC_REVIEW_MEDIA_CDN_DOMAIN,
  searchAppId: process.env.EXPO_PUBLIC_SEARCH_APP_ID,
  searchKey: process.env.EXPO_PUBLIC_SEARCH_KEY,
  heroPicture: process.env.EXPO_PUBLIC_HERO_PICTURE_URL,
  coverPicture: process.env.EXPO_PUBLIC_COVER_PICTURE_URL,
  dropOffPicture: process.env.EXPO_PUBLIC_DROP_OFF_PICTURE_URL,
  carrierSite: process.env.EXPO_PUBLIC_CARRIER_SITE_URL,
  payLaterSite: process.env.EXPO_PUBLIC_PAY_LATER_SITE_URL,
  appStoreId: process.env.EXPO_PUBLIC_APP_STORE_ID,
  allowedSites: process.env.EXPO_PUBLIC_ALLOWED_SITE_NAMES,
  rivalMarketplace: process.env.EXPO_PUBLIC_RIVAL_MARKETPLACE,
  liveService: process.env.EXPO_PUBLIC_LIVE_SERVICE_BASE_URL,
  realtime: process.env.EXPO_PUBLIC_REALTIME_BASE_URL,
  realtimeKey: process.env.EXPO_PUBLIC_REALTIME_KEY,
  videoAppId: process.env.EXPO_PUBLIC_VIDEO_APP_ID,
  videoTokens: process.env.EXPO_PUBLIC_VIDEO_TOKEN_BASE_URL,
  media: process.env.EXPO_PUBLIC_MEDIA_BASE_URL,
  ownMedia: process.env.EXPO_PUBLIC_OWN_MEDIA,
  gallery: process.env.EXPO_PUBLIC_GALLERY,
}

/** In the browser the local services also serve the page, whatever their port. */
const local = env.services ?? (typeof document === 'undefined' ? 'http://localhost:3000' : location.origin)

const webBaseUrl = env.web ?? local
const shortLinkDomain = env.links ?? `${local}/services/links`

export const settings = {
  webBaseUrl,
  marketplaceApiBaseUrl: env.marketplace ?? `${local}/services/marketplace`,
  marketplaceClientId: env.marketplaceClientId ?? '5c1f0a52-7d0e-4b7c-9f3a-2e8d6b94c011',
  cmsBaseUrl: env.cms ?? `${local}/services/cms`,
  shortLinkDomain,
  ownHosts: [...new Set([webBaseUrl, shortLinkDomain].map(address => new URL(address).host))],
  eventsServiceBaseUrl: env.events ?? `${local}/services/events`,
  mapsBaseUrl: env.maps ?? `${local}/services/maps`,
  googleMapsApiKey: env.googleMapsApiKey ?? 'maps_local',
  /** Without a value nothing is sent there. */
  crashReportDsn: env.crashReportDsn,
  pushAppId: env.pushAppId,
  facebookAppId: env.facebookAppId,
  /** The folder itself concerns only the phone projects, and is none of the app's business. */
  hasFirebase: !!process.env.EXPO_PUBLIC_FIREBASE_FILES,
  /** What we ask of the payment provider ourselves, where its own engine does not. */
  paymentApiBaseUrl: env.paymentApi ?? `${local}/services/payments`,
  /** Files have a host of their own there. */
  paymentFilesBaseUrl: env.paymentFiles ?? `${local}/services/payments`,
  paymentPublishableKey: env.paymentPublishableKey ?? 'pk_local',
  helpCentreUrl: env.helpCentre ?? `${local}/help`,
  facebookPageUrl: env.facebookPage ?? `${local}/community/facebook`,
  redditCommunityUrl: env.redditCommunity ?? `${local}/community/reddit`,
  instagramProfileUrl: env.instagramProfile ?? `${local}/community/instagram`,
  youtubeChannelUrl: env.youtubeChannel ?? `${local}/community/youtube`,
  /** Where the payment provider shows plans and invoices: the addresses begin so. */
  billingPages: (env.billingPages ?? `${local}/services/payments`).split(','),
  supportEmail: env.supportEmail ?? 'support@fernquill.test',
  /** Who inspects and sends on what is shipped abroad. */
  exportPartner: env.exportPartner ?? 'Fernquill Export',
  /** To whose sites people may send each other in chats, and whose name they may not write there. */
  allowedSiteNames: (env.allowedSites ?? 'ups,usps,fedex,dhl,parceltracking').split(','),
  rivalMarketplace: env.rivalMarketplace ?? 'rivalplants',
  /** Takes the photos of chats. */
  mediaBaseUrl: env.media ?? `${local}/services/media`,
  /** From where they and the marketplace's pictures are read: the addresses begin so. People may name no others. */
  ownMedia: (env.ownMedia ?? `${local}/services/media,${local}/services/marketplace/v1/images`).split(','),
  /** Stands for a plant without a photo. */
  defaultPhotoUrl: env.defaultPhoto ?? `${local}/services/media/defaults/photo.png`,
  /** Tells where to send photos and films of reviews. */
  reviewMediaBaseUrl: env.reviewMedia ?? `${local}/services/media/v1`,
  /** Where they are stored, and under which domain each storage is served. */
  reviewMediaStorageHost: env.reviewMediaStorageHost ?? 'storage.fernquill.test',
  reviewMediaCdnDomain: env.reviewMediaCdnDomain ?? 'media.fernquill.test',
  searchAppId: env.searchAppId ?? 'local',
  /** It can only search. */
  searchKey: env.searchKey ?? 'search_local',
  /** The search service knows its own hosts; the local one stands in for them. */
  searchHost: env.searchAppId ? undefined : `${local}/services/search`,
  /** In place of pictures that the editors left out: on the home page, and on cards of the feed. */
  heroPictureUrl: env.heroPicture ?? `${local}/services/media/defaults/hero.png`,
  coverPictureUrl: env.coverPicture ?? `${local}/services/media/defaults/cover.png`,
  dropOffPictureUrl: env.dropOffPicture ?? `${local}/services/media/defaults/photo.png`,
  carrierSiteUrl: env.carrierSite ?? `${local}/partners/carrier`,
  payLaterSiteUrl: env.payLaterSite ?? `${local}/partners/pay-later`,
  /** Knows what happened in a live show before somebody came. */
  liveServiceBaseUrl: env.liveService ?? `${local}/services/live`,
  /** Carries what happens there. */
  realtimeBaseUrl: env.realtime ?? `${local}/services/realtime`,
  /** Everybody may know it. */
  realtimeKey: env.realtimeKey ?? 'realtime_local',
  videoAppId: env.videoAppId ?? '0123456789abcdef0123456789abcdef',
  videoTokenBaseUrl: env.videoTokens ?? `${local}/services/video`,
  /** The number of the app in Apple's store. */
  appStoreId: env.appStoreId ?? '',
  /** The page of all shared components: for development, and in the browser for tests. */
  hasGallery: __DEV__ || env.gallery === '1',
} as const
