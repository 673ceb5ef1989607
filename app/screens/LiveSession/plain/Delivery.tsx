/*
 * Sums up where plants go, by which rate and what still keeps the buyer from paying. Address,
 * rates, chosen rate and error are read from the store, while the payment settings come from their
 * provider. Asking for rates needs the host and the address; pressing a rate dispatches its id for
 * this show, and the first line names the rate the store then holds as the current one.
 */
import { useDispatch } from 'react-redux'
import { useLive } from '../../../components/live/channel/LiveProvider.tsx'
import { useUserPaymentSettings } from '../../../components/live/channel/UserPaymentSettingsProvider.tsx'
import { Banner } from '../../../components/ui/Banner.tsx'
import { AppText } from '../../../components/ui/text/AppText.tsx'
import { label } from '../../../i18n/t.ts'
import { useSelector } from '../../../store/hooks.ts'
import { selectCurrentShippingRate, selectError, selectShipping } from '../../../store/live/purchaseSelectors.ts'
import { saveShippingRate } from '../../../store/live/shipping.ts'
import { selectCurrentUserSavedAddress } from '../../../store/users/currentUserSelectors.ts'
import { Control, Row, Section } from './Section.tsx'

/** How the buyer has the plants sent, and what is still missing before they can buy or bid. */
export const Delivery = () => {
  const { liveId } = useLive()
  // What is not named here stays together in settings, from which the request for rates is called.
  const { hostId, settingsModal, isMissingSettings, hasDefaultPaymentMethod, ...settings } = useUserPaymentSettings()
  const dispatch = useDispatch()
  const address = useSelector(selectCurrentUserSavedAddress)
  const { rates, isLoading } = useSelector(selectShipping(liveId))
  // The rate, its service level and the name may each be absent, and in all three cases the text
  // falls back to 'no rate yet'.
  const chosen = useSelector(selectCurrentShippingRate(liveId))
  const error = useSelector(selectError(liveId))
  // The banner about missing settings needs settingsModal as well, so a buyer who merely lacks
  // something does not see it yet. The address is tested again inside the press handler because
  // disabled tells TypeScript nothing about its type.
  return (
    <Section title="Delivery">
      <AppText>{`To ${address?.street1 ?? 'no address yet'}, by ${chosen?.servicelevel?.name ?? 'no rate yet'}`}</AppText>
      {!hasDefaultPaymentMethod && <AppText>No card yet</AppText>}
      {settingsModal && isMissingSettings && <Banner tone="error" text="Choose a rate and save a card first." />}
      {error && <Banner tone="error" text={label(error.message)} />}
      <Row>
        <Control
          title="Ask for rates"
          disabled={!address || !hostId}
          loading={isLoading}
          onPress={() => address && settings.fetchUserShippingRates(hostId, address)}
        />
        {rates.map(({ object_id: id, servicelevel, amount }) => (
          <Control
            key={id}
            title={`${servicelevel?.name} $${amount}`}
            onPress={() => dispatch(saveShippingRate(liveId, id))}
          />
        ))}
      </Row>
    </Section>
  )
}
