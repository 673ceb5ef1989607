import { useMemo, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useDispatch } from 'react-redux'
import { Above } from '../../components/ui/Above.tsx'
import { Button } from '../../components/ui/Button.tsx'
import { useBottomRoom } from '../../components/ui/hooks/useBottomRoom.ts'
import { Icon } from '../../components/ui/Icon.tsx'
import { Tap } from '../../components/ui/Tap.tsx'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { HighlightedTitle } from '../../components/ui/text/HighlightedTitle.tsx'
import { BASE } from '../../components/ui/theme.ts'
import { KeyboardRoom } from '../../device/input/KeyboardRoom'
import type { OptionItem } from '../../domain/listings/catalogue.ts'
import { featuredGenera, genusOptions } from '../../domain/listings/genuses.ts'
import { t } from '../../i18n/t.ts'
import { goBackNavigation, navigate } from '../../navigation/service.ts'
import { followGenera, selectChosenGenera } from '../../store/discovery/genera.ts'
import { useSelector } from '../../store/hooks.ts'
import { selectCurrentUserUserName } from '../../store/users/currentUserSelectors.ts'
import { type Wishes, withWishes } from '../../store/wishes.ts'
import { GenusPickerList } from './GenusPickerList.tsx'
import { summaryOf } from './summaryOf.ts'

const allOf = (genera: readonly OptionItem[]): Wishes => Object.fromEntries(genera.map(({ key }) => [key, true]))

/** Where people say which genera they want to see. Nothing is saved before one of the three buttons is pressed. */
export const CurateYourFeedScreen = () => {
  const dispatch = useDispatch()
  const username = useSelector(selectCurrentUserUserName) || 'Your'
  const chosen = useSelector(selectChosenGenera)
  const [choices, setChoices] = useState<Wishes>({})
  const selected = useMemo(() => withWishes(chosen, choices), [chosen, choices])
  const room = useBottomRoom()
  const title = t('screen:myFeed:CurateYourFeed', { username })

  const save = (wishes: Wishes) => {
    dispatch(followGenera(wishes))
    navigate('MyFeed')
  }
  const dropped = () => Object.fromEntries(selected.map(genus => [genus, false]))

  return (
    <KeyboardRoom style={styles.screen}>
      <Above style={styles.bar}>
        <Tap aria-label={t('screen:form:Close')} style={styles.close} onPress={goBackNavigation}>
          <Icon family="AntDesign" name="close" size={22} />
        </Tap>
      </Above>
      <View style={styles.head}>
        <HighlightedTitle>{title}</HighlightedTitle>
        <AppText bold>{t('screen:myFeed:CurateYourFeedHelper')}</AppText>
      </View>
      <GenusPickerList
        title={title}
        selectedList={selected}
        onChange={(genus, isSelected) => setChoices({ ...choices, [genus]: isSelected })}
        handleSubmitMostPopular={() => save({ ...choices, ...dropped(), ...allOf(featuredGenera) })}
        handleSubmitAll={() => save(allOf(genusOptions))}
      />
      <View style={[styles.footer, room]}>
        <AppText center muted size={13} aria-live="polite" numberOfLines={1}>
          {summaryOf(selected)}
        </AppText>
        <Button
          title={t('screen:myFeed:Done')}
          height={48}
          onPress={() => save(selected.length > 0 ? choices : allOf(genusOptions))}
        />
      </View>
    </KeyboardRoom>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, paddingTop: 1.75 * BASE },
  head: { paddingHorizontal: BASE, paddingRight: 3 * BASE, paddingBottom: BASE / 2 },
  bar: { paddingTop: BASE, alignItems: 'flex-end' },
  close: { width: 48, height: 48, alignItems: 'center', justifyContent: 'center' },
  footer: { paddingHorizontal: BASE, paddingTop: BASE / 2, gap: BASE / 2 },
})
