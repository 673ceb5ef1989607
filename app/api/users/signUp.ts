import type { MarketplaceClient } from '../marketplace.ts'
import { processJsonApiEntity } from '../normalise.ts'
import type { Call, QueryConfig } from '../query.ts'
import type { One } from '../resources.ts'

/** Makes an account; it counts as made only when the answer shows it. Its record comes with the sign-in. */
const queryCreateAccount = (call: Call): QueryConfig<string> => ({
  call,
  transform: ({ data }: One<'user'>) => processJsonApiEntity(data).id,
  update: {},
})

export const createAccount = (client: MarketplaceClient, fields: object) =>
  queryCreateAccount(() => client.currentUser.create(fields, { expand: true }))

export const createFacebookAccount = (client: MarketplaceClient, fields: object) =>
  queryCreateAccount(() => client.currentUser.createWithIdp(fields, { expand: true }))
