import { StyleSheet, View } from 'react-native'
import { t } from '../../../i18n/t.ts'
import { ChatLines } from './ChatLines.tsx'
import { LiveChatInput } from './LiveChatInput.tsx'
import { PinnedLine } from './PinnedLine.tsx'
import { useArrival } from './useArrival.ts'

/** What everybody in the room says, over the picture. */
export const LiveChatList = () => {
  useArrival()
  return (
    <View role="region" aria-label={t('screen:live:Chat')} style={styles.chat}>
      <ChatLines />
      <PinnedLine />
      <LiveChatInput />
    </View>
  )
}

const styles = StyleSheet.create({ chat: { flex: 1, pointerEvents: 'box-none' } })
