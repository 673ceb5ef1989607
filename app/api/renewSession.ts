import type { MarketplaceClient } from './marketplace.ts'
import { plainCall } from './query.ts'

/** Any call of the platform renews a session that has grown old; our own backend only gets to see it. */
export const renewSession = ({ marketplace }: MarketplaceClient) => plainCall(() => marketplace.show())
