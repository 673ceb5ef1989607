/*
 * One button that either opens an existing parcel label or asks the store to get one, depending on
 * what getParcel finds in the order. Loading and failure are read from the order's page state in
 * the store, under the same booking id that the requests are sent with.
 */
import { useState } from 'react'
import { useDispatch } from 'react-redux'
import { Button } from '../../components/ui/Button.tsx'
import { ErrorBanner } from '../../components/ui/ErrorBanner.tsx'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { openUrl } from '../../device/links/openUrl'
import { getParcel, isToBeSent } from '../../domain/orders/orderActions.ts'
import { isToPay } from '../../domain/orders/purchase.ts'
import type { Booking } from '../../domain/records/records.ts'
import { t } from '../../i18n/t.ts'
import { useSelector } from '../../store/hooks.ts'
import { printLabel, requestLiveLabel, selectOrderPage } from '../../store/orders/orders.ts'

/** Opens the label of the parcel; one that is not there yet is made first, or comes by mail after a show. */
export const LabelButton = ({ order }: { order: Booking }) => {
  const { _id: bookingId, liveId, attributes } = order
  const dispatch = useDispatch()
  const { isLoadingLabel, errorOnLabel } = useSelector(selectOrderPage(bookingId))
  // Keeps the error that was in the store when the button was mounted. It has no setter on purpose
  // of comparison: only an error that differs from it is shown, so an old failure is not reported
  // again on coming back.
  const [earlierError] = useState(errorOnLabel)
  const { label } = getParcel(order)
  // Matters only while there is no label: one that exists can be opened even when the parcel is no
  // longer to be sent.
  const canAsk = isToBeSent(order) && !attributes.protectedData?.ownShipping
  const press = () => {
    if (label) return openUrl(label)
    dispatch(liveId ? requestLiveLabel(bookingId, liveId) : printLabel(bookingId))
  }
  return (
    <>
      {!label && errorOnLabel && errorOnLabel !== earlierError && <ErrorBanner text={t('screen:form:Error')} />}
      <Button
        secondary
        title={t(liveId ? 'screen:booking:printLabelLive' : 'screen:booking:printLabel')}
        loading={isLoadingLabel}
        disabled={!label && !canAsk}
        onPress={press}
      />
      {isToPay(order) && (
        <AppText muted center size={13}>
          {t('screen:booking:LabelOncePaid')}
        </AppText>
      )}
    </>
  )
}
