import { useState } from 'react'
import { StyleSheet, View, type ViewStyle } from 'react-native'
import { Icon } from './Icon.tsx'
import { Picture } from './Picture.tsx'
import { AppLogo } from './pictures/AppLogo.tsx'
import { AppText } from './text/AppText.tsx'
import { materialTheme } from './theme.ts'

const { COLORS } = materialTheme

export interface AvatarPictureProps {
  profilePicture?: string | null
  firstName?: string | null
  lastName?: string | null
  isVerified?: boolean
  highlight?: boolean
  square?: boolean
  noBorder?: boolean
  /** The picture of the people behind the app. */
  isOperator?: boolean
}

const white = (borderWidth: number): ViewStyle => ({ borderWidth, borderColor: COLORS.PRIMARY_INVERT })
const highlighted = { ...white(2.5), margin: 2.5 }

const photoBorder = ({ isVerified, noBorder, highlight }: AvatarPictureProps): ViewStyle => {
  if (isVerified && !highlight) return { borderWidth: 1.5, borderColor: COLORS.VERIFIED }
  if (noBorder) return {}
  return highlight ? highlighted : { borderWidth: 1, borderColor: COLORS.SECONDARY_LIGHT }
}

const initial = (name?: string | null) => ([...(name ?? '')][0] ?? '').toUpperCase()

/** The photo of a person, else the initials, of somebody without a name only a sign. */
export const AvatarPicture = ({ side, ...props }: AvatarPictureProps & { side: number }) => {
  const { profilePicture, highlight, square, isOperator } = props
  const [lost, setLost] = useState<string>()
  const box = { width: side, height: side, borderRadius: side / 2 }

  if (isOperator) {
    return (
      <View style={[styles.centred, styles.operator, box, photoBorder(props)]}>
        <AppLogo width={side * 0.62} height={side * 0.48} />
      </View>
    )
  }
  const hasPhoto = Boolean(profilePicture) && profilePicture !== lost
  return (
    <View
      style={
        hasPhoto
          ? [styles.photo, box, square && styles.square, photoBorder(props)]
          : [styles.centred, styles.initials, box, highlight ? highlighted : white(1.5)]
      }
    >
      {!hasPhoto && <Initials {...props} side={side} />}
      {/* A lost one stays, since it asks again. */}
      {profilePicture && (
        <Picture
          source={profilePicture}
          contentFit="cover"
          recyclingKey={profilePicture}
          style={[StyleSheet.absoluteFill, { borderRadius: square ? 18 : side / 2 }]}
          onError={() => setLost(profilePicture)}
          onLoad={() => setLost(undefined)}
        />
      )}
    </View>
  )
}

const Initials = ({ firstName, lastName, side }: AvatarPictureProps & { side: number }) => {
  const initials = initial(firstName) + initial(lastName)
  return initials ? (
    <AppText bold allowFontScaling={false} size={Math.round(side * 0.36)} color={COLORS.PRIMARY}>
      {initials}
    </AppText>
  ) : (
    <Icon family="Feather" name="user" size={Math.round(side * 0.45)} color={COLORS.PRIMARY} />
  )
}

const styles = StyleSheet.create({
  centred: { alignItems: 'center', justifyContent: 'center' },
  operator: { backgroundColor: COLORS.WHITE },
  initials: { backgroundColor: COLORS.SECONDARY },
  photo: { backgroundColor: COLORS.SECONDARY_LIGHT },
  square: { borderRadius: 20 },
})
