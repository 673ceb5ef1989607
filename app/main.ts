import { createMarketplaceClient } from './api/marketplace.ts'
import { tokenStore } from './api/tokenStore.ts'
import { reportError } from './device/monitoring/crash'
import { createAppStore } from './store/store.ts'
import { watchers } from './tasks/root.ts'

/** The one store of the app, its watchers already waiting for requests. */
export const store = createAppStore(watchers, { client: createMarketplaceClient(tokenStore), tokenStore }, reportError)
