import { StyleSheet } from 'react-native'
import Svg, { Path } from 'react-native-svg'
import { useDispatch } from 'react-redux'
import { t } from '../../i18n/t.ts'
import { openWith } from '../../navigation/service.ts'
import { selectIsLiked, updateMyWishlist } from '../../store/discovery/wishlist.ts'
import { useSelector } from '../../store/hooks.ts'
import { selectTitle } from '../../store/listings/listingSelectors.ts'
import { selectCurrentUserIsSignedIn } from '../../store/users/currentUserSelectors.ts'
import { reachOf, Tap } from '../ui/Tap.tsx'
import { materialTheme } from '../ui/theme.ts'

const { COLORS } = materialTheme
const size = 30

interface Props {
  listingId: string
  /** In its place in a row, not over a card's corner. */
  notFloating?: boolean
  whiteBackground?: boolean
  isLargeTouchable?: boolean
}

const colours = (isLiked: boolean, isOnWhite: boolean) =>
  isLiked
    ? { fill: isOnWhite ? COLORS.PRIMARY : COLORS.SECONDARY, stroke: COLORS.PRIMARY }
    : { fill: isOnWhite ? COLORS.WHITE : COLORS.LIGHT_TRANSPARENT, stroke: isOnWhite ? COLORS.PRIMARY : COLORS.WHITE }

export const WishlistHeartButton = (props: Props) => {
  const { listingId, notFloating = false, whiteBackground = false, isLargeTouchable = false } = props
  const dispatch = useDispatch()
  const isSignedIn = useSelector(selectCurrentUserIsSignedIn)
  const isLiked = useSelector(selectIsLiked(listingId))
  const title = useSelector(selectTitle(listingId))
  const press = () => {
    if (isSignedIn) return dispatch(updateMyWishlist(listingId, !isLiked))
    openWith('SignInModal', {
      reason: t('screen:signIn:ToLike'),
      goOn: () => dispatch(updateMyWishlist(listingId, true)),
    })
  }

  return (
    <Tap
      role="switch"
      aria-checked={isLiked}
      aria-label={[t('screen:user:MyFavorites'), title].filter(Boolean).join(', ')}
      reach={reachOf(isLargeTouchable ? 50 : size)}
      style={[styles.heart, !notFloating && styles.floating, isLargeTouchable && styles.large]}
      pressedStyle={styles.pressed}
      onPress={press}
    >
      <Svg width={size} height={size} viewBox="0 0 24 24">
        {!whiteBackground && <Path d={heart} fill="none" stroke={COLORS.DIMMED} strokeWidth={3} />}
        <Path d={heart} {...colours(isLiked, whiteBackground)} strokeWidth={1.7} strokeLinejoin="round" />
      </Svg>
    </Tap>
  )
}

const heart =
  'M12 20.5C5.5 15.2 3 12.2 3 8.6C3 5.9 5.1 3.9 7.6 3.9C9.4 3.9 11.1 4.8 12 6.4C12.9 4.8 14.6 3.9 16.4 3.9C18.9 3.9 21 5.9 21 8.6C21 12.2 18.5 15.2 12 20.5Z'

const styles = StyleSheet.create({
  heart: { alignItems: 'center', justifyContent: 'center' },
  floating: { position: 'absolute', top: 4, right: 6 },
  // The heart stays in its corner.
  large: { width: 50, height: 50, alignItems: 'flex-end', justifyContent: 'flex-start' },
  pressed: { transform: [{ scale: 0.85 }] },
})
