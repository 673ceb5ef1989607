import { useRef, useState } from 'react'
import { StyleSheet, type TextInput, View } from 'react-native'
import { useChat } from '../../../components/live/channel/useMessages.ts'
import { useRoom } from '../../../components/live/channel/useRoom.ts'
import { VideoText } from '../../../components/live/VideoText.tsx'
import { TextField } from '../../../components/ui/form/TextField.tsx'
import { useAnnouncement } from '../../../components/ui/hooks/useAnnouncement.ts'
import { Icon } from '../../../components/ui/Icon.tsx'
import { useBusy } from '../../../components/ui/sheets/SheetStage.tsx'
import { Tap } from '../../../components/ui/Tap.tsx'
import { BASE, fontBold, materialTheme } from '../../../components/ui/theme.ts'
import { showAlert } from '../../../device/alert'
import { leadTo } from '../../../device/input/leadTo'
import { t } from '../../../i18n/t.ts'
import { useSelector } from '../../../store/hooks.ts'
import { selectCurrentUserId } from '../../../store/users/currentUserSelectors.ts'
import { useTyped } from '../useTyped.ts'

const { DARK_VEIL, SECONDARY, WHITE } = materialTheme.COLORS

/** As much as a line of the chat shows on the smallest phone. */
const longest = 300

const tellMuted = () =>
  showAlert({
    title: t('screen:live:YouAreMuted'),
    buttons: [{ text: t('screen:form:Close'), style: 'cancel' }],
    cancelable: false,
  })

/** Where one writes to everybody. What does not go out stays. */
export const LiveChatInput = () => {
  const myId = useSelector(selectCurrentUserId)
  const isMuted = useRoom(({ mutedUsers }) => mutedUsers.includes(myId))
  const { publishMessage } = useChat()
  const { typed = '', type, latest } = useTyped('line')
  const field = useRef<React.ComponentRef<typeof TextInput>>(null)
  const [isInUse, setIsInUse] = useState(false)
  const [isLost, setIsLost] = useState(false)
  useBusy(isInUse)
  const lost = isLost ? t('screen:live:NotSent') : ''
  useAnnouncement(lost)

  const line = typed.trim()
  const send = async () => {
    if (!line) return
    if (isMuted) return tellMuted()
    // The button goes with the line.
    if (field.current) leadTo(field.current)
    // Whoever only watches by now keeps nothing from opening, though browsers leave them in the field.
    setIsInUse(false)
    const wentOut = await publishMessage(line)
    setIsLost(!wentOut)
    // Somebody may have begun the next line meanwhile.
    const now = latest() ?? ''
    if (wentOut && now.startsWith(typed)) type(now.slice(typed.length).trimStart() || undefined)
  }

  return (
    <>
      {isLost && (
        <VideoText bold size={12} role="alert" aria-live="polite">
          {lost}
        </VideoText>
      )}
      <View style={styles.frame}>
        <TextField
          ref={field}
          aria-label={t('screen:live:EnterMessage')}
          placeholder={t(isMuted ? 'screen:live:YouAreMuted' : 'screen:live:EnterMessage')}
          placeholderTextColor={WHITE}
          maxLength={longest}
          enterKeyHint="send"
          value={typed}
          onChangeText={text => {
            setIsInUse(true)
            type(text || undefined)
          }}
          onSubmitEditing={() => void send()}
          onFocus={() => setIsInUse(true)}
          onBlur={() => setIsInUse(false)}
          style={styles.field}
        />
        {line !== '' && (
          <Tap aria-label={t('screen:form:Send')} style={styles.send} onPress={() => void send()}>
            <Icon family="Ionicons" name="send" size={18} color={SECONDARY} />
          </Tap>
        )}
      </View>
    </>
  )
}

const styles = StyleSheet.create({
  frame: {
    flexDirection: 'row',
    alignItems: 'center',
    marginTop: BASE / 4,
    borderWidth: 1.5,
    borderColor: SECONDARY,
    borderRadius: 25,
    backgroundColor: DARK_VEIL,
  },
  field: { marginVertical: -1.5, paddingLeft: BASE, fontFamily: fontBold, fontSize: 12, color: WHITE },
  send: { width: 44, height: 44, marginVertical: -1.5, alignItems: 'center', justifyContent: 'center' },
})
