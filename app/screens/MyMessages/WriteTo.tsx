import { UserTypeSelector } from '../../components/orders/UserTypeSelector.tsx'
import type { TxRole } from '../../domain/orders/orderProcess.ts'
import { useNewsWith } from './useNewsWith.ts'

interface Props {
  role: TxRole
  choose: (role: TxRole) => void
}

/** Whoever sells chooses here between buyers and sellers. */
export const WriteTo = ({ role, choose }: Props) => {
  const hasNews = useNewsWith(role === 'provider' ? 'customer' : 'provider')
  return <UserTypeSelector asUserType={role} setAsUserType={choose} hasNews={hasNews} />
}
