/*
 * Gives hosts and moderators a row of controls to pin one of the latest messages or to unpin the
 * present one. The text of a line is in the control's aria-label and not on screen, where each
 * reads 'Pin'.
 */
import { UNPIN_MESSAGE, useChat, useMessages } from '../../../components/live/channel/useMessages.ts'
import { Control, Row, Section } from './Section.tsx'
import { useManages } from './useManages.ts'

const latest = 20

/** What can be pinned over the chat, until the menu of a line does that. */
export const Pins = () => (useManages() ? <Lines /> : null)

/**
 * A component of its own, so that the message hooks run just for those who manage the show.
 */
const Lines = () => {
  const { messages, pinnedMessage } = useMessages()
  const { pinMessage } = useChat()
  return (
    <Section title="Pins">
      <Row>
        {pinnedMessage && <Control title="Unpin line" onPress={() => void pinMessage(UNPIN_MESSAGE)} />}
        {messages.slice(-latest).map((line, place) => (
          <Control
            key={place}
            title="Pin"
            aria-label={`Pin line: ${line.message}`}
            onPress={() => void pinMessage(line)}
          />
        ))}
      </Row>
    </Section>
  )
}
