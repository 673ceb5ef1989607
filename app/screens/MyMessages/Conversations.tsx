import { OrderRows } from '../../components/orders/OrderRows.tsx'
import { EmptyState } from '../../components/ui/page/EmptyState.tsx'
import { LeafLetter } from '../../components/ui/pictures/LeafLetter.tsx'
import { t } from '../../i18n/t.ts'
import { navigate } from '../../navigation/service.ts'
import { useSelector } from '../../store/hooks.ts'
import { fetchMyMessages, selectInbox } from '../../store/messages/inbox.ts'
import { selectMessagesBadge } from '../../store/users/currentUserSelectors.ts'
import { ConversationRow, ConversationSkeleton } from './ConversationRow.tsx'

type Props = Pick<React.ComponentProps<typeof OrderRows>, 'role' | 'header'>

/** With whom the person writes about what they bought, or sold. */
export const Conversations = (props: Props) => {
  const inbox = useSelector(selectInbox(props.role))
  return (
    <OrderRows
      {...props}
      list={inbox}
      ids={inbox.messagesToView}
      fetchPage={fetchMyMessages}
      selectBadge={selectMessagesBadge}
      // Who has read one message goes on to the next, which must not have moved meanwhile.
      holds={60_000}
      Row={ConversationRow}
      SkeletonRow={ConversationSkeleton}
      skeletonRows={6}
      empty={<NoConversations role={props.role} />}
    />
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
