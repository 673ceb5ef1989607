import { FlashList, type ListRenderItemInfo } from '@shopify/flash-list'
import { useDeferredValue } from 'react'
import { StyleSheet, View } from 'react-native'
import { useMessages } from '../../../components/live/channel/useMessages.ts'
import { VideoButton } from '../../../components/live/VideoButton.tsx'
import { Icon } from '../../../components/ui/Icon.tsx'
import { Cell } from '../../../components/ui/lists/Cell.tsx'
import { useListKey } from '../../../components/ui/lists/useListKey.ts'
import { materialTheme } from '../../../components/ui/theme.ts'
import { fadedTop } from '../../../device/appearance/fadedTop'
import type { ShownLine } from '../../../domain/live/chatLines.ts'
import { lineKey } from '../../../domain/live/hearLine.ts'
import { t } from '../../../i18n/t.ts'
import { LiveChatRow } from './LiveChatRow.tsx'
import { useNewestLine } from './useNewestLine.ts'

// A list that has become shorter may ask for its last rows once more.
const renderLine = ({ item }: ListRenderItemInfo<ShownLine | undefined>) => (item ? <LiveChatRow line={item} /> : null)

/** All that was said, the newest at the bottom, where it stays in view unless somebody reads further back. */
export const ChatLines = () => {
  // Typing goes first: lines that come in meanwhile are drawn together.
  const messages = useDeferredValue(useMessages().messages)
  // Who came one after another is told in one line, which makes the list shorter.
  const { key, onLoad } = useListKey(messages, true)
  const { isBack, toNewest, ...scrolling } = useNewestLine()
  return (
    <View style={styles.lines}>
      <FlashList
        {...scrolling}
        {...fadedTop}
        key={key}
        onLoad={onLoad}
        data={messages}
        keyExtractor={lineKey}
        renderItem={renderLine}
        CellRendererComponent={Cell}
        showsVerticalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
      />
      {isBack && (
        <VideoButton aria-label={t('screen:messages:Newest')} style={styles.newest} onPress={toNewest}>
          <Icon family="Feather" name="chevron-down" size={24} color={materialTheme.COLORS.WHITE} />
        </VideoButton>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  lines: { flex: 1 },
  newest: { position: 'absolute', right: 5, bottom: 10 },
})
