/*
 * Draws a bar with a button at the left, a centred title with an optional picture, and room for an
 * element at the right. What the left button does is settled in order: the screen's own handler,
 * else `leave` if `back` is set, else the way home. How the button looks is a separate matter:
 * `isModal` changes its sign and name, not where it leads.
 */
import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import { isAndroid } from '../../../device/platform'
import { t } from '../../../i18n/t.ts'
import { navigate } from '../../../navigation/service.ts'
import { Icon } from '../Icon.tsx'
import { Tap } from '../Tap.tsx'
import { AppText } from '../text/AppText.tsx'
import { BASE, materialTheme } from '../theme.ts'
import { UserAvatar } from '../UserAvatar.tsx'
import { leave } from './leave.ts'

const { COLORS } = materialTheme

/**
 * `ScreenFrame` extends these and passes on what it does not use itself, so a prop added here can
 * be given there too.
 */
export interface HeaderProps {
  /** The left button goes back one screen; without it, it leads home. */
  back?: boolean
  /** A cross in place of the chevron. */
  isModal?: boolean
  /**
   * Replaces the name that is read out in either case, but is drawn as text only beside the cross
   * of a modal.
   */
  closeLabel?: string
  white?: boolean
  /**
   * Called without arguments. Once given, it decides alone, and `back` no longer matters.
   */
  handleBackPress?: () => void
  title?: string
  /**
   * Shown only together with a title, which also serves as the first name for the avatar.
   */
  profilePicture?: string
  rightElement?: React.ReactNode
}

/** The bar at the top of a screen. */
export const Header = memo((props: HeaderProps) => {
  // `memo` compares props one by one, so a `rightElement` or handler made anew at each draw makes
  // the bar draw again.
  const { back = false, isModal = false, closeLabel, white = false, title, profilePicture, rightElement } = props
  // This default depends on `back`, so it has to come after the line that reads it. It holds for
  // `undefined` alone.
  const { handleBackPress = back ? leave : () => navigate('Home') } = props
  // For the sign and its label. The title takes it only when white, and otherwise keeps the colour
  // that `AppText` has by default.
  const color = white ? COLORS.WHITE : COLORS.ICON

  return (
    <View style={styles.bar}>
      <View style={styles.row}>
        <Tap
          reach={2}
          style={styles.leave}
          aria-label={closeLabel ?? t(isModal ? 'screen:form:Close' : 'screen:form:Back')}
          onPress={() => handleBackPress()}
        >
          {isModal ? (
            <Icon family="AntDesign" name="close" size={22} color={color} />
          ) : (
            <Icon family="Feather" name="chevron-left" size={28} color={color} />
          )}
          {isModal && closeLabel && (
            <AppText size={16} color={color}>
              {closeLabel}
            </AppText>
          )}
        </Tap>
        {title && (
          <View style={styles.title}>
            {profilePicture && (
              <UserAvatar aria-hidden size="small" profilePicture={profilePicture} firstName={title} />
            )}
            <AppText
              p
              bold
              role="heading"
              aria-level={1}
              numberOfLines={1}
              color={white ? color : undefined}
              style={styles.titleText}
            >
              {title}
            </AppText>
          </View>
        )}
        {rightElement && <View style={styles.right}>{rightElement}</View>}
      </View>
    </View>
  )
})

/**
 * The title lies over the whole row, so it stays centred however wide the two sides are; its
 * margins of 45 keep it off the button. As it covers the row, it lets touches through. The right
 * part fills the row too, and `box-none` leaves touches to its content alone. The left button is
 * lifted by its `zIndex`, as both are drawn after it.
 */
const styles = StyleSheet.create({
  bar: { width: '100%', zIndex: 1, marginTop: isAndroid ? 0 : BASE, paddingTop: 3 * BASE },
  row: { minHeight: 2.5 * BASE, paddingHorizontal: BASE, flexDirection: 'row', alignItems: 'center' },
  leave: {
    position: 'absolute',
    zIndex: 1,
    left: 1.5 * BASE - 12,
    minWidth: 40,
    height: 40,
    padding: 6,
    gap: 5,
    flexDirection: 'row',
    alignItems: 'center',
  },
  title: {
    position: 'absolute',
    inset: 0,
    marginHorizontal: 45,
    gap: BASE / 2,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  titleText: { flexShrink: 1 },
  right: { flex: 1, alignItems: 'flex-end', justifyContent: 'center', pointerEvents: 'box-none' },
})
