import { join } from 'node:path'
import { type ConfigPlugin, withAppDelegate, withPlugins, withPodfile } from 'expo/config-plugins'
import { edited } from './edited.ts'

const {
  EXPO_PUBLIC_FIREBASE_FILES: firebaseFiles,
  EXPO_PUBLIC_FACEBOOK_APP_ID: appID,
  FACEBOOK_CLIENT_TOKEN: clientToken,
} = process.env

/** Expo puts the files where they belong; Firebase's own plugin does not find its place in today's iOS project. */
const withFirebase: ConfigPlugin = config => {
  if (!firebaseFiles) return config
  const android = { ...config.android, googleServicesFile: join(firebaseFiles, 'google-services.json') }
  const ios = { ...config.ios, googleServicesFile: join(firebaseFiles, 'GoogleService-Info.plist') }
  const end = 'return super.application(application, didFinishLaunchingWithOptions'
  return withAppDelegate({ ...config, android, ios }, mod =>
    edited(
      mod,
      ['import React\n', 'import FirebaseCore\nimport React\n'],
      [end, `FirebaseApp.configure()\n    ${end}`],
    ),
  )
}

/** An iPhone asks it before Facebook's dialog, which is of no use to us without a yes. */
const trackingQuestion =
  'This lets Facebook sign you in with your account there, and link what you do in $(PRODUCT_NAME) to its ads.'

/** Counts what the app reports, and nothing by itself. */
const withFacebook: ConfigPlugin = config => {
  if (!appID) return config
  if (!clientToken) throw new Error('EXPO_PUBLIC_FACEBOOK_APP_ID needs FACEBOOK_CLIENT_TOKEN beside it')
  const props = {
    appID,
    clientToken,
    displayName: config.name,
    isAutoInitEnabled: true,
    autoLogAppEventsEnabled: false,
    advertiserIDCollectionEnabled: false,
    iosUserTrackingPermission: trackingQuestion,
  }
  return withPlugins(config, [['react-native-fbsdk-next', props]])
}

/** We ask nobody for the advertising id. On iOS, Facebook's part would start and call home even without an app id. */
const withLessOnIos: ConfigPlugin = config => {
  const start = 'prepare_react_native_project!'
  const modules = 'use_expo_modules!'
  const without = appID ? modules : `${modules}(exclude: ['react-native-fbsdk-next'])`
  return withPodfile(config, mod =>
    edited(mod, [start, `$RNFirebaseAnalyticsWithoutAdIdSupport = true\n${start}`], [modules, without]),
  )
}

const withMeasuring: ConfigPlugin = config => withLessOnIos(withFacebook(withFirebase(config)))
export default withMeasuring
