import { userByEmail } from '../accounts.ts'
import { json } from '../http/answer.ts'
import { Refusal } from '../http/refusal.ts'
import { type Call, route } from '../http/router.ts'
import { endSession, isPassword, renew, signIn, visitorToken } from '../session.ts'

type Form = Record<string, string | undefined>

const grants: Record<string, (call: Call, form: Form) => object | undefined> = {
  client_credentials: ({ services }) => visitorToken(services),
  refresh_token: ({ services }, form) => renew(services, form.refresh_token),
  password: ({ services }, { username = '', password = '' }) => {
    const user = userByEmail(services.store, username)
    return user && isPassword(password, user.password) ? signIn(services, user) : undefined
  },
}

export const sessionRoutes = [
  route('POST', '/services/marketplace/v1/auth/token', call => {
    const form = (call.body ?? {}) as Form
    const token = Object.hasOwn(grants, form.grant_type ?? '') ? grants[form.grant_type!]!(call, form) : undefined
    if (!token) throw new Refusal(401, 'unauthorized', 'Unauthorized')
    return json(token)
  }),
  route('POST', '/services/marketplace/v1/auth/revoke', ({ services, body }) => {
    endSession(services, (body as Form | undefined)?.token)
    return json({ action: 'revoked' })
  }),
]
