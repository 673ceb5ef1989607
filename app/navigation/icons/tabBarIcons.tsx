import type { SvgProps } from 'react-native-svg'
import { LiveSellIcon } from '../../components/ui/pictures/LiveSellIcon.tsx'
import type { MainTabsParams } from '../routes.ts'
import { AddTabIcon, AddTabIconFocused } from './AddTabIcon.tsx'
import { chosen } from './colors.ts'
import { ExploreTabIcon, ExploreTabIconFocused } from './ExploreTabIcon.tsx'
import { MessagesTabIcon, MessagesTabIconFocused } from './MessagesTabIcon.tsx'
import { MyFeedTabIcon, MyFeedTabIconFocused } from './MyFeedTabIcon.tsx'
import { ProfileTabIcon, ProfileTabIconFocused } from './ProfileTabIcon.tsx'

type Icons = Readonly<Record<keyof MainTabsParams, React.ComponentType<SvgProps>>>

/** At this size its lines are as strong as those of the others. */
const LiveTabIcon = (props: SvgProps) => <LiveSellIcon width={24} height={26} {...props} />
const LiveTabIconFocused = (props: SvgProps) => <LiveTabIcon color={chosen} {...props} />

export const tabBarIcons: { readonly focused: Icons; readonly unfocused: Icons } = {
  focused: {
    MyFeed: MyFeedTabIconFocused,
    Explore: ExploreTabIconFocused,
    Live: LiveTabIconFocused,
    Add: AddTabIconFocused,
    Messages: MessagesTabIconFocused,
    Profile: ProfileTabIconFocused,
  },
  unfocused: {
    MyFeed: MyFeedTabIcon,
    Explore: ExploreTabIcon,
    Live: LiveTabIcon,
    Add: AddTabIcon,
    Messages: MessagesTabIcon,
    Profile: ProfileTabIcon,
  },
}
