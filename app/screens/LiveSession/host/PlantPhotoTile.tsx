import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { Picture } from '../../../components/ui/Picture.tsx'
import { RemoveMark } from '../../../components/ui/photos/RemoveMark.tsx'
import { MaterialIcon } from '../../../components/ui/MaterialIcon.tsx'
import { Tap } from '../../../components/ui/Tap.tsx'
import { AppText } from '../../../components/ui/text/AppText.tsx'
import { materialTheme } from '../../../components/ui/theme.ts'
import { t } from '../../../i18n/t.ts'
import type { PlantInHand } from './usePlantsInHand.ts'

const { SECONDARY, TRUE_BLACK } = materialTheme.COLORS

interface Props extends Pick<PlantInHand, 'photo' | 'photoState'> {
  /** Leads to the picture of the show. */
  onPress: () => void
  remove: () => void
}

/** The photo of the plant that is being added. */
export const PlantPhotoTile = ({ photo, photoState, onPress, remove }: Props) => (
  <View>
    <Tap aria-label={t('screen:live:addPhoto')} style={styles.tile} onPress={onPress} onLongPress={remove}>
      {photo && <Picture source={photo.uri} contentFit="cover" style={StyleSheet.absoluteFill} />}
      {photoState === 'taking' ? (
        <ActivityIndicator color={SECONDARY} />
      ) : (
        !photo && (
          <>
            <MaterialIcon name="camera-plus" size={28} color={SECONDARY} />
            <AppText center size={13} color={SECONDARY}>
              {t('screen:live:addPhoto')}
            </AppText>
          </>
        )
      )}
    </Tap>
    {photo && (
      <Tap aria-label={t('screen:live:RemovePhoto')} reach={14} style={styles.remove} onPress={remove}>
        <RemoveMark />
      </Tap>
    )}
  </View>
)

const styles = StyleSheet.create({
  tile: {
    width: 100,
    height: 140,
    gap: 4,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderWidth: 2,
    borderRadius: 15,
    borderColor: SECONDARY,
    backgroundColor: TRUE_BLACK,
  },
  remove: { position: 'absolute', top: 6, right: 6 },
})
