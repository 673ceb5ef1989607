import { useState } from 'react'
import { useIsSeller } from '../../components/users/useIsSeller.ts'
import type { TxRole } from '../../domain/orders/orderProcess.ts'
import type { RouteParams } from '../../navigation/routes.ts'

type Params = RouteParams['MyMessages']

/**
 * Whoever sells writes to buyers first, unless the screen was opened for a question of their own. What they choose
 * counts until it is opened for another one. Without a role it is not known yet whether they sell.
 */
export function useRole(params?: Params) {
  const isSeller = useIsSeller()
  const [chosen, setChosen] = useState<{ role: TxRole; params?: Params }>()
  const choose = (role: TxRole) => setChosen({ role, params })

  const role = (): TxRole | undefined => {
    if (isSeller && chosen && chosen.params === params) return chosen.role
    if (params?.defaultAs === 'CUSTOMER') return 'customer'
    return isSeller === undefined ? undefined : isSeller ? 'provider' : 'customer'
  }
  return { role: role(), choose: isSeller ? choose : undefined }
}
