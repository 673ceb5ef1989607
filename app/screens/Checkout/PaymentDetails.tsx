/*
 * The last page before paying: it sums up the plant, the address, the shipping and the price, with
 * the payment controls in the footer. The purchase comes from usePurchase, and the next step from
 * the store decides what stands in the place of the price. A purchase that began with a bid or an
 * offer already has an agreed rate, so the parts about address and rate are left out for it.
 */
import { StyleSheet, View } from 'react-native'
import { DeliveryAddressSummary } from '../../components/buying/DeliveryAddressSummary.tsx'
import { ShippingRateSummary } from '../../components/buying/ShippingRateSummary.tsx'
import { TermsText } from '../../components/buying/TermsText.tsx'
import { BookingBreakdown } from '../../components/orders/BookingBreakdown.tsx'
import { useErrorInView } from '../../components/ui/form/useErrorInView.ts'
import { ScreenFrame } from '../../components/ui/page/ScreenFrame.tsx'
import { PaymentProviderBadge } from '../../components/ui/pictures/PaymentProviderBadge.tsx'
import { Skeleton } from '../../components/ui/Skeleton.tsx'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { BASE } from '../../components/ui/theme.ts'
import { getAgreedRate } from '../../domain/orders/purchase.ts'
import { t } from '../../i18n/t.ts'
import { selectNextStep, selectOrderToPay } from '../../store/buying/checkoutSelectors.ts'
import { useSelector } from '../../store/hooks.ts'
import { selectOwnPlatformShipping, selectTitle } from '../../store/listings/listingSelectors.ts'
import { BoughtPlant } from './BoughtPlant.tsx'
import { PaymentFooter } from './PaymentFooter.tsx'
import { StepTitle } from './StepTitle.tsx'
import { useMissingPrice } from './useMissingPrice.ts'
import { usePurchase } from './usePurchase.ts'

export const PaymentDetails = () => {
  // Called ahead of all reading and without conditions, so it runs whichever step the purchase is
  // in.
  useMissingPrice()
  const { purchaseId, listingId, addressTo, ownShipping, isDomesticShipping, preview, ...chosen } = usePurchase()
  // Two kinds matter here: 'wait' shows a placeholder, 'pay' the breakdown with the terms. For
  // other kinds that place stays empty.
  const step = useSelector(state => selectNextStep(state, purchaseId))
  // Undefined for a purchase that did not start from an order; isAgreed is then false and the full
  // summary is shown.
  const order = useSelector(state => selectOrderToPay(state, purchaseId))
  // The price may have changed, and the message would cover it.
  const scroll = useErrorInView(step?.kind === 'pay' && chosen.errorPayment?.message)
  // Stays undefined until the rates are there and one of them has the chosen id; the summary gets
  // it as it is.
  const rate = chosen.rates.find(({ object_id }) => object_id === chosen.rateId)
  const isFree = useSelector(selectOwnPlatformShipping(listingId))
  // The listing may not be in the store, so the title that the order carries is the second choice.
  const title = useSelector(selectTitle(listingId)) ?? order?.listingTitle ?? ''
  // From a bid or an offer, address and rate were chosen long ago.
  const isAgreed = order !== undefined && getAgreedRate(order) !== undefined

  // The line "2 of 2" belongs to the way through the message step, which counts itself as 1 of 2.
  // It is dropped when the seller ships or the rate was agreed.
  return (
    <ScreenFrame back scroll={{ ref: scroll }} contentStyle={styles.page} footer={<PaymentFooter />}>
      {!ownShipping && !isAgreed && <AppText muted>{t('screen:form:StepIdOnTotal', { id: 2, total: 2 })}</AppText>}
      <StepTitle
        start={t('screen:checkout:ConfirmAndPaymentTitleStep')}
        end={t('screen:checkout:ConfirmAndPaymentTitleStepPart2')}
      />
      <BoughtPlant listingId={listingId} title={title} hasUnitPrice={!isAgreed} />
      {!isAgreed && (
        <DeliveryAddressSummary
          street={addressTo?.street1}
          name={addressTo?.name}
          phone={addressTo?.phone}
          ownShipping={ownShipping}
        />
      )}
      {ownShipping && <AppText>{t('screen:checkout:ShippedBySeller')}</AppText>}
      {!isAgreed && !ownShipping && <ShippingRateSummary rate={rate} isDomestic={isDomesticShipping} isFree={isFree} />}
      {step?.kind === 'wait' && <Skeleton height={140} />}
      {step?.kind === 'pay' && (
        <View>
          <BookingBreakdown transaction={preview} alwaysOpen primary listingTitle={title} />
          <TermsText textKey="screen:checkout:PurchaseLegalStatement" />
        </View>
      )}
      <PaymentProviderBadge width={115} height={37} />
    </ScreenFrame>
  )
}

const styles = StyleSheet.create({ page: { gap: BASE, paddingBottom: BASE } })
