import { NavigationContainer } from '@react-navigation/native'
import { useEffect } from 'react'
import { StatusBar } from 'react-native'
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context'
import { Provider } from 'react-redux'
import { noteTap } from './components/ui/lastTap.ts'
import { hideSplash } from './device/lifecycle/splash'
import { PaymentProvider } from './device/payments/PaymentProvider'
import { PhoneRoot } from './device/PhoneRoot'
import { ErrorContainer } from './ErrorContainer.tsx'
import { InAppBanner } from './InAppBanner.tsx'
import { store } from './main.ts'
import { RootNavigator } from './navigation/RootNavigator.tsx'
import { navigationRef } from './navigation/service.ts'

interface Props {
  isStarted: boolean
  banner: React.ComponentProps<typeof InAppBanner>
}

/** All that is drawn. Its modules run while start-up still reads, with the splash over the app. */
export const AppTree = ({ isStarted, banner }: Props) => {
  useEffect(() => {
    if (isStarted) hideSplash()
  }, [isStarted])

  const tree = (
    <PhoneRoot>
      <PaymentProvider>
        <Provider store={store}>
          <SafeAreaProvider initialMetrics={initialWindowMetrics}>
            <NavigationContainer ref={navigationRef} linking={noLinking} documentTitle={{ enabled: false }}>
              <ErrorContainer onStartShouldSetResponderCapture={noteTap}>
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
  return isStarted ? tree : null
}

/** Links come through `useLinks`. Left out, it would give every tab an address that leads nowhere. */
const noLinking = { enabled: false, prefixes: [] }
