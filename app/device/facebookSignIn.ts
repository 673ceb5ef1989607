import { settings } from '../settings.ts'

/** Hands on a token of the person's Facebook account, which the device may hold already; nothing when they cancel. */
export async function facebookSignIn(onToken: (accessToken: string) => void) {
  // A build that is not set up for it cannot load the package.
  const { AccessToken, LoginManager } = await import('react-native-fbsdk-next')
  const held = await AccessToken.getCurrentAccessToken()
  if (held && held.expirationTime > Date.now()) return onToken(held.accessToken)

  const { isCancelled } = await LoginManager.logInWithPermissions(['public_profile', 'email'])
  if (isCancelled) return
  const given = await AccessToken.getCurrentAccessToken()
  if (!given) throw new Error('Facebook gave no token')
  onToken(given.accessToken)
}

/** Else the token that the device holds would let the next person in as the last one. */
export async function facebookSignOut() {
  if (settings.facebookAppId) (await import('react-native-fbsdk-next')).LoginManager.logOut()
}
