import { deepMerge } from '../../app/domain/records/merge.ts'
import type { Data } from '../../app/domain/records/records.ts'
import { namedId } from '../ids.ts'
import type { User } from '../records.ts'
import type { Services } from '../services.ts'
import { hashPassword } from '../session.ts'

export const seedPassword = 'leaf-and-root'
let seedHash: string | undefined

const capital = (text: string) => text.slice(0, 1).toUpperCase() + text.slice(1)

/** A test may give a username and a password in place of the fields that keep them. */
export const readUser = ({ username, password, ...values }: Data): Data => ({
  ...values,
  ...(typeof username === 'string' && {
    metadata: { username, ...(values.metadata as Data | undefined) },
    protectedData: { username, ...(values.protectedData as Data | undefined) },
  }),
  ...(typeof password === 'string' && { password: hashPassword(password) }),
})

/** A person who can sign in and has a profile photo, with what else is said of them. */
export const makeUser = (id: string, values: Data, { store, clock }: Services): User => {
  const { name, metadata } = values as { name?: string; metadata?: { username?: string } }
  const username = metadata?.username ?? name ?? `user-${id.slice(0, 8)}`
  const imageId = namedId('portrait', username)
  store.save('images', { id: imageId, drawing: ['portrait', username], width: 400, height: 400 })
  const user: User = {
    id,
    email: `${username}@fernquill.test`,
    emailVerified: true,
    password: (seedHash ??= hashPassword(seedPassword)),
    createdAt: clock.iso(),
    firstName: capital(username),
    lastName: '',
    publicData: {},
    protectedData: {},
    privateData: {},
    metadata: { username },
    imageId,
    identity: `apple:${username}`,
  }
  return deepMerge(user, values)
}
