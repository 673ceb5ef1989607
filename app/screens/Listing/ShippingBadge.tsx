import { StyleSheet, useWindowDimensions } from 'react-native'
import { UpsMark } from '../../components/ui/pictures/UpsMark.tsx'
import { reachOf, Tap } from '../../components/ui/Tap.tsx'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { materialTheme } from '../../components/ui/theme.ts'
import { computeCubicInches, isLargeBox } from '../../domain/selling/shippingBox.ts'
import { MEMBERSHIP_VERIFIED } from '../../domain/users/membership.ts'
import { t } from '../../i18n/t.ts'
import { navigate } from '../../navigation/service.ts'
import { useSelector } from '../../store/hooks.ts'
import {
  selectAuthorInfo,
  selectOwnPlatformShipping,
  selectOwnShipping,
  selectShippingPackage,
} from '../../store/listings/listingSelectors.ts'

const height = 32

/** What buyers save on the shipping of a verified seller's plants. */
export const ShippingBadge = ({ listingId }: { listingId: string }) => {
  const { isVerified } = useSelector(selectAuthorInfo(listingId))
  const isPickUp = useSelector(selectOwnShipping(listingId))
  const isFree = useSelector(selectOwnPlatformShipping(listingId))
  const shippingPackage = useSelector(selectShippingPackage(listingId))
  // In one line on small phones, too.
  const fontSize = useWindowDimensions().width < 375 ? 11 : 12
  if (!isVerified || isPickUp || isFree) return null

  const isLarge = isLargeBox(computeCubicInches({ shippingPackage }))
  return (
    <Tap
      reach={reachOf(height)}
      style={styles.badge}
      onPress={() => navigate('Membership', { plan: MEMBERSHIP_VERIFIED })}
    >
      <UpsMark />
      <AppText bold size={fontSize} color={materialTheme.COLORS.WHITE} style={styles.text}>
        {t(isLarge ? 'screen:listing:LowRate' : 'screen:listing:29FlatRate')}
      </AppText>
    </Tap>
  )
}

const styles = StyleSheet.create({
  badge: {
    alignSelf: 'flex-start',
    maxWidth: '100%',
    minHeight: height,
    paddingHorizontal: 10,
    paddingVertical: 4,
    gap: 6,
    flexDirection: 'row',
    alignItems: 'center',
    borderRadius: height / 2,
    backgroundColor: materialTheme.COLORS.TRUE_BLACK,
  },
  text: { flexShrink: 1 },
})
