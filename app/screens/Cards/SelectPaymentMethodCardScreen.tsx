/*
 * Lists the cards that can pay for this purchase and hands the chosen one back through the
 * setPaymentMethod callback of the route params. The list merges the user's saved cards with a
 * card typed in earlier, so that one can still be picked. Adding another card passes the same
 * callback on to the card screen, so the caller gets its card the same way by either path.
 */
import { StyleSheet, View } from 'react-native'
import { leave } from '../../components/ui/page/leave.ts'
import { ScreenFrame } from '../../components/ui/page/ScreenFrame.tsx'
import { Skeleton } from '../../components/ui/Skeleton.tsx'
import { HighlightedTitle } from '../../components/ui/text/HighlightedTitle.tsx'
import { BASE } from '../../components/ui/theme.ts'
import { NoRecordYet } from '../../components/users/NoRecordYet.tsx'
import { useFreshPerson } from '../../components/users/useFreshPerson.ts'
import { t } from '../../i18n/t.ts'
import type { ListingStackParams } from '../../navigation/routes.ts'
import { navigate } from '../../navigation/service.ts'
import { useSelector } from '../../store/hooks.ts'
import { selectMyUser } from '../../store/users/currentUserSelectors.ts'
import { AddCardRow } from './AddCardRow.tsx'
import { CardRow } from './CardRow.tsx'
import { cardsToChoose } from './cardsToChoose.ts'

interface Props {
  route: { params?: ListingStackParams['SelectPaymentMethodCard'] }
}

/** Which card pays this time. */
export const SelectPaymentMethodCardScreen = ({ route }: Props) => {
  // Callers may pass false for no card; the comparison below then marks no row as chosen.
  const { setPaymentMethod, cardPaymentMethodSelected: selected } = route.params ?? {}
  useFreshPerson()
  // The id tells whether the user's record is there. Until then NoRecordYet takes the place of the
  // list, while adding a card stays possible.
  const { id, cardPaymentMethods } = useSelector(selectMyUser)

  return (
    <ScreenFrame back contentStyle={styles.page}>
      <HighlightedTitle>{t('screen:listing:MyPaymentMethods')}</HighlightedTitle>
      {id ? (
        <View role="radiogroup" aria-label={t('screen:listing:MyPaymentMethods')} style={styles.cards}>
          {cardsToChoose(cardPaymentMethods, selected).map(choice => (
            <CardRow
              key={choice.id}
              card={choice.card}
              isChosen={selected && choice.id === selected.id}
              onChoose={() => {
                // The whole choice goes back, not just its id, so the flags of a typed card reach
                // the caller. It is handed over before this screen is left.
                setPaymentMethod?.(choice)
                leave()
              }}
            />
          ))}
        </View>
      ) : (
        <NoRecordYet loading={<Skeleton height={56} />} />
      )}
      <AddCardRow
        title={t('screen:listing:AddPaymentMethod')}
        onPress={() => navigate('AddPaymentMethodCard', { setPaymentMethod, onSubmit: leave })}
      />
    </ScreenFrame>
  )
}

const styles = StyleSheet.create({ page: { gap: BASE }, cards: { gap: BASE / 2 } })
