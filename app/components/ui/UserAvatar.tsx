import { LinearGradient } from 'expo-linear-gradient'
import { StyleSheet, View, type ViewProps } from 'react-native'
import { t } from '../../i18n/t.ts'
import { push } from '../../navigation/service.ts'
import { AvatarPicture, type AvatarPictureProps } from './AvatarPicture.tsx'
import { Icon } from './Icon.tsx'
import { reachOf, Tap } from './Tap.tsx'
import { AppText } from './text/AppText.tsx'
import { BASE, materialTheme } from './theme.ts'

const { COLORS } = materialTheme
const sides = { small: 32, medium: 48, large: 72, xlarge: 144 }

export interface UserAvatarProps extends AvatarPictureProps, ViewProps {
  size?: keyof typeof sides | number
  /** Makes the picture open the profile of this user. */
  userId?: string
  /** Takes the place of opening the profile; by itself it makes no tap target. */
  handlePress?: () => void
  isLive?: boolean
  /** A small badge for editing. */
  showAccessory?: boolean
}

export const UserAvatar = (props: UserAvatarProps) => {
  const { size = 'small', userId, handlePress, isLive, showAccessory, isVerified, highlight, style, ...rest } = props
  const side = typeof size === 'number' ? size : sides[size]
  const name = [props.firstName, props.lastName].filter(Boolean).join(' ')

  const press = () => {
    if (handlePress) handlePress()
    else if (userId) push('ProfileModal', { userId })
  }

  const picture = (
    <>
      {highlight && (
        <LinearGradient
          colors={isVerified ? [COLORS.VERIFIED, COLORS.VERIFIED] : [COLORS.SECONDARY_LIGHT, COLORS.PRIMARY_DARK]}
          start={{ x: 0.11, y: -0.08 }}
          end={{ x: 0.89, y: 1.08 }}
          style={[styles.ring, { borderRadius: Math.max(50, side) }]}
        />
      )}
      <AvatarPicture {...props} side={side} />
    </>
  )

  return (
    <View {...rest} style={[styles.avatar, style]}>
      {userId || showAccessory || (isLive && handlePress) ? (
        <Tap aria-label={name || t('screen:tabs:ProfileTab')} reach={reachOf(side)} onPress={press}>
          {picture}
        </Tap>
      ) : (
        <View role="img" aria-label={name} aria-hidden={!name}>
          {picture}
        </View>
      )}
      {showAccessory && (
        <Tap
          aria-label={t('screen:form:Edit')}
          reach={reachOf(25)}
          style={styles.accessory}
          pressedStyle={styles.accessoryPressed}
          onPress={() => handlePress?.()}
        >
          <Icon family="Feather" name="edit-2" size={12} color={COLORS.INFO} />
        </Tap>
      )}
      {isLive && (
        <View style={styles.liveRow}>
          <View style={styles.live}>
            <AppText bold size={typeof size === 'number' && size > 100 ? 18 : 10} color={COLORS.WHITE}>
              LIVE
            </AppText>
          </View>
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  avatar: { alignSelf: 'center' },
  ring: { position: 'absolute', inset: 0 },
  accessory: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    width: 25,
    height: 25,
    borderRadius: 13,
    borderWidth: 1,
    borderColor: COLORS.INFO,
    backgroundColor: COLORS.WHITE,
    alignItems: 'center',
    justifyContent: 'center',
  },
  accessoryPressed: { backgroundColor: COLORS.MUTED },
  // Wider than a small picture may be, so that the badge stays in its middle.
  liveRow: { position: 'absolute', top: '75%', left: -BASE, right: -BASE, alignItems: 'center', pointerEvents: 'none' },
  live: {
    paddingHorizontal: BASE / 2,
    borderWidth: 2,
    borderColor: COLORS.WHITE,
    borderRadius: 5,
    backgroundColor: COLORS.ERROR,
  },
})
