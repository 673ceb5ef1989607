import { StyleSheet, View } from 'react-native'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
import { contactMask } from '../../domain/messages/contactMasking.ts'
import { t } from '../../i18n/t.ts'
import { MessageText } from './MessageText.tsx'
import { PhotoInChat } from './PhotoInChat.tsx'

const { COLORS } = materialTheme

interface Props {
  isMine: boolean
  text?: string
  photo?: string
  /** Nothing was said after it. */
  isNewest?: boolean
}

/** What one side said: words or a photo. */
export const Bubble = ({ isMine, text = '', photo, isNewest = false }: Props) => (
  <>
    {photo ? (
      <PhotoInChat address={photo} />
    ) : (
      <View style={[styles.bubble, isMine ? styles.mine : styles.theirs]}>
        <MessageText text={text} color={isMine ? COLORS.WHITE : COLORS.BLACK} />
      </View>
    )}
    {isMine && isNewest && text.includes(contactMask) && (
      <AppText italic muted size={12} style={styles.notice}>
        {t('screen:messages:OffPlatform')}
      </AppText>
    )}
  </>
)

const styles = StyleSheet.create({
  bubble: { maxWidth: '100%', paddingHorizontal: 14, paddingVertical: BASE / 2, borderRadius: 18 },
  mine: { borderBottomRightRadius: 5, backgroundColor: COLORS.PRIMARY },
  theirs: { borderBottomLeftRadius: 5, backgroundColor: COLORS.SECONDARY_LIGHT },
  notice: { textAlign: 'right' },
})
