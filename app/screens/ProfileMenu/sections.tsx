import { Icon } from '../../components/ui/Icon.tsx'
import { MaterialIcon } from '../../components/ui/MaterialIcon.tsx'
import { LiveSellIcon } from '../../components/ui/pictures/LiveSellIcon.tsx'
import { t, type TextKey } from '../../i18n/t.ts'
import { getWebUrl } from '../../navigation/links.ts'
import { settings } from '../../settings.ts'
import type { SettingsRow } from './SettingsItem.tsx'

export interface Section {
  readonly heading: TextKey
  readonly rows: readonly SettingsRow[]
}

const plans = <MaterialIcon name="wallet-membership" size={21} />
const paper = <Icon family="Feather" name="file-text" size={18} />

const membership = (title: TextKey): Section => ({
  heading: 'screen:user:MembershipLabel',
  rows: [{ title: t(title), isBold: true, icon: plans, screen: 'Membership' }],
})

const live: Section = {
  heading: 'screen:user:LiveLabel',
  rows: [
    { title: t('screen:user:LiveSell'), isBold: true, icon: <LiveSellIcon width={24} height={26} />, screen: 'Live' },
  ],
}

const platform: Section = {
  heading: 'screen:user:PlatformLabel',
  rows: [
    {
      title: t('screen:user:NewsLabel'),
      icon: <Icon family="Ionicons" name="newspaper-outline" size={18} />,
      url: getWebUrl('/editorials'),
    },
    {
      title: t('screen:user:GalleryLabel'),
      icon: <Icon family="Ionicons" name="images-outline" size={18} />,
      url: getWebUrl('/gallery'),
    },
  ],
}

const community: Section = {
  heading: 'screen:user:CommunityLabel',
  rows: [
    {
      title: t('screen:user:FacebookPageLabel'),
      icon: <Icon family="SimpleLineIcons" name="social-facebook" size={18} />,
      url: settings.facebookPageUrl,
      isExternal: true,
    },
    {
      title: t('screen:user:RedditLabel'),
      icon: <Icon family="SimpleLineIcons" name="social-reddit" size={18} />,
      url: settings.redditCommunityUrl,
      isExternal: true,
    },
    {
      title: t('screen:user:InstagramLabel'),
      icon: <Icon family="SimpleLineIcons" name="social-instagram" size={18} />,
      url: settings.instagramProfileUrl,
      isExternal: true,
    },
    {
      title: t('screen:user:YoutubeLabel'),
      icon: <Icon family="SimpleLineIcons" name="social-youtube" size={18} />,
      url: settings.youtubeChannelUrl,
      isExternal: true,
    },
  ],
}

const about = (help: React.ReactNode): Section => ({
  heading: 'screen:user:AboutLabel',
  rows: [
    {
      title: t('screen:user:ContactLabel'),
      icon: <MaterialIcon name="forum-outline" size={18} />,
      url: getWebUrl('/contact'),
    },
    { title: t('screen:user:FaqLabel'), icon: help, url: settings.helpCentreUrl },
    { title: t('screen:user:TermsOfServicesLabel'), icon: paper, screen: 'TermsOfServices' },
    { title: t('screen:user:PrivacyPolicyLabel'), icon: paper, screen: 'PrivacyPolicy' },
    { title: t('screen:user:ContestLabel'), icon: paper, url: getWebUrl('/giveaway-rules') },
  ],
})

/** For whoever is not signed in. */
export const visitorSections: readonly Section[] = [
  membership('screen:user:MembershipNotSignedIn'),
  live,
  platform,
  community,
  about(<Icon family="Feather" name="help-circle" size={18} />),
]

interface Account {
  readonly isMember: boolean
  readonly hasAStripeAccount: boolean
  /** Orders and sales that wait for the person. */
  readonly bookingBadge?: number
}

const account = ({ isMember, hasAStripeAccount, bookingBadge }: Account): Section => ({
  heading: 'screen:user:ParametersLabel',
  rows: [
    {
      title: t('screen:user:MyOrders'),
      badge: bookingBadge,
      icon: <MaterialIcon name="cart-check" size={19} />,
      screen: 'MyBookings',
    },
    {
      title: t('screen:user:MyFavorites'),
      icon: <Icon family="Feather" name="heart" size={19} />,
      screen: 'MyWishList',
    },
    {
      title: t('screen:user:PersonalInformation'),
      icon: <Icon family="FontAwesome" name="vcard-o" size={16} />,
      screen: 'EditUserInfo',
    },
    {
      title: t('screen:user:PasswordLabel'),
      icon: <Icon family="AntDesign" name="lock" size={21} />,
      screen: 'UpdateCurrentUserPassword',
    },
    {
      title: t(hasAStripeAccount ? 'screen:user:PaymentsAndWithdrawals' : 'screen:user:SetupPayment'),
      icon: <Icon family="SimpleLineIcons" name="wallet" size={17} />,
      screen: 'PaymentsAndWithdrawals',
    },
    ...(isMember
      ? [{ title: t('screen:user:MembershipManage'), icon: plans, screen: 'MembershipMySubscription' as const }]
      : []),
    {
      title: t('screen:user:MyListings'),
      icon: <MaterialIcon name="format-list-text" size={17} />,
      screen: 'MyListings',
      params: { dontOpenCreateListingModalByDefault: true },
    },
  ],
})

export const accountSections = (person: Account): readonly Section[] => [
  membership(person.isMember ? 'screen:user:MySubscription' : 'screen:user:Membership'),
  live,
  account(person),
  platform,
  community,
  about(<Icon family="Ionicons" name="help-buoy-outline" size={18} />),
]
