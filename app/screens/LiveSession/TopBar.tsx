import { StyleSheet, View } from 'react-native'
import { useLive } from '../../components/live/channel/LiveProvider.tsx'
import { VideoButton } from '../../components/live/VideoButton.tsx'
import { Icon } from '../../components/ui/Icon.tsx'
import { UnseenTitle } from '../../components/ui/text/UnseenTitle.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
import { t } from '../../i18n/t.ts'
import { goBackNavigation } from '../../navigation/service.ts'
import { useSelector } from '../../store/hooks.ts'
import { selectTitle } from '../../store/listings/listingSelectors.ts'
import { LiveHostInfo } from './LiveHostInfo.tsx'
import { LiveStatusBadges } from './LiveStatusBadges.tsx'

interface Props {
  /** What only the host sees beside how the show stands. */
  timer?: React.ReactNode
  /** The line below. */
  note: React.ReactNode
}

/** Who hosts the show, how it stands, and the way out. */
export const TopBar = ({ timer, note }: Props) => (
  <View style={styles.bar}>
    <ShowTitle />
    <View style={styles.row}>
      <LiveHostInfo />
      <View style={styles.state}>
        {timer}
        <LiveStatusBadges />
        <VideoButton aria-label={t('screen:live:Leave')} onPress={goBackNavigation}>
          <Icon family="Feather" name="minus" size={22} color={materialTheme.COLORS.WHITE} />
        </VideoButton>
      </View>
    </View>
    {note}
  </View>
)

const ShowTitle = () => {
  const title = useSelector(selectTitle(useLive().liveId))
  return title && <UnseenTitle>{title}</UnseenTitle>
}

const styles = StyleSheet.create({
  bar: { gap: BASE / 2, pointerEvents: 'box-none' },
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: BASE / 2, pointerEvents: 'box-none' },
  state: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: BASE / 2,
    marginLeft: 'auto',
    pointerEvents: 'box-none',
  },
})
