import {
  type ConfigPlugin,
  withAndroidStyles,
  withAppDelegate,
  withMainActivity,
  withMainApplication,
  withPodfileProperties,
} from 'expo/config-plugins'
import { edited } from './edited.ts'
import { refuseLocalAddresses } from './neededSettings.ts'

/** Both phone projects start the component that index.ts registers by the app's name. */
const withRootName: ConfigPlugin = config => {
  const android = withMainActivity(config, mod => edited(mod, ['= "main"', `= "${config.name}"`]))
  const field = 'var window: UIWindow?'
  const named = `${field}\n  var reactNativeFactoryModuleName: String { "${config.name}" }`
  return withAppDelegate(android, mod => edited(mod, [field, named]))
}

const forgetLink = `if (savedInstanceState != null || (intent.flags and Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY) != 0) {
      intent.data = null
    }`
const takeNewLink = `override fun onNewIntent(intent: Intent) {
    setIntent(intent)
    super.onNewIntent(intent)
  }`

/**
 * Android gives the link that once started the app again when it builds the activity anew or opens it from the recent
 * apps. One that reaches an app that is still starting can only be found where the first one stands.
 */
const withEachLinkOnce: ConfigPlugin = config =>
  withMainActivity(config, mod =>
    edited(
      mod,
      ['import android.os.Bundle', 'import android.content.Intent\nimport android.os.Bundle'],
      ['super.onCreate(null)', `${forgetLink}\n    super.onCreate(null)`],
      ['override fun onCreate(', `${takeNewLink}\n\n  override fun onCreate(`],
    ),
  )

/** The app is drawn for light surroundings: Android would otherwise turn its own parts dark with the system. */
const withLightSurroundings: ConfigPlugin = config => {
  const start = 'super.onCreate()'
  const night = 'androidx.appcompat.app.AppCompatDelegate'
  const light = `${start}\n    ${night}.setDefaultNightMode(${night}.MODE_NIGHT_NO)`
  return withMainApplication(config, mod => edited(mod, [start, light]))
}

/**
 * The payment provider's card fields are Material parts, which end the app under any other theme. This kind of it leaves
 * all else as it looks.
 */
const withMaterialTheme: ConfigPlugin = config =>
  withAndroidStyles(config, mod => {
    const theme = mod.modResults.resources.style?.find(({ $ }) => $.name === 'AppTheme')
    if (!theme) throw new Error('The phone project has changed: it has no AppTheme')
    theme.$.parent = 'Theme.MaterialComponents.DayNight.NoActionBar.Bridge'
    return mod
  })

/** The payment provider's and Firebase's parts for iOS come as Swift packages, which need it. */
const withDynamicFrameworks: ConfigPlugin = config =>
  withPodfileProperties(config, ({ modResults, ...rest }) => ({
    ...rest,
    modResults: { ...modResults, 'ios.useFrameworks': 'dynamic' },
  }))

const pages = ['/l/', '/live', '/u/', '/shop/', '/marketplace', '/membership']
const { EXPO_PUBLIC_WEB_BASE_URL: web, EXPO_PUBLIC_SHORT_LINK_DOMAIN: short } = process.env

/** Links to these pages of our own site, and all short links, open the app instead of the browser. */
const withWebLinks: ConfigPlugin = config => {
  const links = [...pages.map(pathPrefix => ({ url: web, pathPrefix })), { url: short }].flatMap(({ url, ...path }) =>
    url?.startsWith('https:') ? { scheme: 'https', host: new URL(url).host, ...path } : [],
  )
  if (links.length === 0) return config
  const associatedDomains = [...new Set(links.map(({ host }) => `applinks:${host}`))]
  const intentFilters = links.map(data => ({
    action: 'VIEW',
    autoVerify: true,
    category: ['BROWSABLE', 'DEFAULT'],
    data,
  }))
  return { ...config, ios: { ...config.ios, associatedDomains }, android: { ...config.android, intentFilters } }
}

const { EXPO_PUBLIC_APP_STORE_ID: AppStoreID } = process.env

/** By this number the app asks Apple's store for its newest version. */
const withStoreNumber: ConfigPlugin = config =>
  AppStoreID ? { ...config, ios: { ...config.ios, infoPlist: { ...config.ios?.infoPlist, AppStoreID } } } : config

const withPhoneShell: ConfigPlugin = config => {
  refuseLocalAddresses(process.env)
  return withStoreNumber(
    withWebLinks(
      withDynamicFrameworks(withLightSurroundings(withMaterialTheme(withEachLinkOnce(withRootName(config))))),
    ),
  )
}
export default withPhoneShell
