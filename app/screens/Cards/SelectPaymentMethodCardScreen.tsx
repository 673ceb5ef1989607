import { StyleSheet, View } from 'react-native'
import { HighlightedTitle } from '../../components/HighlightedTitle.tsx'
import { leave } from '../../components/leave.ts'
import { NoRecordYet } from '../../components/NoRecordYet.tsx'
import { ScreenFrame } from '../../components/ScreenFrame.tsx'
import { Skeleton } from '../../components/Skeleton.tsx'
import { BASE } from '../../components/theme.ts'
import { useFreshPerson } from '../../components/useFreshPerson.ts'
import { t } from '../../i18n/t.ts'
import type { ListingStackParams } from '../../navigation/routes.ts'
import { navigate } from '../../navigation/service.ts'
import { selectMyUser } from '../../store/currentUserSelectors.ts'
import { useSelector } from '../../store/hooks.ts'
import { AddCardRow } from './AddCardRow.tsx'
import { CardRow } from './CardRow.tsx'
import { cardsToChoose } from './cardsToChoose.ts'

interface Props {
  route: { params?: ListingStackParams['SelectPaymentMethodCard'] }
}

/** Which card pays this time. */
export const SelectPaymentMethodCardScreen = ({ route }: Props) => {
  const { setPaymentMethod, cardPaymentMethodSelected: selected } = route.params ?? {}
  useFreshPerson()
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
