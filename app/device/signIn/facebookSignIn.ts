import { requestTrackingPermissionsAsync } from 'expo-tracking-transparency'
import { settings } from '../../settings.ts'

/** A build without it cannot even load the package. */
export const hasFacebookSignIn = Boolean(settings.facebookAppId)

/**
 * Hands on a token of the person's Facebook account, which the device may hold already; nothing when they cancel.
 * On iPhones Facebook gives a usable one only to people who allow tracking. Androids do not ask.
 */
export async function facebookSignIn(onToken: (accessToken: string) => void, onDenied: () => void) {
  const { AccessToken, LoginManager } = await import('react-native-fbsdk-next')
  const held = await AccessToken.getCurrentAccessToken()
  if (held && held.expirationTime > Date.now()) return onToken(held.accessToken)

  if (!(await requestTrackingPermissionsAsync()).granted) return onDenied()
  const { isCancelled } = await LoginManager.logInWithPermissions(['public_profile', 'email'])
  if (isCancelled) return
  const given = await AccessToken.getCurrentAccessToken()
  if (!given) throw new Error('Facebook gave no token')
  onToken(given.accessToken)
}

/** Else the token that the device holds would let the next person in as the last one. */
export async function facebookSignOut() {
  if (hasFacebookSignIn) (await import('react-native-fbsdk-next')).LoginManager.logOut()
}
