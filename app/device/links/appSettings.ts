import { Linking } from 'react-native'
import { reportError } from '../monitoring/crash'

/** Opens what the phone's own settings say of the app. */
export const openAppSettings: (() => void) | undefined = () => void Linking.openSettings().catch(reportError)
