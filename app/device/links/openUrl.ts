import { Linking } from 'react-native'
import { reportError } from '../monitoring/crash'

/** Opens an address outside of the app, in the system's browser. */
export const openUrl = (url: string) => void Linking.openURL(url).catch(reportError)
