import { NavigationContainer } from '@react-navigation/native'
import { StatusBar } from 'react-native'
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context'
import { Provider } from 'react-redux'
import { useAppState } from './AppRoot/useAppState.ts'
import { useBackButton } from './AppRoot/useBackButton.ts'
import { useLinks } from './AppRoot/useLinks.ts'
import { useNotifications } from './AppRoot/useNotifications.ts'
import { usePushes } from './AppRoot/usePushes.ts'
import { useScreenViews } from './AppRoot/useScreenViews.ts'
import { useStart } from './AppRoot/useStart.ts'
import { PaymentProvider } from './device/payments'
import { PhoneRoot } from './device/PhoneRoot'
import { ErrorContainer } from './ErrorContainer.tsx'
import { InAppBanner } from './InAppBanner.tsx'
import { store } from './main.ts'
import { RootNavigator } from './navigation/RootNavigator.tsx'
import { navigationRef } from './navigation/service.ts'

/** Listens to everything that reaches the app from outside, and draws the tree once start-up is done. */
export const AppRoot = () => {
  const banner = usePushes()
  useNotifications()
  useLinks()
  useAppState()
  useBackButton()
  useScreenViews()
  const isStarted = useStart()

  // Until then the splash covers the app.
  if (!isStarted) return null
  return (
    <PhoneRoot>
      <PaymentProvider>
        <Provider store={store}>
          <SafeAreaProvider initialMetrics={initialWindowMetrics}>
            <NavigationContainer ref={navigationRef} linking={noLinking} documentTitle={{ enabled: false }}>
              <ErrorContainer>
                <StatusBar barStyle="dark-content" />
                <InAppBanner {...banner} />
                <RootNavigator />
              </ErrorContainer>
            </NavigationContainer>
          </SafeAreaProvider>
        </Provider>
      </PaymentProvider>
    </PhoneRoot>
  )
}

/** Links come through `useLinks`. Left out, it would give every tab an address that leads nowhere. */
const noLinking = { enabled: false, prefixes: [] }
