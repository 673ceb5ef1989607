import { newEmail, newPassword, openAccount, userByEmail } from '../accounts.ts'
import { Refusal, forbidden, invalid } from '../http/refusal.ts'
import { readFacebook } from '../identity.ts'
import { sendMail } from '../mails.ts'
import { namedId } from '../ids.ts'
import type { User } from '../records.ts'
import { isPassword } from '../session.ts'
import { saveUser } from './keep.ts'
import { type Ask, command, me } from './operation.ts'
import { currentUserResource } from './userResource.ts'

/** A change of e-mail or password takes the password that holds now. */
const change = (
  path: string,
  next: (fields: Readonly<Record<string, unknown>>, user: User, ask: Ask) => Partial<User>,
) =>
  command(`current_user/${path}`, (fields, ask) => {
    const user = me(ask)
    const { currentPassword } = fields
    if (typeof currentPassword !== 'string' || !isPassword(currentPassword, user.password)) throw forbidden()
    return currentUserResource(saveUser(ask.services.store, { ...user, ...next(fields, user, ask) }), ask)
  })

export const accountRoutes = [
  command('current_user/create', (fields, ask) =>
    currentUserResource(openAccount(ask.services, fields, { password: newPassword(fields.password) }), ask),
  ),

  command('current_user/create_with_idp', (fields, ask) => {
    if (fields.idpId !== 'facebook') throw invalid('idpId: facebook.')
    const { identity, email } = readFacebook(fields.idpToken)
    const { username } = (fields.protectedData ?? {}) as Readonly<Record<string, unknown>>
    return currentUserResource(
      openAccount(ask.services, fields, { identity, username, emailVerified: fields.email === email }),
      ask,
    )
  }),

  change('change_email', ({ email }, { id }, { services }) => ({
    email: newEmail(services.store, email, id),
    emailVerified: false,
  })),
  change('change_password', ({ newPassword: password }) => ({ password: newPassword(password) })),

  command('password_reset/request', ({ email }, { services }) => {
    const user = typeof email === 'string' ? userByEmail(services.store, email) : undefined
    if (!user) throw new Refusal(409, 'email-not-found')
    sendMail(services, user.email, 'password-reset')
    return { id: namedId('password-reset', user.id), type: 'passwordReset', attributes: () => ({}) }
  }),
]
