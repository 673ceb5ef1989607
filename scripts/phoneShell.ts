import {
  type ConfigPlugin,
  withAppDelegate,
  withMainActivity,
  withMainApplication,
  withPodfileProperties,
} from 'expo/config-plugins'
import { replace } from './replace.ts'

/** Both phone projects start the component that index.ts registers by the app's name. */
const withRootName: ConfigPlugin = config => {
  const android = withMainActivity(config, ({ modResults: file, ...rest }) => ({
    ...rest,
    modResults: { ...file, contents: replace(file.contents, '= "main"', `= "${config.name}"`) },
  }))
  const field = 'var window: UIWindow?'
  const named = `${field}\n  var reactNativeFactoryModuleName: String { "${config.name}" }`
  return withAppDelegate(android, ({ modResults: file, ...rest }) => ({
    ...rest,
    modResults: { ...file, contents: replace(file.contents, field, named) },
  }))
}

/** The app is drawn for light surroundings: Android would otherwise turn its own parts dark with the system. */
const withLightSurroundings: ConfigPlugin = config =>
  withMainApplication(config, ({ modResults: file, ...rest }) => {
    const start = 'super.onCreate()'
    const night = 'androidx.appcompat.app.AppCompatDelegate'
    const light = `${start}\n    ${night}.setDefaultNightMode(${night}.MODE_NIGHT_NO)`
    return { ...rest, modResults: { ...file, contents: replace(file.contents, start, light) } }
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

const withPhoneShell: ConfigPlugin = config =>
  withStoreNumber(withWebLinks(withDynamicFrameworks(withLightSurroundings(withRootName(config)))))
export default withPhoneShell
