import { shallowMerge } from '../../domain/records/merge.ts'
import type { Entities, MyUser } from '../../domain/records/records.ts'
import type { MarketplaceClient } from '../marketplace.ts'
import { normalizedIncluded, processJsonApiEntity } from '../normalise.ts'
import type { Call, QueryConfig } from '../query.ts'
import type { One } from '../resources.ts'
import { savedCardOf } from '../users/savedCard.ts'

function readCustomer({ data, included }: One<'stripeCustomer'>) {
  const myUser: MyUser = savedCardOf(processJsonApiEntity(data), normalizedIncluded(included))
  return { myUser }
}

const changeCustomer = (call: Call): QueryConfig<Pick<Entities, 'myUser'>> => ({
  call,
  changesMyUser: true,
  transform: readCustomer,
  update: { myUser: shallowMerge },
})

const whole = { include: ['defaultPaymentMethod'], expand: true }

/** Makes the person one who can keep a card, with their first one if they have it. */
export const createCustomer = ({ stripeCustomer }: MarketplaceClient, email?: string, cardId?: string) =>
  changeCustomer(() => stripeCustomer.create({ stripePaymentMethodId: cardId, stripeCustomerEmail: email }, whole))

export const addCard = ({ stripeCustomer }: MarketplaceClient, cardId: string) =>
  changeCustomer(() => stripeCustomer.addPaymentMethod({ stripePaymentMethodId: cardId }, whole))

/** Takes the saved card away, for good: the provider takes it back from nobody. */
export const removeCard = ({ stripeCustomer }: MarketplaceClient) =>
  changeCustomer(() => stripeCustomer.deletePaymentMethod({}, whole))
