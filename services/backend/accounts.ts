import { newUsername, openAccount, userByUsername } from '../accounts.ts'
import { Refusal } from '../http/refusal.ts'
import type { Call } from '../http/router.ts'
import { readApple, readFacebook, userByIdentity } from '../identity.ts'
import { sendMail } from '../mails.ts'
import { saveUser } from '../marketplace/keep.ts'
import { signIn } from '../session.ts'
import { caller, post } from './operation.ts'

const fieldsOf = ({ body }: Call) => (body ?? {}) as Readonly<Record<string, unknown>>

/** The person whom Apple's dialog named, as the app passes it on. */
const appleUser = (call: Call) => (fieldsOf(call).user ?? {}) as Readonly<Record<string, unknown>>

export const accountRoutes = [
  post('unused-username-discourse', call => !userByUsername(call.services.store, String(fieldsOf(call).username))),

  post('update-username', call => {
    const user = caller(call)
    const username = newUsername(call.services.store, fieldsOf(call).username, user.id)
    saveUser(call.services.store, {
      ...user,
      protectedData: { ...user.protectedData, username },
      metadata: { ...user.metadata, username },
    })
    return {}
  }),

  post('get-user-by-username', call => {
    const user = userByUsername(call.services.store, String(fieldsOf(call).username))
    if (!user) throw new Refusal(404, 'user-not-found')
    return { userId: user.id }
  }),

  post('mailchimp', call => {
    sendMail(call.services, String(fieldsOf(call).email), 'newsletter')
    return {}
  }),

  post('auth/mobile-login-with-idp', call => {
    const person = readFacebook(fieldsOf(call).idpToken)
    return signIn(call.services, userByIdentity(call.services.store, person))
  }),

  post('auth/fb-user-data', call => {
    const { email, firstName, lastName } = readFacebook(fieldsOf(call).idpToken)
    return { email, first_name: firstName, last_name: lastName }
  }),

  post('auth/apple-sign-in', call => {
    const user = userByIdentity(call.services.store, readApple(appleUser(call)))
    return { loginData: signIn(call.services, user) }
  }),

  post('auth/create-user-with-apple', call => {
    const user = appleUser(call)
    const { identity } = readApple(user)
    openAccount(call.services, user, {
      identity,
      username: user.username ?? '',
      emailVerified: user.emailVerified === true,
    })
    return {}
  }),
]
