import { StyleSheet, View } from 'react-native'
import { useDispatch } from 'react-redux'
import { StatePill } from '../../components/orders/StatePill.tsx'
import { SwipeToDeleteRow } from '../../components/selling/SwipeToDeleteRow.tsx'
import { Button } from '../../components/ui/Button.tsx'
import { useShare } from '../../components/ui/share/useShare.ts'
import { Tap } from '../../components/ui/Tap.tsx'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { RichText } from '../../components/ui/text/RichText.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
import { UserAvatar } from '../../components/ui/UserAvatar.tsx'
import { formatMoney } from '../../domain/money.ts'
import type { Listing } from '../../domain/records/records.ts'
import { invoiceSellerNet } from '../../domain/selling/invoiceSums.ts'
import { dateTimeInUserZone } from '../../domain/time/dateTime.ts'
import { t } from '../../i18n/t.ts'
import { useSelector } from '../../store/hooks.ts'
import { selectFees, selectListingPrice } from '../../store/listings/listingSelectors.ts'
import { closeListing } from '../../store/selling/listingWrites.ts'

const { COLORS } = materialTheme

interface Props {
  id: string
  /** All are being shared. */
  isBusy: boolean
}

/** One invoice: who is to pay it, what it brings the seller, and the way to send it to its buyer. */
export const QuickInvoiceRow = ({ id, isBusy }: Props) => {
  const invoice = useSelector(({ entities }) => entities.listings[id])
  return invoice && <Row key={id} invoice={invoice} isBusy={isBusy} />
}

const Row = ({ invoice, isBusy }: { invoice: Listing; isBusy: boolean }) => {
  const { _id: id, createdAt, currentStock, publicData } = invoice
  const { groupId = '', hasFullFeesForSeller = false, ownPlatformShipping } = publicData
  const dispatch = useDispatch()
  const isBeingPaid = useSelector(({ quickListings }) => quickListings.beingPaid.includes(id))
  const isPaid = currentStock?.quantity === 0 && !isBeingPaid
  const total = useSelector(selectListingPrice(id))
  const fees = useSelector(selectFees)
  const net = isPaid || !total ? undefined : invoiceSellerNet(total.amount, hasFullFeesForSeller, fees)
  // Its buyer chooses how it ships, and so what that costs.
  const receive = ownPlatformShipping
    ? 'screen:myQuickListings:ReceiveLessShipping'
    : 'screen:myQuickListings:ReceiveAmount'
  const { 'aria-busy': isSharing, ...share } = useShare(`/l/${id}`, link =>
    t('screen:listing:QuickListingShareIntro', { groupId, link }),
  )
  const press = isBusy || isSharing ? {} : share

  return (
    <SwipeToDeleteRow
      name={groupId}
      label={t('screen:listing:DeleteListingAreYouSure')}
      handleDeleteItem={() => dispatch(closeListing(id))}
    >
      <View style={styles.row}>
        {/* Keyboards and screen readers find the button beside it. */}
        <Tap role="none" tabIndex={-1} {...press} style={styles.about}>
          <UserAvatar aria-hidden size="medium" firstName={groupId} />
          <View style={styles.texts}>
            <RichText
              size={16}
              textKey="screen:myQuickListings:ListingTitle"
              values={{ groupId }}
              tags={{ bold: brand }}
            />
            {net && <AppText>{t(receive, { amount: formatMoney(net) })}</AppText>}
            <View style={styles.end}>
              {createdAt && (
                <AppText muted size={12}>
                  {dateTimeInUserZone(createdAt).format('ll')}
                </AppText>
              )}
              {isPaid && <StatePill color="SUCCESS_DARK" text={t('screen:myQuickListings:purchased')} />}
              {isBeingPaid && <StatePill color="PRIMARY_DARK" text={t('screen:booking:statePendingPayment')} />}
            </View>
          </View>
        </Tap>
        <Button
          {...press}
          secondary
          noPadding
          title={t('screen:form:Share')}
          width={80}
          height={44}
          loading={isSharing}
          disabled={isBusy}
        />
      </View>
    </SwipeToDeleteRow>
  )
}

const brand = (text: string) => (
  <AppText bold size={16} color={COLORS.PRIMARY}>
    {text}
  </AppText>
)

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'flex-end',
    alignItems: 'center',
    gap: BASE / 2,
    marginHorizontal: BASE,
    borderBottomWidth: 1,
    borderBottomColor: COLORS.BORDER_COLOR,
  },
  about: {
    flexGrow: 1,
    flexShrink: 1,
    flexBasis: 150,
    flexDirection: 'row',
    alignItems: 'center',
    gap: BASE * 0.75,
    paddingVertical: BASE * 0.75,
  },
  texts: { flex: 1, gap: 2 },
  end: { minHeight: 20, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: BASE / 2 },
})
