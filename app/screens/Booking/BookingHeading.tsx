import { StyleSheet, View } from 'react-native'
import { AppText } from '../../components/AppText.tsx'
import type { OrderProps } from '../../components/order/useOrder.ts'
import { ReviewCardContainer } from '../../components/reviews/ReviewCardContainer.tsx'
import { Skeleton } from '../../components/Skeleton.tsx'
import { BASE, materialTheme } from '../../components/theme.ts'
import { WordmarkLogo } from '../../components/WordmarkLogo.tsx'
import { txIsReserveAuctionPending } from '../../domain/orderProcess.ts'
import { getTimeline } from '../../domain/orderTimeline.ts'
import { boundEnd } from '../../domain/text.ts'
import { label, t } from '../../i18n/t.ts'
import { ReserveNotice } from './ReserveNotice.tsx'
import { ReviewButton } from './ReviewButton.tsx'
import { Section } from './Section.tsx'
import { useLiveBill } from './useLiveBill.ts'
import { useParties } from './useParties.ts'

/** What happened last, and what it means for whoever looks. */
export const BookingHeading = (known: OrderProps) => {
  const { order, role } = known
  const { customerReviewId, listingTitle, liveId } = order
  const { other } = useParties(known)
  const live = useLiveBill(order)
  const last = getTimeline(order, role).at(-1)
  const isCalledOff = last?.transition === 'transition/cancel'

  const names = { listingTitle: boundEnd(listingTitle), displayName: other.firstName }
  const ofShow = { listingTitle: live.title, displayName: other.firstName }
  const title = liveId
    ? t(role === 'provider' ? 'screen:booking:liveTitleProvider' : 'screen:booking:liveTitleCustomer', ofShow)
    : label(last?.text, names)

  return (
    <>
      <View style={styles.heading}>
        <WordmarkLogo width={160} height={45} />
        {live.isWaiting ? (
          <Skeleton width="80%" height={20} />
        ) : (
          <AppText p bold center role="heading" color={isCalledOff ? materialTheme.COLORS.ERROR : undefined}>
            {title}
          </AppText>
        )}
        {isCalledOff && (
          <AppText muted center>
            {t('screen:booking:TransitionDeclinedDescription')}
          </AppText>
        )}
        {txIsReserveAuctionPending(order) && <ReserveNotice {...known} />}
      </View>
      {customerReviewId && (
        <Section>
          <ReviewCardContainer id={customerReviewId} showAllContent />
        </Section>
      )}
      <ReviewButton {...known} />
    </>
  )
}

const styles = StyleSheet.create({ heading: { alignItems: 'center', gap: BASE, paddingHorizontal: BASE } })
