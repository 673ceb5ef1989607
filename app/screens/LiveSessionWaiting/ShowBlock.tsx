import { StyleSheet, View } from 'react-native'
import { Icon } from '../../components/ui/Icon.tsx'
import { EmptyState } from '../../components/ui/page/EmptyState.tsx'
import { leave } from '../../components/ui/page/leave.ts'
import { LoadFailed } from '../../components/ui/page/LoadFailed.tsx'
import { Skeleton } from '../../components/ui/Skeleton.tsx'
import { Tap } from '../../components/ui/Tap.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
import { retryNow } from '../../device/lifecycle/retryLater'
import { t } from '../../i18n/t.ts'
import type { LiveShow } from '../../store/live/shows.ts'
import { HostButton } from './HostButton.tsx'
import type { useShow } from './useShow.ts'

const { COLORS } = materialTheme

interface Props extends ReturnType<typeof useShow> {
  /** Above the show, also while that is not known. */
  title?: React.ReactNode
  children: (show: LiveShow) => React.ReactNode
}

/** The light block at the top of the page: the way back, the host, and the show or why there is none. */
export const ShowBlock = ({ show, isGone, hasFailed, title, children }: Props) => (
  <View style={styles.block}>
    <View style={styles.header}>
      <Tap aria-label={t('screen:form:Back')} style={styles.back} onPress={leave}>
        <Icon family="Feather" name="chevron-left" size={30} color={COLORS.PRIMARY} />
      </Tap>
      {show?.authorId && <HostButton show={show} />}
    </View>
    {title}
    {show ? (
      children(show)
    ) : isGone ? (
      <EmptyState isPage title={t('screen:live:ShowGone')} />
    ) : hasFailed ? (
      <LoadFailed isPage={!title} tryAgain={retryNow} />
    ) : (
      <Placeholder />
    )}
  </View>
)

const Placeholder = () => (
  <>
    <Skeleton width={150} height={210} radius={15} style={styles.light} />
    <Skeleton width="60%" height={22} style={styles.light} />
    <Skeleton width="30%" height={14} style={styles.light} />
    <Skeleton width="70%" height={58} style={styles.light} />
  </>
)

const radius = 35
const size = 48
const styles = StyleSheet.create({
  block: {
    alignItems: 'center',
    gap: BASE / 2,
    paddingBottom: 1.5 * BASE,
    borderRadius: radius,
    backgroundColor: COLORS.SECONDARY,
  },
  header: {
    alignSelf: 'stretch',
    minHeight: size,
    flexDirection: 'row',
    alignItems: 'flex-start',
    justifyContent: 'space-between',
    paddingTop: BASE,
    paddingHorizontal: BASE,
  },
  back: {
    width: size,
    height: size,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: size / 2,
    backgroundColor: COLORS.WHITE,
  },
  light: { backgroundColor: COLORS.SECONDARY_LIGHT },
})
