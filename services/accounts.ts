import { randomUUID } from 'node:crypto'
import { PASSWORD_MAX_LENGTH, PASSWORD_MIN_LENGTH, isUsername } from '../app/domain/accountRules.ts'
import type { Data } from '../app/domain/records/records.ts'
import { Refusal, invalid } from './http/refusal.ts'
import { saveUser } from './marketplace/keep.ts'
import { mergeData } from './marketplace/merge.ts'
import { withoutPlan } from './payments/plans.ts'
import type { Services } from './services.ts'
import { hashPassword } from './session.ts'
import type { Store } from './store.ts'

const sameText = (a: unknown, b: string) => typeof a === 'string' && a.toLowerCase() === b.toLowerCase()

export const userByEmail = (store: Store, email: string) =>
  store.find('users', user => sameText(user.email, email.trim()))

export const userByUsername = (store: Store, username: string) =>
  store.find('users', ({ metadata }) => sameText(metadata.username, username))

/** An address that is well formed and nobody else's. */
export const newEmail = (store: Store, value: unknown, ownId?: string) => {
  const email = typeof value === 'string' ? value.trim() : ''
  if (!/^[^\s@]+@[^\s@]+\.[^\s@]+$/.test(email)) throw invalid('email: an address.')
  const owner = userByEmail(store, email)
  if (owner && owner.id !== ownId) throw new Refusal(409, 'email-taken')
  return email
}

export const newUsername = (store: Store, value: unknown, ownId?: string) => {
  if (typeof value !== 'string' || !isUsername(value)) throw invalid('username: 3 to 20 letters, digits, _ . and -.')
  const owner = userByUsername(store, value)
  if (owner && owner.id !== ownId) throw new Refusal(409, 'username-taken')
  return value
}

export const newPassword = (value: unknown) => {
  if (typeof value !== 'string' || value.length < PASSWORD_MIN_LENGTH || value.length > PASSWORD_MAX_LENGTH)
    throw invalid(`password: ${PASSWORD_MIN_LENGTH} to ${PASSWORD_MAX_LENGTH} characters.`)
  return hashPassword(value)
}

interface Proof {
  /** Hashed. Without one, only the identity opens the account. */
  readonly password?: string
  readonly identity?: string
  readonly username?: unknown
  /** Facebook and Apple vouch for the addresses that they know, not for one typed in their place. */
  readonly emailVerified?: boolean
}

/** Opens an account with what the person typed: no photo, no plan, no metadata but the username. */
export const openAccount = (
  { store, clock }: Services,
  fields: Data,
  { password, identity, emailVerified = false, ...proof }: Proof,
) => {
  const text = (name: string) => (typeof fields[name] === 'string' ? fields[name] : '')
  const username = proof.username === undefined ? {} : { username: newUsername(store, proof.username) }
  if (identity && store.find('users', user => user.identity === identity)) throw new Refusal(409, 'identity-taken')
  return saveUser(store, {
    id: randomUUID(),
    email: newEmail(store, fields.email),
    emailVerified,
    password: password ?? hashPassword(randomUUID()),
    createdAt: clock.iso(),
    firstName: text('firstName'),
    lastName: text('lastName'),
    publicData: mergeData({}, fields.publicData),
    protectedData: { ...mergeData({}, fields.protectedData), ...username },
    privateData: mergeData({}, withoutPlan(fields.privateData)),
    metadata: username,
    identity,
  })
}
