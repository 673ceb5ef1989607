import { FlashList, type ListRenderItemInfo } from '@shopify/flash-list'
import { useMemo } from 'react'
import { StyleSheet, View } from 'react-native'
import { useDispatch } from 'react-redux'
import type { OrderProps } from '../../components/orders/useOrder.ts'
import { Cell } from '../../components/ui/lists/Cell.tsx'
import { ListFooter } from '../../components/ui/lists/ListFooter.tsx'
import { Skeleton } from '../../components/ui/Skeleton.tsx'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
import { isBlank } from '../../domain/messages/isBlank.ts'
import type { Conversation } from '../../domain/records/records.ts'
import { useSelector } from '../../store/hooks.ts'
import { fetchOlderMessages, selectChat } from '../../store/messages/conversation.ts'
import { selectUnsent } from '../../store/messages/unsent.ts'
import { selectCurrentUserId } from '../../store/users/currentUserSelectors.ts'
import { type ChatRow, chatRows } from './chatRows.ts'
import { News } from './News.tsx'
import { OutgoingRow } from './OutgoingRow.tsx'
import { SaidRow } from './SaidRow.tsx'
import { ToNewest } from './ToNewest.tsx'
import { useNewest } from './useNewest.ts'

interface Around {
  readonly txId: string
  readonly newest?: string
}

// Outside of the component: a list draws its rows again when this function changes.
function renderRow({ item, extraData }: ListRenderItemInfo<ChatRow>) {
  const { txId, newest } = extraData as Around
  const isNewest = item.key === newest
  if ('outgoing' in item) return <OutgoingRow txId={txId} message={item.outgoing} isNewest={isNewest} />
  return (
    <>
      {item.day && (
        <AppText center muted size={12} style={styles.day}>
          {item.day}
        </AppText>
      )}
      {'offer' in item ? (
        <AppText center size={13} color={materialTheme.COLORS.PRIMARY} style={styles.offer}>
          {item.offer}
        </AppText>
      ) : (
        <SaidRow message={item.message} isMine={item.isMine} isLast={item.isLast} isNewest={isNewest} />
      )}
    </>
  )
}

/** All that was said about an order, the newest at the bottom. */
export const ChatList = ({ order, conversation }: Pick<OrderProps, 'order'> & { conversation: Conversation }) => {
  const dispatch = useDispatch()
  const txId = order._id
  const myId = useSelector(selectCurrentUserId)
  const { outbox } = useSelector(selectUnsent(txId))
  const { hasOlder, isLoadingOlder, errorOnOlder } = useSelector(selectChat(txId))
  const offers = order.attributes.protectedData?.offerHistory
  const rows = useMemo(() => chatRows({ conversation, offers, outbox, myId }), [conversation, offers, outbox, myId])
  const newest = rows.at(-1)?.key
  const around = useMemo(() => ({ txId, newest }), [txId, newest])
  const loadOlder = () => dispatch(fetchOlderMessages(txId))
  const { list, toNewest, isFarBack, onScroll, onLayout } = useNewest(outbox.at(-1)?.id)
  return (
    <View style={styles.fill} onLayout={onLayout}>
      <FlashList
        ref={list}
        onScroll={onScroll}
        data={rows}
        extraData={around}
        keyExtractor={({ key }) => key}
        renderItem={renderRow}
        CellRendererComponent={Cell}
        getItemType={item => ('outgoing' in item ? 'outgoing' : 'offer' in item ? 'offer' : 'said')}
        maintainVisibleContentPosition={bottom}
        keyboardShouldPersistTaps="handled"
        onStartReached={() => {
          if (hasOlder && !isLoadingOlder && !errorOnOlder) loadOlder()
        }}
        ListHeaderComponent={
          hasOlder ? (
            <ListFooter
              loading={isLoadingOlder && <Skeleton width={180} height={36} radius={18} style={styles.older} />}
              tryAgain={errorOnOlder ? loadOlder : undefined}
            />
          ) : null
        }
        contentContainerStyle={styles.content}
      />
      <News newest={conversation.find(message => !isBlank(message))} myId={myId} />
      {isFarBack && <ToNewest onPress={toNewest} />}
    </View>
  )
}

/** It opens on what was said last, and stays there when more is said. */
const bottom = { startRenderingFromBottom: true, autoscrollToBottomThreshold: 0.2 }

const styles = StyleSheet.create({
  fill: { flex: 1 },
  content: { paddingTop: BASE / 2 },
  day: { paddingVertical: BASE / 2 },
  offer: { paddingHorizontal: 2 * BASE, paddingBottom: BASE * 0.75 },
  older: { margin: BASE },
})
