import { Refusal } from './http/refusal.ts'
import { userByEmail } from './accounts.ts'
import type { Store } from './store.ts'

/** Texts stand in for the signed tokens of the dialogs: `facebook:<e-mail>:<first>:<last>` and `apple:<user id>`. */
const refused = () => new Refusal(401, 'unauthorized')

export const readFacebook = (token: unknown) => {
  const [identity, email = '', firstName = '', lastName = ''] =
    /^facebook:([^:]*):([^:]*):([^:]*)$/.exec(String(token)) ?? []
  if (!identity) throw refused()
  return { identity, email, firstName, lastName }
}

/** The token must be that of the person whom the request names. */
export const readApple = ({ idpToken, userId }: { readonly idpToken?: unknown; readonly userId?: unknown } = {}) => {
  if (typeof userId !== 'string' || !userId || idpToken !== `apple:${userId}`) throw refused()
  return { identity: idpToken as string, email: '' }
}

/** Somebody with an ordinary account may also come by Facebook, which vouches for the e-mail address. */
export const userByIdentity = (store: Store, { identity, email }: { identity: string; email: string }) => {
  const user = store.find('users', one => one.identity === identity) ?? (email ? userByEmail(store, email) : undefined)
  if (!user) throw new Refusal(404, 'user-not-found')
  return user
}
