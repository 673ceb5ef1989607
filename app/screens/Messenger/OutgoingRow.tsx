/*
 * Draws a message that has not arrived yet: its bubbles, and below them either a note that it is
 * being sent or the reason why it failed, with the choices left. The row keeps no state of its
 * own; it shows the message it is given, and its choices end in a dispatch. Trying again, adding
 * photos and sending without them share one function, which sends the same message with a few
 * fields changed.
 */
import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import { useDispatch } from 'react-redux'
import { useAnnouncement } from '../../components/ui/hooks/useAnnouncement.ts'
import { photoSources } from '../../components/ui/photos/photoSources.ts'
import { askFirst } from '../../components/ui/sheets/askFirst.ts'
import { reachOf, Tap } from '../../components/ui/Tap.tsx'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
import { t } from '../../i18n/t.ts'
import { useSelector } from '../../store/hooks.ts'
import { isInDoubt, messageDropped, mostPhotos, type Outgoing, sendNewMessage } from '../../store/messages/unsent.ts'
import { selectCurrentUserId } from '../../store/users/currentUserSelectors.ts'
import { Bubble } from './Bubble.tsx'

interface Props {
  txId: string
  message: Outgoing
  isNewest: boolean
}

/**
 * The first match wins. A message that lacks photos says so whatever else is true of it, and one
 * with a photo that has no address says that the photo was not sent, even if the message is also
 * in doubt.
 */
function problemOf(message: Outgoing) {
  if (message.lacksPhotos) return 'PhotoNotKept'
  if (message.photos.some(({ address }) => !address)) return 'PhotoNotSent'
  return isInDoubt(message) ? 'NoAnswerYet' : 'NotSent'
}

/** Says of a message that it is on its way, or that it did not get there. */
export const OutgoingRow = memo(({ txId, message, isNewest }: Props) => {
  const dispatch = useDispatch()
  const myId = useSelector(selectCurrentUserId)
  const { id, text, photos, hasFailed, lacksPhotos } = message
  // Undefined as long as nothing has failed. This one value decides both what is announced and
  // which half of the row is shown.
  const problem = hasFailed ? t(`screen:messages:${problemOf(message)}`) : undefined
  useAnnouncement(problem)
  // No caller below changes the id, so another try goes out under the id that the message already
  // has.
  const send = (changes?: Partial<Outgoing>) => dispatch(sendNewMessage(txId, myId, { ...message, ...changes }))
  // Chosen photos go behind those still there, and the message is sent at once. Only what is left
  // of the limit can be picked: with three photos kept, three fewer than the most.
  const { library } = photoSources(chosen => send({ photos: [...photos, ...chosen], lacksPhotos: false }), {
    most: mostPhotos - photos.length,
  })
  const drop = () => dispatch(messageDropped(txId, id))
  // A message in doubt has had no answer yet, so its removal is confirmed first. Any other is
  // dropped without a question.
  const remove = () => {
    if (!isInDoubt(message)) return drop()
    askFirst({ title: t('screen:form:Delete'), message: t('screen:messages:DeleteInDoubt'), isFinal: true }, drop)
  }
  // Sending without the missing photos is offered only if a text or at least one photo is left;
  // otherwise the message would be empty, and just adding photos or deleting remains.
  return (
    <View style={styles.row}>
      <View style={styles.what}>
        {photos.map(({ uri }) => (
          <Bubble key={uri} isMine photo={uri} />
        ))}
        {text !== '' && <Bubble isMine text={text} isNewest={isNewest} />}
      </View>
      {problem ? (
        <View role="alert" aria-live="polite" style={styles.failure}>
          <AppText size={12} color={materialTheme.COLORS.URGENT}>
            {problem}
          </AppText>
          <View style={styles.choices}>
            {lacksPhotos ? (
              <>
                <Choice label={t('screen:messages:AddPhotos')} onPress={library.onPress} />
                {(text !== '' || photos.length > 0) && (
                  <Choice label={t('screen:messages:SendWithout')} onPress={() => send({ lacksPhotos: false })} />
                )}
              </>
            ) : (
              <Choice label={t('screen:form:TryAgain')} onPress={() => send()} />
            )}
            <Choice label={t('screen:form:Delete')} onPress={remove} />
          </View>
        </View>
      ) : (
        <AppText muted size={11} style={styles.when}>
          {t('screen:messages:Sending')}
        </AppText>
      )}
    </View>
  )
})

/**
 * It may stand below the row that uses it, because the row's body runs only when it is drawn,
 * after the whole module has loaded.
 */
const Choice = ({ label, onPress }: { label: string; onPress: () => void }) => (
  <Tap reach={reachOf(18)} onPress={onPress}>
    <AppText bold underline size={12}>
      {label}
    </AppText>
  </Tap>
)

/**
 * The paddings, the 80%, the gap of 3 and the height of 18 are the same as in the last row of a
 * group in SaidRow. A change to one needs the same change in the other, or the message jumps when
 * it arrives.
 */
const styles = StyleSheet.create({
  // As it will stand there once it has arrived, so that nothing moves.
  row: { alignItems: 'flex-end', paddingHorizontal: BASE, paddingBottom: BASE * 0.75 },
  what: { maxWidth: '80%', gap: 3, alignItems: 'flex-end' },
  when: { height: 18, lineHeight: 18 },
  failure: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'flex-end',
    columnGap: BASE * 0.75,
    paddingVertical: 3,
  },
  // Each reaches further than its words: in a second row one would lie on another.
  choices: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end', columnGap: BASE * 0.75, rowGap: 28 },
})
