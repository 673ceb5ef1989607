import { StyleSheet, View } from 'react-native'
import { moderatorName } from '../../components/live/moderatorName.ts'
import { Button } from '../../components/ui/Button.tsx'
import { Icon } from '../../components/ui/Icon.tsx'
import { Tap } from '../../components/ui/Tap.tsx'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
import { t } from '../../i18n/t.ts'
import { navigate } from '../../navigation/service.ts'
import { useSelector } from '../../store/hooks.ts'
import { selectLiveModerators } from '../../store/live/showSelectors.ts'
import { useModeratorNews } from './useModeratorNews.ts'

/** Who moderates the show, and the way to choose them. */
export const LiveModeratorsRow = ({ liveId }: { liveId: string }) => {
  const moderators = Object.values(useSelector(selectLiveModerators(liveId))).flatMap(one => one ?? [])
  useModeratorNews(moderators.map(({ id }) => id))
  const choose = () => navigate('SelectLiveModerators', { liveId })
  if (moderators.length === 0)
    return <Button secondary noPadding height={44} title={`${t('screen:live:AddModerators')} +`} onPress={choose} />

  const title = t('screen:live:Moderators')
  const names = moderators.map(moderatorName).join(', ')
  return (
    <Tap aria-label={`${title}: ${names}`} style={styles.row} onPress={choose}>
      <View style={styles.words}>
        <AppText muted size={12}>
          {title}
        </AppText>
        <AppText p numberOfLines={2}>
          {names}
        </AppText>
      </View>
      <Icon family="Feather" name="chevron-down" size={22} color={materialTheme.COLORS.PRIMARY} />
    </Tap>
  )
}

const styles = StyleSheet.create({
  row: { minHeight: 44, gap: BASE / 2, flexDirection: 'row', alignItems: 'center' },
  words: { flex: 1 },
})
