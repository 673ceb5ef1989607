import { createBottomTabNavigator } from '@react-navigation/bottom-tabs'
import { NavigationContainer } from '@react-navigation/native'
import { act, cleanup, render, screen } from '@testing-library/react'
import { Text } from 'react-native'
import { SafeAreaInsetsContext } from 'react-native-safe-area-context'
import { Provider } from 'react-redux'
import { afterEach, expect, test, vi } from 'vitest'
import { onDemand } from '../components/ui/page/onDemand.tsx'
import { reportError } from '../device/monitoring/crash'
import { createAppStore } from '../store/store.ts'
import { routeOf } from './routeOf.tsx'

vi.mock('../device/monitoring/crash', () => ({ reportError: vi.fn() }))

afterEach(() => {
  cleanup()
  vi.useRealTimers()
})

const draw = (children: React.ReactNode) =>
  act(async () => void render(<Provider store={createAppStore([], {}, () => {})}>{children}</Provider>))

test('a screen that loads when it is opened has its way back at once, and survives a lost connection', async () => {
  vi.useFakeTimers()
  const load = vi.fn(async () => () => <Text>The room</Text>)
  load.mockRejectedValueOnce(new Error('offline'))
  const Route = routeOf({ screen: onDemand(load) }, 'close')
  await draw(<Route />)
  expect(screen.getByRole('button', { name: 'Close' })).toBeTruthy()
  expect(screen.queryByText('The room')).toBeNull()

  await act(() => vi.advanceTimersByTimeAsync(3000))
  expect(screen.getByText('The room')).toBeTruthy()
  expect(screen.queryByRole('button', { name: 'Close' })).toBeNull()
})

test('what asks people to sign in can be read, also where the screen itself is black', async () => {
  const Route = routeOf({ screen: () => null, black: true, signedOut: () => <Text>Sign in first</Text> }, 'close')
  const edges = { top: 40, bottom: 0, left: 0, right: 0 }
  await draw(
    <SafeAreaInsetsContext value={edges}>
      <Route />
    </SafeAreaInsetsContext>,
  )
  const groundOf = (part: Element | null): string => {
    const ground = part ? getComputedStyle(part).backgroundColor : 'none'
    return ground === '' || /, 0(\.0+)?\)$/.test(ground) ? groundOf(part!.parentElement) : ground
  }
  const grounds = [screen.getByText('Sign in first'), screen.getByRole('button', { name: 'Close' })].map(groundOf)
  expect(grounds).toEqual(['rgba(255, 255, 255, 1.00)', 'rgba(255, 255, 255, 1.00)'])
})

test('a page that cannot be drawn costs no other one, and is drawn anew for whoever returns to it', async () => {
  vi.spyOn(console, 'error').mockReturnValue()
  let isBroken = true
  const Leaf = () => {
    if (isBroken) throw new Error('No such leaf')
    return <Text>The leaf</Text>
  }
  const Tabs = createBottomTabNavigator()
  await draw(
    <NavigationContainer>
      <Tabs.Navigator screenOptions={{ headerShown: false }}>
        <Tabs.Screen name="Leaves" component={routeOf({ screen: Leaf }, 'back')} />
        <Tabs.Screen name="Roots" component={routeOf({ screen: () => <Text>The root</Text> }, 'back')} />
      </Tabs.Navigator>
    </NavigationContainer>,
  )
  const open = (name: string) => act(async () => screen.getByRole('tab', { name: new RegExp(name) }).click())
  expect(screen.getByRole('button', { name: 'Back' })).toBeTruthy()
  expect(vi.mocked(reportError).mock.calls).toEqual([[new Error('No such leaf')]])

  await open('Roots')
  expect(screen.getByText('The root')).toBeTruthy()
  isBroken = false
  expect(screen.queryByText('The leaf')).toBeNull()
  await open('Leaves')
  expect(screen.getByText('The leaf')).toBeTruthy()
  expect(reportError).toHaveBeenCalledOnce()
})
