import { namedId } from '../ids.ts'
import { idText } from '../codec.ts'
import { invalid, notFound } from '../http/refusal.ts'
import { withoutPlan } from '../payments/plans.ts'
import { saveUser } from './keep.ts'
import { mergeData } from './merge.ts'
import { command, me, show } from './operation.ts'
import { currentUserResource, payoutResource, userResource } from './userResource.ts'

const names = ['firstName', 'lastName', 'displayName', 'bio'] as const

export const userRoutes = [
  show('marketplace/show', () => ({
    id: namedId('marketplace', 'fernquill'),
    type: 'marketplace',
    attributes: () => ({ name: 'Fernquill' }),
  })),

  show('current_user/show', ask => currentUserResource(me(ask), ask)),

  command('current_user/update_profile', (fields, ask) => {
    const user = me(ask)
    const { store } = ask.services
    const imageId = idText(fields.profileImageId)
    if (imageId && !store.get('images', imageId)) throw invalid('profileImageId: no such image.')
    const texts = Object.fromEntries(
      names.flatMap(name => (typeof fields[name] === 'string' ? [[name, fields[name]]] : [])),
    )

    const saved = saveUser(store, {
      ...user,
      ...texts,
      imageId: imageId ?? user.imageId,
      publicData: mergeData(user.publicData, fields.publicData),
      protectedData: mergeData(user.protectedData, fields.protectedData),
      privateData: mergeData(user.privateData, withoutPlan(fields.privateData)),
    })
    return currentUserResource(saved, ask)
  }),

  show('users/show', ask => {
    const user = ask.services.store.get('users', ask.params.id ?? '')
    if (!user) throw notFound()
    return userResource(user, ask)
  }),

  show('stripe_account/fetch', ask => {
    const payout = payoutResource(me(ask))
    if (!payout) throw notFound()
    return payout
  }),
]
