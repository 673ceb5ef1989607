import * as SplashScreen from 'expo-splash-screen'

export const holdSplash = () => void SplashScreen.preventAutoHideAsync()

/** Two frames later: by then the first screen is drawn beneath. */
export const hideSplash = () => void requestAnimationFrame(() => requestAnimationFrame(() => SplashScreen.hide()))
