import { FlashList } from '@shopify/flash-list'
import { useCallback } from 'react'
import { useDispatch } from 'react-redux'
import { EmptyState } from '../../components/EmptyState.tsx'
import { ListStates } from '../../components/ListStates.tsx'
import { LeafLetter } from '../../components/pictures/LeafLetter.tsx'
import { useFresh } from '../../components/useFresh.ts'
import { useListKey } from '../../components/useListKey.ts'
import { useNews } from '../../components/useNews.ts'
import type { TxRole } from '../../domain/orderProcess.ts'
import { t } from '../../i18n/t.ts'
import { navigate } from '../../navigation/service.ts'
import type { ActionOf } from '../../store/actions.ts'
import { selectMessagesBadge } from '../../store/currentUserSelectors.ts'
import { useSelector } from '../../store/hooks.ts'
import { steadyListStateOf } from '../../store/listState.ts'
import { fetchMyMessages, selectInbox } from '../../store/messages.ts'
import { ConversationRow, ConversationSkeleton } from './ConversationRow.tsx'

const aboutAMinute = 60_000

interface Props {
  /** Missing until it is known whether the person sells. */
  role?: TxRole
  header: React.ReactNode
}

/** With whom the person writes about what they bought, or sold. */
export const Conversations = ({ role, header }: Props) => {
  const dispatch = useDispatch()
  const inbox = useSelector(selectInbox(role))
  const { messagesToView: ids, isLoading, request, error } = inbox
  const ask = useCallback(
    (payload: ActionOf<typeof fetchMyMessages>['payload']) => {
      if (role) dispatch(fetchMyMessages(role, payload))
    },
    [dispatch, role],
  )
  const read = useCallback(() => ask({ isNewSearch: true }), [ask])
  useFresh(read, { every: aboutAMinute, hasFailed: error !== null })
  useNews(selectMessagesBadge, read)
  const { key, onLoad } = useListKey(ids)

  return (
    <ListStates
      state={steadyListStateOf(inbox, ids.length)}
      header={header}
      SkeletonRow={ConversationSkeleton}
      skeletonRows={6}
      empty={<NoConversations role={role} />}
      reload={read}
      loadMore={() => ask({})}
    >
      {around => (
        <FlashList
          key={key}
          onLoad={onLoad}
          data={ids}
          keyExtractor={id => id}
          renderItem={({ item }) => (role ? <ConversationRow id={item} role={role} /> : null)}
          // Who writes comes in at the top, and is what one waits for.
          maintainVisibleContentPosition={{ disabled: true }}
          refreshing={isLoading && !!request?.isRefreshing}
          onRefresh={() => ask({ isNewSearch: true, isRefreshing: true })}
          {...around}
        />
      )}
    </ListStates>
  )
}

const NoConversations = ({ role = 'customer' }: Pick<Props, 'role'>) => {
  const [text, button, route] = nothingYet[role]
  return (
    <EmptyState
      drawing={<LeafLetter width={140} height={140} />}
      title={t(text)}
      button={{ title: t(button), onPress: () => navigate(route) }}
    />
  )
}
const nothingYet = {
  customer: ['screen:messages:NoMessageBuyer', 'screen:form:Explore', 'Home'],
  provider: ['screen:messages:NoMessageSeller', 'screen:myListings:MyListingLabel', 'Add'],
} as const
