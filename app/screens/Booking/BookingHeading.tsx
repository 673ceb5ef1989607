/*
 * Heads the order page with the logo, a title for the latest state and, where they apply, advice
 * on a cancelled order and the notice about a pending reserve auction. The title has three states:
 * undefined shows a skeleton, an empty string shows nothing, and other text becomes the heading.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import type { OrderProps } from '../../components/orders/useOrder.ts'
import { Announcement } from '../../components/ui/Announcement.tsx'
import { WordmarkLogo } from '../../components/ui/pictures/WordmarkLogo.tsx'
import { Skeleton } from '../../components/ui/Skeleton.tsx'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
import { txIsReserveAuctionPending, txLastTransition } from '../../domain/orders/orderProcess.ts'
import { t } from '../../i18n/t.ts'
import { ReserveNotice } from './ReserveNotice.tsx'
import { useTitle } from './useTitle.ts'

/** What happened last, and what it means for whoever looks. */
export const BookingHeading = (known: OrderProps) => {
  const title = useTitle(known)
  // Kept from the first render, so that the title the page opened with is not announced, only a
  // later one. If it was undefined at first, the title that arrives afterwards counts as a change
  // and is read out.
  const [firstTitle] = useState(title)
  // Turns the title red and adds a line by role: the seller is told not to ship, the buyer gets
  // the text for a declined order.
  const isCalledOff = txLastTransition(known.order) === 'transition/cancel'
  return (
    <View style={styles.heading}>
      <Announcement text={title === firstTitle ? '' : title} />
      <WordmarkLogo width={160} height={45} />
      {title === undefined ? (
        <Skeleton width="80%" height={20} />
      ) : (
        title !== '' && (
          <AppText
            p
            bold
            center
            role="heading"
            aria-level={1}
            color={isCalledOff ? materialTheme.COLORS.ERROR : undefined}
          >
            {title}
          </AppText>
        )
      )}
      {isCalledOff && (
        <AppText muted center>
          {t(`screen:booking:${known.role === 'provider' ? 'DoNotShip' : 'TransitionDeclinedDescription'}`)}
        </AppText>
      )}
      {txIsReserveAuctionPending(known.order) && <ReserveNotice {...known} />}
    </View>
  )
}

const styles = StyleSheet.create({ heading: { alignItems: 'center', gap: BASE, paddingHorizontal: BASE } })
