import type { MarketplaceClient } from '../api/marketplace.ts'
import type { TokenStore } from '../api/tokenStore.ts'
import type { Watcher } from '../store/runner.ts'

export interface Services {
  readonly client: MarketplaceClient
  readonly tokenStore: TokenStore
}
export type AppWatcher = Watcher<Services>
