import { useMemo, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Button } from '../../components/ui/Button.tsx'
import { buttonLook } from '../../components/ui/buttonLook.ts'
import { ChoiceList } from '../../components/ui/lists/ChoiceList.tsx'
import { LeafMark } from '../../components/ui/pictures/LeafMark.tsx'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
import { featuredGenera, genusOptions } from '../../domain/listings/genuses.ts'
import { t } from '../../i18n/t.ts'

const { PRIMARY, SECONDARY_LIGHT } = materialTheme.COLORS

interface Props {
  title: string
  selectedList: readonly string[]
  onChange: (genus: string, isSelected: boolean) => void
  handleSubmitMostPopular: () => void
  handleSubmitAll: () => void
}

/** The genera that many like; all others are found by their first letters. */
export const GenusPickerList = ({ title, selectedList, onChange, ...bulk }: Props) => {
  const [text, setText] = useState('')
  const start = text.trim().toLowerCase()
  const found = useMemo(
    () => (start ? genusOptions.filter(({ label }) => label.toLowerCase().startsWith(start)) : featuredGenera),
    [start],
  )
  const selected = useMemo(() => new Set(selectedList), [selectedList])

  return (
    <ChoiceList
      role="checkbox"
      title={title}
      items={found}
      search={{ text, setText, placeholder: t('screen:myFeed:searchPlaceholder') }}
      isChosen={({ key }) => selected.has(key)}
      look={({ label }, isFollowed) => ({
        text: label,
        isBold: true,
        icon: <LeafMark size={18} color={isFollowed ? PRIMARY : SECONDARY_LIGHT} />,
        mark: <Mark isFollowed={isFollowed} />,
      })}
      onPick={({ key }) => onChange(key, !selected.has(key))}
    >
      <View style={styles.buttons}>
        <Button {...short} title={t('screen:myFeed:FollowMostPopular')} onPress={bulk.handleSubmitMostPopular} />
        <Button {...short} title={t('screen:myFeed:FollowAll')} onPress={bulk.handleSubmitAll} />
      </View>
    </ChoiceList>
  )
}

/** Looks like a button; the whole row is one. */
const Mark = ({ isFollowed }: { isFollowed: boolean }) => {
  const look = buttonLook({ secondary: isFollowed, noPadding: true })
  return (
    <View style={[look.frame, styles.mark]}>
      <AppText bold size={12} color={look.title.color as string}>
        {t(isFollowed ? 'screen:myFeed:Following' : 'screen:myFeed:Follow')}
      </AppText>
    </View>
  )
}

const short = { height: 35, fontSize: 12, noPadding: true, containerStyle: { flex: 1 } } as const

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', gap: BASE / 2, paddingHorizontal: BASE, paddingVertical: BASE / 2 },
  mark: { width: 100, height: 35, alignItems: 'center', justifyContent: 'center' },
})
