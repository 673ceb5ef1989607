import type { Natives } from '../device.ts'

/** As the local services read a token: whom it stands for. */
const iris = { user: 'iris', identityToken: 'apple:iris', authorizationCode: '1', fullName: null, email: null }
const authorized = 1

export const apple = (): Natives => ({
  ExpoAppleAuthentication: { requestAsync: async () => iris, getCredentialStateAsync: async () => authorized },
})
