import { type BottomTabBarButtonProps, createBottomTabNavigator } from '@react-navigation/bottom-tabs'
import { useEffect, useState } from 'react'
import { useWindowDimensions } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { useDispatch } from 'react-redux'
import { fontBold, materialTheme } from '../components/ui/theme.ts'
import { detachesCovered } from '../device/input/layers'
import { t, type TextKey } from '../i18n/t.ts'
import { initialRouteOpened } from '../store/app.ts'
import { useSelector } from '../store/hooks.ts'
import { selectOrdersCount } from '../store/orders/myBookings.ts'
import { type Badge, selectMessagesCount, selectMyFeedBadge } from './badges.ts'
import { tabBarIcons } from './icons/tabBarIcons.tsx'
import { Layer } from './Layer.tsx'
import type { MainTabsParams } from './routes.ts'
import { openOver, whenReady } from './service.ts'
import { stackOf } from './stackOf.tsx'
import { TabButton } from './TabButton.tsx'
import type { Table } from './table.ts'
import { addTabTable, exploreTable, liveTable, messagesTable, myFeedTable, profileTable } from './tables/tabs.ts'
import { useFreshBadges } from './useFreshBadges.ts'

type Name = keyof MainTabsParams

const tabOf = <Params,>(name: Name, label: TextKey, table: Table<Params>) => ({
  name,
  component: stackOf(table, 'card', true),
  options: {
    title: t(label),
    tabBarIcon: ({ focused }: { focused: boolean }) => {
      const Icon = tabBarIcons[focused ? 'focused' : 'unfocused'][name]
      return <Icon />
    },
  },
})

const tabs = [
  tabOf('MyFeed', 'screen:tabs:MyFeedTab', myFeedTable),
  tabOf('Explore', 'screen:tabs:ExploreTab', exploreTable),
  tabOf('Live', 'screen:tabs:Live', liveTable),
  tabOf('Add', 'screen:tabs:AddTab', addTabTable),
  tabOf('Messages', 'screen:tabs:MessagesTab', messagesTable),
  tabOf('Profile', 'screen:tabs:ProfileTab', profileTable),
]

const Tabs = createBottomTabNavigator<MainTabsParams>()
const layout = ({ children }: { children: React.ReactNode }) => <Layer>{children}</Layer>

/** The start of the app: six tabs, on top of which whatever start-up, a link or a notification asks for is opened. */
export const MainTabs = () => {
  const target = useSelector(state => state.App.initialRoute)
  // Starting on the tab that is asked for spares the other one its loading.
  const [first] = useState(() => tabs.find(({ name }) => name === target?.screenNavigation)?.name ?? 'Explore')
  const dispatch = useDispatch()
  useEffect(() => {
    if (!target) return
    return whenReady(() => {
      openOver(target.screenNavigation, target.navigationParams)
      dispatch(initialRouteOpened(target))
    })
  }, [dispatch, target])

  useFreshBadges()
  const { bottom } = useSafeAreaInsets()
  // Half a name says less than none.
  const areNamed = useWindowDimensions().width >= roomForNames
  const tabBarLabelVisibilityMode = areNamed ? 'labeled' : 'unlabeled'
  const badges: Partial<Record<Name, Badge>> = {
    MyFeed: useSelector(selectMyFeedBadge),
    Messages: useSelector(selectMessagesCount),
    Profile: useSelector(selectOrdersCount),
  }

  return (
    <Tabs.Navigator
      initialRouteName={first}
      backBehavior="initialRoute"
      detachInactiveScreens={detachesCovered}
      screenOptions={{ ...look, tabBarLabelVisibilityMode, tabBarStyle: { height: barHeight + bottom } }}
      screenLayout={layout}
    >
      {tabs.map(({ name, component, options }) => (
        <Tabs.Screen
          key={name}
          name={name}
          component={component}
          options={{
            ...options,
            tabBarBadge: badges[name],
            tabBarAccessibilityLabel: areNamed ? undefined : options.title,
          }}
        />
      ))}
    </Tabs.Navigator>
  )
}

const { COLORS } = materialTheme
const barHeight = 60
const roomForNames = 330
const look = {
  headerShown: false,
  tabBarHideOnKeyboard: true,
  tabBarLabelPosition: 'below-icon',
  // At its largest a phone's text would be cut off here.
  tabBarAllowFontScaling: false,
  tabBarButton: (props: BottomTabBarButtonProps) => <TabButton {...props} />,
  tabBarActiveTintColor: COLORS.SECONDARY,
  tabBarActiveBackgroundColor: COLORS.PRIMARY,
  tabBarInactiveTintColor: COLORS.BLACK,
  // May use the whole width of its tab: on a narrow phone "Messages" needs it.
  tabBarLabelStyle: {
    fontFamily: fontBold,
    fontWeight: 'normal',
    paddingBottom: 5,
    marginHorizontal: -5,
    maxWidth: 70,
  },
  // Grows away from its icon, so that a long count hides no more of it than a short one.
  tabBarBadgeStyle: {
    start: 19,
    end: 'auto',
    minWidth: 16,
    maxWidth: 40,
    height: 16,
    borderRadius: 8,
    backgroundColor: COLORS.NEWS,
    color: COLORS.WHITE,
    fontFamily: fontBold,
    fontSize: 10,
    lineHeight: 16,
  },
} as const
