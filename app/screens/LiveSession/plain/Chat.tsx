/*
 * Shows the pinned message, the latest lines and a field to write in. Messages come from
 * useMessages and go out through useChat, while useManages decides who gets the controls to pin
 * and unpin.
 */
import { useLive } from '../../../components/live/channel/LiveProvider.tsx'
import { UNPIN_MESSAGE, useChat, useMessages } from '../../../components/live/channel/useMessages.ts'
import { AppText } from '../../../components/ui/text/AppText.tsx'
import { Entry } from './Entry.tsx'
import { Control, Row, Section } from './Section.tsx'
import { useManages } from './useManages.ts'

/**
 * Counted from the end: of 50 messages those at index 30 to 49 are shown, and with fewer than 20
 * all of them are.
 */
const latest = 20

export const Chat = () => {
  const { messages, pinnedMessage } = useMessages()
  const { publishMessage, publishSystemMessage, pinMessage } = useChat()
  // This takes away the entry field alone; the control that tells of joining stays.
  const { isMutedInChat } = useLive()
  const manages = useManages()
  // Time and sender may be the same for two lines, so their place in the slice is added to keep
  // the keys apart.
  return (
    <Section title="Chat">
      {pinnedMessage && (
        <Row>
          <AppText bold>{`Pinned: ${pinnedMessage.message}`}</AppText>
          {manages && <Control title="Unpin line" onPress={() => void pinMessage(UNPIN_MESSAGE)} />}
        </Row>
      )}
      {messages.slice(-latest).map((line, place) => (
        <Row key={`${line.createdAt} ${line.userId} ${place}`}>
          <AppText>{[line.displayName, line.message].filter(Boolean).join(': ')}</AppText>
          {manages && line.type === 'user' && (
            <Control title="Pin" aria-label={`Pin line: ${line.message}`} onPress={() => void pinMessage(line)} />
          )}
        </Row>
      ))}
      {isMutedInChat ? (
        <AppText muted>You have been muted</AppText>
      ) : (
        <Entry label="Your message" action="Send" onEnter={publishMessage} />
      )}
      <Row>
        <Control title="Tell that I came" onPress={() => void publishSystemMessage('Just Joined', 'join')} />
      </Row>
    </Section>
  )
}
