import { StyleSheet } from 'react-native'
import { ReviewPhoto } from '../../components/orders/ReviewPhoto.tsx'
import { materialTheme } from '../../components/ui/theme.ts'
import { t } from '../../i18n/t.ts'

export const PhotoInChat = ({ address }: { address: string }) => (
  // A row that is used again must not be open because the last one was.
  <ReviewPhoto key={address} address={address} label={t('screen:messages:Photo')} style={styles.photo} />
)

const styles = StyleSheet.create({
  photo: {
    width: 220,
    maxWidth: '100%',
    height: 220,
    borderRadius: 18,
    overflow: 'hidden',
    backgroundColor: materialTheme.COLORS.PHOTO_GROUND,
  },
})
