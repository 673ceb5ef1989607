/*
 * Reads the unsent messages of one order from the store and gives each its row, none of them
 * marked as the newest.
 */
import { ScrollView, StyleSheet } from 'react-native'
import { useSelector } from '../../store/hooks.ts'
import { selectUnsent } from '../../store/messages/unsent.ts'
import { OutgoingRow } from './OutgoingRow.tsx'

/** What somebody sends while the conversation is not there yet. */
export const Outbox = ({ txId }: { txId: string }) => {
  const { outbox } = useSelector(selectUnsent(txId))
  // Without "handled", a tap on a choice in a row would first only close an open keyboard.
  return (
    <ScrollView style={styles.rows} keyboardShouldPersistTaps="handled">
      {outbox.map(message => (
        <OutgoingRow key={message.id} txId={txId} message={message} isNewest={false} />
      ))}
    </ScrollView>
  )
}

const styles = StyleSheet.create({ rows: { flexGrow: 0 } })
