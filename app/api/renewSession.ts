import type { MarketplaceClient } from './marketplace.ts'
import type { QueryConfig } from './query.ts'

/** Any call of the platform renews a session that has grown old; our own backend only gets to see it. */
export const renewSession = ({ marketplace }: MarketplaceClient): QueryConfig<unknown> => ({
  call: () => marketplace.show(),
  transform: () => undefined,
  update: {},
})
