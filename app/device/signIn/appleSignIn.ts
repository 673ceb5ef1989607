import {
  AppleAuthenticationCredentialState,
  AppleAuthenticationScope,
  getCredentialStateAsync,
  signInAsync,
} from 'expo-apple-authentication'
import { isAndroid } from '../platform'

export const hasAppleSignIn = !isAndroid

/** What Apple tells of a person: names and address only the first time, and only what they agree to. */
export interface AppleAnswer {
  readonly userId: string
  readonly firstName: string
  readonly lastName: string
  readonly email: string
  readonly idpToken: string
}

const isCancelled = (error: unknown) => (error as { code?: string } | null)?.code === 'ERR_REQUEST_CANCELED'

/** Hands on who the person is at Apple; nothing when they cancel. */
export async function appleSignIn(onUser: (user: AppleAnswer) => void) {
  const { FULL_NAME, EMAIL } = AppleAuthenticationScope
  const answer = await signInAsync({ requestedScopes: [FULL_NAME, EMAIL] }).catch((error: unknown) => {
    if (isCancelled(error)) return null
    throw error
  })
  if (!answer) return
  const state = await getCredentialStateAsync(answer.user)
  if (state !== AppleAuthenticationCredentialState.AUTHORIZED) throw new Error('Apple has not authorised the sign-in')
  onUser({
    userId: answer.user,
    firstName: answer.fullName?.givenName ?? '',
    lastName: answer.fullName?.familyName ?? '',
    email: answer.email ?? '',
    idpToken: answer.identityToken ?? '',
  })
}
