import { NavigationContainer } from '@react-navigation/native'
import type { UnknownAction } from '@reduxjs/toolkit'
import { act, render } from '@testing-library/react'
import { Provider } from 'react-redux'
import type { Watcher } from '../store/runner.ts'
import { createAppStore } from '../store/store.ts'
import { RootNavigator } from './RootNavigator.tsx'
import { navigationRef } from './service.ts'

interface Start {
  /** Dispatched before the first screen is drawn. */
  readonly before?: readonly UnknownAction[]
  readonly watcher?: Watcher<object>
  /** Of an earlier start, as when a phone keeps the program and draws the app anew. */
  readonly store?: ReturnType<typeof createAppStore>
}

/** Without a layout of its own, the test's window has no width. */
function widenWindow() {
  Object.defineProperty(document.documentElement, 'clientWidth', { configurable: true, value: 390 })
  window.dispatchEvent(new Event('resize'))
}

const storeWith = (watcher: Watcher<object>) =>
  createAppStore([watcher], {}, error => {
    throw error
  })

/** The whole tree of screens, over a store that has no tasks but `watcher`. */
export async function startApp({ before = [], watcher = () => {}, store = storeWith(watcher) }: Start = {}) {
  for (const action of before) store.dispatch(action)
  widenWindow()
  await act(async () => {
    render(
      <Provider store={store}>
        <NavigationContainer ref={navigationRef}>
          <RootNavigator />
        </NavigationContainer>
      </Provider>,
    )
  })
  return { store, dispatch: (action: UnknownAction) => act(async () => void store.dispatch(action)) }
}

interface Opened {
  readonly index?: number
  readonly routes: readonly { readonly name: string; readonly state?: unknown }[]
}
/** What lies on top of each other, from the root; of tabs only the open one. */
export const openScreens = (state: unknown = navigationRef.getRootState()): string => {
  const { index = 0, routes } = state as Opened
  const isTabBar = routes.some(({ name }) => name === 'Explore')
  return routes
    .filter((_, i) => !isTabBar || i === index)
    .map(({ name, state }) => (state ? `${name}(${openScreens(state)})` : name))
    .join(' ')
}
