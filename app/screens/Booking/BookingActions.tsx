/*
 * Offers the buyer or the seller of an order the buttons that fit its present state.
 * getOrderActions decides from the order, the role and the time which actions are open, and each
 * button asks can for its own. Shipping, receiving and accepting a bid are requests sent from here
 * after a confirmation; paying, making an offer and opening a dispute lead elsewhere. The request
 * state is kept in the store for each order and gives the buttons their loading look and the
 * banner its error.
 */
import { useState } from 'react'
import { useDispatch } from 'react-redux'
import { useOpenToPay } from '../../components/orders/useOpenToPay.ts'
import type { OrderProps } from '../../components/orders/useOrder.ts'
import { Button } from '../../components/ui/Button.tsx'
import { ErrorBanner } from '../../components/ui/ErrorBanner.tsx'
import { useClock } from '../../components/ui/hooks/useClock.ts'
import { askFirst } from '../../components/ui/sheets/askFirst.ts'
import { materialTheme } from '../../components/ui/theme.ts'
import { WarningIcon } from '../../components/ui/WarningIcon.tsx'
import { openUrl } from '../../device/links/openUrl'
import { getOrderActions, getParcel, type OrderAction, stepTitles } from '../../domain/orders/orderActions.ts'
import { t } from '../../i18n/t.ts'
import { navigate } from '../../navigation/service.ts'
import { useSelector } from '../../store/hooks.ts'
import { selectListingPrice } from '../../store/listings/listingSelectors.ts'
import { acceptAuctionOffer, receiveOrder, selectOrderPage, shipOrder } from '../../store/orders/orders.ts'
import { LabelButton } from './LabelButton.tsx'
import { Section } from './Section.tsx'

/**
 * The order of the entries is the order of the buttons. An action added here also needs its title
 * in stepTitles, and its request has to take just the booking id.
 */
const steps = [
  ['ship', shipOrder],
  ['receive', receiveOrder],
  ['acceptBid', acceptAuctionOffer],
] as const

/** What one side can do about an order now. */
export const BookingActions = ({ order, role }: OrderProps) => {
  const { _id: bookingId, listingId = '', customerId: recipientId } = order
  const dispatch = useDispatch()
  const openToPay = useOpenToPay(order)
  const { isLoadingOnMutateBooking: isBusy, errorOnMutateBooking: error } = useSelector(selectOrderPage(bookingId))
  // What failed on an earlier visit says nothing now.
  const [earlierError] = useState(error)
  const price = useSelector(selectListingPrice(listingId))
  // Joined into one string, so that the result stays equal from one tick to the next while the
  // actions are the same; an array would be a new value each time. Two actions give
  // "ship,dispute", and none gives an empty string, which is falsy in the test for the customer
  // below.
  const actions = useClock(now => getOrderActions(order, role, now).join())
  const can = (action: OrderAction) => actions.split(',').includes(action)
  // A step that can no longer be taken has not failed.
  const hasFailed = error && error !== earlierError && steps.some(([action]) => can(action))
  // A parcel that can be followed keeps the section in view for a customer who has nothing left to
  // do. A provider keeps it even without one, because LabelButton is shown to that role whatever
  // the actions are.
  const { tracking } = getParcel(order)
  const isBuyerBanned = useSelector(({ entities }) => entities.users[order.customerId ?? '']?.banned)
  // Nobody deals with an account that was closed for good reason.
  if (isBuyerBanned || (role === 'customer' && !actions && !tracking)) return null

  // The offer goes to the customer of this order and starts from the listing's price in the store.
  const makeOffer = () =>
    navigate('MakeListingOffer', {
      recipientId,
      listingId,
      price,
      transitionRole: 'provider',
      isInitiated: true,
      isInitiatedForAuction: true,
    })

  // The steps share one busy flag, so a running request shows on every step button in view, and on
  // the offer button too.
  return (
    <Section>
      {hasFailed && <ErrorBanner icon={<WarningIcon />} text={t('screen:form:Error')} />}
      {steps.map(
        ([action, request]) =>
          can(action) && (
            <Button
              key={action}
              title={t(stepTitles[action])}
              loading={isBusy}
              onPress={() =>
                askFirst({ title: t('screen:booking:ConfirmAction'), isFinal: true }, () =>
                  dispatch(request(bookingId)),
                )
              }
            />
          ),
      )}
      {can('makeOffer') && (
        <Button secondary title={t('screen:listing:MakeYourOffer')} loading={isBusy} onPress={makeOffer} />
      )}
      {can('pay') && <Button title={t('screen:listing:buyNow')} onPress={openToPay} />}
      {role === 'provider' && <LabelButton order={order} />}
      {tracking && <Button secondary title={t('screen:booking:followPackage')} onPress={() => openUrl(tracking)} />}
      {can('dispute') && (
        <Button
          clear
          color={materialTheme.COLORS.MUTED}
          title={t('screen:booking:dispute')}
          onPress={() => navigate('Dispute', { bookingId })}
        />
      )}
    </Section>
  )
}
