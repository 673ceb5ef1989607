/*
 * Shows the first saved card of the current user and lets it be replaced or deleted. Both ways end
 * in make, which remembers the action and sends it through the shared save form; that form's state
 * then drives the row, the announcement and the error. A new card is typed in on another screen
 * and comes back through a callback in the route params. While it is being attached, it stands in
 * for the saved one.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Announcement } from '../../components/ui/Announcement.tsx'
import { ErrorBanner } from '../../components/ui/ErrorBanner.tsx'
import { useSave } from '../../components/ui/form/useSave.ts'
import { FailureBar } from '../../components/ui/page/FailureBar.tsx'
import { leave } from '../../components/ui/page/leave.ts'
import { ScreenFrame } from '../../components/ui/page/ScreenFrame.tsx'
import { PaymentProviderBadge } from '../../components/ui/pictures/PaymentProviderBadge.tsx'
import { Skeleton } from '../../components/ui/Skeleton.tsx'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { HighlightedTitle } from '../../components/ui/text/HighlightedTitle.tsx'
import { BASE } from '../../components/ui/theme.ts'
import { NoRecordYet } from '../../components/users/NoRecordYet.tsx'
import { useFreshPerson } from '../../components/users/useFreshPerson.ts'
import { isRefusal } from '../../domain/errors.ts'
import { t } from '../../i18n/t.ts'
import { whyNoCard } from '../../i18n/whyNoCard.ts'
import type { ChosenCard, RootStackParams } from '../../navigation/routes.ts'
import { navigate } from '../../navigation/service.ts'
import { useSelector } from '../../store/hooks.ts'
import { attachPaymentMethod, cardsForm, detachPaymentMethod } from '../../store/users/currentUser.ts'
import { selectMyUser } from '../../store/users/currentUserSelectors.ts'
import { AddCardRow } from './AddCardRow.tsx'
import { CardRow } from './CardRow.tsx'

interface Props {
  route: { params?: RootStackParams['PaymentMethod'] }
}
/**
 * Either of the two actions, kept as a whole so that it can be told apart later and sent again
 * unchanged.
 */
type Change = ReturnType<typeof attachPaymentMethod | typeof detachPaymentMethod>

/** The one card that is saved: another takes its place. */
export const PaymentMethodScreen = ({ route }: Props) => {
  const { quickAdd = false } = route.params ?? {}
  useFreshPerson()
  // Without a list, or with an empty one, saved is undefined and the screen offers to set up a
  // card.
  const { id, cardPaymentMethods: [saved] = [] } = useSelector(selectMyUser)
  const [added, setAdded] = useState<ChosenCard>()
  const [change, setChange] = useState<Change>()
  // While isLoading holds, the row for adding is disabled and CardRow hides its menu, so this
  // screen starts no second change beside a running one.
  const { send, isLoading, isSaved, error } = useSave(cardsForm, undefined)

  // Remembering comes with every sending, also on a retry: the wording, the card shown and the
  // retry button all read the last change.
  const make = (change: Change) => {
    setChange(change)
    send(change)
  }
  const add = () =>
    navigate('AddPaymentMethodCard', {
      canSavePaymentMethod: false,
      // Called from the card screen, but the request is sent from here, so its progress and its
      // failure show up on this screen.
      setPaymentMethod: (card: ChosenCard) => {
        setAdded(card)
        make(attachPaymentMethod(card.id))
      },
      onSubmit: quickAdd ? leave : undefined,
    })
  // The change is not cleared when the request ends, since the announcement of the result still
  // has to know which kind it was.
  const isDeletion = change !== undefined && detachPaymentMethod.match(change)
  // With A saved and B being attached, B is shown as busy. Once loading ends, the row reads the
  // store again: B if it was saved, still A if the request failed. During a deletion A stays in
  // sight until the store drops it.
  const shown = (isLoading && !isDeletion && added) || saved
  const progress = isDeletion
    ? { busy: t('screen:cards:Deleting'), done: t('screen:cards:Deleted') }
    : { busy: t('screen:cards:Saving'), done: t('screen:cards:Saved') }

  return (
    <ScreenFrame back contentStyle={styles.page}>
      {id ? (
        <HighlightedTitle>
          {t(shown ? 'screen:user:EditPaymentMethod' : 'screen:user:SetUpPaymentMethod')}
        </HighlightedTitle>
      ) : (
        <NoRecordYet
          loading={
            <>
              <Skeleton width="60%" height={90} />
              <Skeleton height={56} />
            </>
          }
        />
      )}
      <Announcement text={isLoading ? progress.busy : isSaved ? progress.done : ''} />
      {shown ? (
        <CardRow card={shown.card} isBusy={isLoading} onDelete={saved && (() => make(detachPaymentMethod(saved.id)))} />
      ) : isLoading ? (
        <Skeleton height={56} />
      ) : (
        id && <AppText muted>{t('screen:user:SetPaymentMethodDescription')}</AppText>
      )}
      {error &&
        (isRefusal(error.status) ? (
          <ErrorBanner text={whyNoCard(error)} />
        ) : (
          <FailureBar text={whyNoCard(error)} tryAgain={() => change && make(change)} />
        ))}
      <AddCardRow title={t('screen:user:AddPaymentMethod')} disabled={isLoading} onPress={add} />
      <View style={styles.badge}>
        <PaymentProviderBadge width={150} height={100} />
      </View>
    </ScreenFrame>
  )
}

const styles = StyleSheet.create({ page: { gap: BASE }, badge: { alignItems: 'center' } })
