import { StyleSheet, View } from 'react-native'
import { videoGround, VideoText } from '../../components/live/VideoText.tsx'
import { Icon } from '../../components/ui/Icon.tsx'
import { Tap } from '../../components/ui/Tap.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
import { t } from '../../i18n/t.ts'

const { PALE, WHITE } = materialTheme.COLORS

interface Props {
  title?: string
  note: string
  onPress: () => void
}

/** The beginning of the host's note, which opens as a whole. */
export const NoteLine = ({ title, note, onPress }: Props) => (
  <Tap style={[videoGround, noteStyles.line]} onPress={onPress}>
    <Icon family="AntDesign" name="info-circle" aria-label={t('screen:live:Note')} size={16} color={WHITE} />
    {title && (
      <View style={noteStyles.words}>
        <VideoText bold size={13} numberOfLines={2} color={PALE}>
          {title}
        </VideoText>
        <VideoText semiBold size={13} numberOfLines={2} color={PALE}>
          {note}
        </VideoText>
      </View>
    )}
  </Tap>
)

export const noteStyles = StyleSheet.create({
  line: {
    alignSelf: 'flex-start',
    flexDirection: 'row',
    alignItems: 'center',
    gap: BASE / 4,
    minWidth: 44,
    minHeight: 44,
  },
  words: { maxWidth: 200 },
})
