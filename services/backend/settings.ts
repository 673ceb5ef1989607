import type { Call } from '../http/router.ts'
import { get } from './operation.ts'

const setting = (id: string) => (call: Call) => {
  const { id: _, ...values } = call.services.store.get('settings', id) ?? { id }
  return values
}

export const settingRoutes = [
  get('fees', setting('fees')),
  get('intl-shipping-address', setting('intl-shipping-address')),
]
