import { type ConfigPlugin, withPlugins } from 'expo/config-plugins'

/** An iPhone brings maps of its own. Android's end the app where they find no key, so that any is better than none. */
const withMaps: ConfigPlugin = config =>
  withPlugins(config, [
    ['react-native-maps', { androidGoogleMapsApiKey: process.env.EXPO_PUBLIC_GOOGLE_MAPS_API_KEY ?? 'maps_local' }],
  ])
export default withMaps
