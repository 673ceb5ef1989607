import { StyleSheet, View } from 'react-native'
import type { LocalFile } from '../../device/media/filePart'
import { LoopingFilm } from '../../device/media/Film'
import { t } from '../../i18n/t.ts'
import { Button } from '../ui/Button.tsx'
import { Grown } from '../ui/Grown.tsx'
import { Icon } from '../ui/Icon.tsx'
import { Picture } from '../ui/Picture.tsx'
import { AppText } from '../ui/text/AppText.tsx'
import { BASE, materialTheme } from '../ui/theme.ts'
import { ReviewShareButton } from './ReviewShare.tsx'

const { COLORS } = materialTheme

interface Props {
  /** What went along with the review, to share it elsewhere, too. */
  film?: LocalFile
  photo?: LocalFile
  close: () => void
}

export const ReviewThankYou = ({ film, photo, close }: Props) => (
  <View style={styles.page}>
    <Grown>
      <View style={styles.sign}>
        <Icon family="Feather" name="check" size={64} color={COLORS.SUCCESS_DARK} />
      </View>
    </Grown>
    <AppText bold center size={20} role="alert" aria-live="polite" color={COLORS.SUCCESS_DARK}>
      {t('screen:starVouch:ThankYou')}
    </AppText>
    <View style={styles.media}>
      {film && (
        <View style={styles.medium}>
          <View style={styles.preview}>
            <LoopingFilm address={film.uri} />
          </View>
          <ReviewShareButton address={film.uri} />
        </View>
      )}
      {photo && (
        <View style={styles.medium}>
          <Picture source={photo.uri} alt={t('screen:reviews:Photo')} contentFit="cover" style={styles.preview} />
          <ReviewShareButton address={photo.uri} />
        </View>
      )}
    </View>
    <Button title={t('screen:starVouch:Close')} onPress={close} />
  </View>
)

const styles = StyleSheet.create({
  page: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 1.5 * BASE },
  sign: {
    width: 130,
    height: 130,
    borderRadius: 65,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: COLORS.SUCCESS_GROUND,
  },
  media: { flexDirection: 'row', gap: 2 * BASE },
  medium: { alignItems: 'center', gap: BASE / 2 },
  preview: { width: 100, height: 180, borderRadius: 10, overflow: 'hidden', backgroundColor: COLORS.BLOCK },
})
