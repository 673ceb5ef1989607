import type { Device, Natives } from '../device.ts'

/** As the local services read a token: whom it stands for. */
const accessToken = 'facebook:iris@fernquill.test:Iris:Bennett'

/** Only a build with an id has this part. Without one, an Android phone refuses it and an iPhone has none. */
export function facebook({ platform, setup }: Device): Natives {
  if (setup.isBare) {
    const refused = 'The SDK has not been initialized'
    return platform === 'ios' ? {} : { FBAccessToken: refused, FBLoginManager: refused, FBAppEventsLogger: refused }
  }
  let isSignedIn = false
  return {
    FBAccessToken: {
      getCurrentAccessToken: (done: (token?: object) => void) =>
        done(isSignedIn ? { accessToken, expirationTime: Date.now() + 3_600_000 } : undefined),
    },
    FBLoginManager: {
      async logInWithPermissions() {
        isSignedIn = true
        return { isCancelled: false }
      },
      logOut() {
        isSignedIn = false
      },
    },
    FBAppEventsLogger: { getConstants: () => ({}), logEvent() {}, logPurchase() {} },
  }
}
