/*
 * Shows the offer that stands in an order: who proposed it, the amount, the listing, the time left
 * and the possible answers. All of this is worked out from the order at each render, so a changed
 * order changes a sheet that is already open. The parent owns the ref through which the sheet
 * opens; the code here also opens it when accepting has failed, and closes it once the negotiation
 * is over. The error lives in useAcceptance and is forgotten when the sheet closes.
 */
import { useEffect } from 'react'
import { ScrollView, StyleSheet } from 'react-native'
import type { OrderProps } from '../../components/orders/useOrder.ts'
import { useParties } from '../../components/orders/useParties.ts'
import { Countdown } from '../../components/ui/Countdown.tsx'
import { useBottomRoom } from '../../components/ui/hooks/useBottomRoom.ts'
import { useClock } from '../../components/ui/hooks/useClock.ts'
import { useOnceInFront } from '../../components/ui/hooks/useOnceInFront.ts'
import { BottomSheet, type BottomSheetHandle } from '../../components/ui/sheets/BottomSheet.tsx'
import { SheetBar } from '../../components/ui/sheets/SheetBar.tsx'
import { Tap } from '../../components/ui/Tap.tsx'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
import { getOfferEnd, getStandingOffer } from '../../domain/buying/offers.ts'
import { formatMoney } from '../../domain/money.ts'
import { getOtherId, txIsInNegotiation } from '../../domain/orders/orderProcess.ts'
import { t } from '../../i18n/t.ts'
import { navigate, push } from '../../navigation/service.ts'
import { useSelector } from '../../store/hooks.ts'
import { OfferAnswers } from './OfferAnswers.tsx'
import { useAcceptance } from './useAcceptance.ts'

const { COLORS } = materialTheme

interface Props extends OrderProps {
  sheet: React.RefObject<BottomSheetHandle | null>
}

/** The offer on which a negotiation stands, and what one can answer. */
export const OfferSheet = ({ sheet, ...known }: Props) => {
  const { order, role } = known
  const { other } = useParties(known)
  const name = useSelector(({ entities }) => entities.users[other.userId ?? '']?.metadata?.username) ?? other.firstName
  const room = useBottomRoom()
  const end = getOfferEnd(order)
  // At the very end of its time the offer still stands; only a later moment counts as expired.
  const isExpired = useClock(now => now > end)
  // What forgets the error belongs to the closing of the sheet, so it is kept out of what is
  // spread into OfferAnswers.
  const { forget, ...acceptance } = useAcceptance(known)
  const { error } = acceptance
  const isOpenOffer = txIsInNegotiation(order)
  const offer = getStandingOffer(order)
  // An offer names the role that made it, not a user, so it is compared with the role of whoever
  // is looking.
  const isMine = offer?.by === role

  // Whoever has closed the sheet meanwhile would not hear of it.
  useOnceInFront(error !== null, () => sheet.current?.open())
  // It depends on the order and not on a tap, so the sheet also closes when the negotiation ends
  // for another reason than an answer given here.
  useEffect(() => {
    if (!isOpenOffer) sheet.current?.close()
  }, [isOpenOffer, sheet])

  const close = () => sheet.current?.close()
  const { listingId } = order
  // The chat can stay mounted beneath the next screen, and a sheet left open would still be there
  // on the way back.
  const show = () => {
    close()
    push('Listing', { screen: 'Listing', params: { listingId } })
  }
  // The standing price goes along to the form, or undefined if no offer stands. The role goes
  // along too, since either side may come from here.
  const makeOffer = () => {
    close()
    navigate('MakeListingOffer', {
      recipientId: getOtherId(order, role),
      listingId,
      price: offer?.price,
      isInitiated: true,
      transitionRole: role,
    })
  }
  // The countdown and the note about expiry exclude each other. Where the price formats to
  // nothing, a dash keeps its place.
  return (
    <BottomSheet
      ref={sheet}
      aria-label={t('screen:messages:OfferSummary')}
      top={200}
      isFitted
      bar={<SheetBar onClose={close} />}
      onClose={forget}
    >
      <ScrollView contentContainerStyle={[styles.content, room]}>
        <AppText center size={16}>
          {isMine ? t('screen:listing:ProposeOffer') : t('screen:listing:ProposeOfferWithName', { name })}
        </AppText>
        <AppText bold center h1 color={COLORS.PRIMARY}>
          {formatMoney(offer?.price) || '–'}
        </AppText>
        <AppText center>{t('screen:form:for')}</AppText>
        <Tap role="link" reach={8} onPress={show}>
          <AppText center underline size={16} color={COLORS.PRIMARY}>
            {order.listingTitle}
          </AppText>
        </Tap>
        {!isExpired && <Countdown label={t('screen:listing:ExpireOffer')} end={end} />}
        <OfferAnswers
          // Whoever looked at their own offer had no other in mind to accept.
          key={offer?.by}
          {...acceptance}
          offer={offer}
          isMine={isMine}
          isExpired={isExpired}
          makeOffer={makeOffer}
        />
        {isExpired && (
          <AppText center muted>
            {t('screen:listing:ExpiredOffer')}
          </AppText>
        )}
      </ScrollView>
    </BottomSheet>
  )
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: BASE, gap: BASE / 2 },
})
