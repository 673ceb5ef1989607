import { useRef, useState } from 'react'
import { StyleSheet, type TextInput, View } from 'react-native'
import { TextField } from '../../components/ui/form/TextField.tsx'
import { useBottomRoom } from '../../components/ui/hooks/useBottomRoom.ts'
import { Icon } from '../../components/ui/Icon.tsx'
import { photoSources } from '../../components/ui/photos/photoSources.ts'
import { ActionSheet, type ActionSheetHandle } from '../../components/ui/sheets/ActionSheet.tsx'
import { Tap } from '../../components/ui/Tap.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
import { leadTo } from '../../device/input/leadTo'
import { t } from '../../i18n/t.ts'
import { mostPhotos } from '../../store/messages/unsent.ts'
import { keyOf } from '../../store/submissions.ts'
import { confirmPhotos } from './confirmPhotos.ts'
import { useDraft } from './useDraft.ts'

const { COLORS } = materialTheme

/** Where one writes. Only this is drawn again while somebody types. */
export const ChatInput = ({ txId }: { txId: string }) => {
  const { draft, type, send } = useDraft(txId)
  const field = useRef<React.ComponentRef<typeof TextInput>>(null)
  const sources = useRef<ActionSheetHandle>(null)
  const [isInUse, setIsInUse] = useState(false)
  const room = useBottomRoom(BASE / 2)
  const isEmpty = draft.trim() === ''
  const { library, camera } = photoSources(photos => confirmPhotos(photos.length, !isEmpty, () => send(photos)), {
    most: mostPhotos,
    asker: keyOf(['Messenger', { txId }]),
  })

  return (
    <View style={[styles.bar, room]}>
      <Tap aria-label={t('screen:messages:AddPhotos')} style={styles.icon} onPress={() => sources.current?.show()}>
        <Icon family="Ionicons" name="images-outline" size={24} color={COLORS.PRIMARY} />
      </Tap>
      <View style={[styles.frame, isInUse && styles.inUse]}>
        <TextField
          ref={field}
          multiline
          numberOfLines={1}
          maxLength={5000}
          aria-label={t('screen:messages:type')}
          placeholder={t('screen:messages:type')}
          value={draft}
          onChangeText={type}
          onFocus={() => setIsInUse(true)}
          onBlur={() => setIsInUse(false)}
          // The frame shows where one is; inline, since the page has a rule for all outlines.
          style={[styles.field, { outlineWidth: 0 }]}
        />
      </View>
      <Tap
        aria-label={t('screen:form:Send')}
        disabled={isEmpty}
        style={[styles.icon, isEmpty && styles.off]}
        onPress={() => {
          send()
          // There is nothing left to send: the button would lose whoever uses the keyboard.
          if (field.current) leadTo(field.current)
        }}
      >
        <Icon family="Ionicons" name="send" size={24} color={COLORS.PRIMARY} />
      </Tap>
      <ActionSheet ref={sources} aria-label={t('screen:messages:AddPhotos')} options={[library, camera]} />
    </View>
  )
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    gap: BASE / 4,
    paddingTop: BASE / 2,
    paddingHorizontal: BASE / 2,
    borderTopWidth: 1,
    borderColor: COLORS.BORDER_COLOR,
  },
  icon: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  off: { opacity: 0.4 },
  frame: { flex: 1, flexDirection: 'row', borderWidth: 1, borderColor: COLORS.INPUT, borderRadius: 22 },
  inUse: { borderColor: COLORS.PRIMARY, boxShadow: `0 0 0 1px ${COLORS.PRIMARY}` },
  field: { maxHeight: 130, marginVertical: 0, paddingHorizontal: BASE },
})
