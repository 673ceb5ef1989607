/*
 * Fills an empty order list with a drawing, a title and a button that leads on: sellers go to
 * their listings, buyers to the home screen. Without a role it shows what buyers see.
 */
import { EmptyState } from '../../components/ui/page/EmptyState.tsx'
import { PottedPlant } from '../../components/ui/pictures/PottedPlant.tsx'
import type { TxRole } from '../../domain/orders/orderProcess.ts'
import { t } from '../../i18n/t.ts'
import { navigate } from '../../navigation/service.ts'

/**
 * Created once and shared by both branches.
 */
const drawing = <PottedPlant width={140} height={140} />
const sell = () => navigate('Profile', { screen: 'MyListings', params: { dontOpenCreateListingModalByDefault: true } })

/** Where somebody has bought, or sold, nothing yet. */
export const NoOrders = ({ role }: { role?: TxRole }) =>
  role === 'provider' ? (
    <EmptyState
      drawing={drawing}
      title={t('screen:booking:NoBookings')}
      button={{ title: t('screen:myListings:AddListings'), onPress: sell }}
    />
  ) : (
    <EmptyState
      drawing={drawing}
      title={t('screen:booking:NoOrders')}
      button={{ title: t('screen:form:Explore'), onPress: () => navigate('Home') }}
    />
  )
