import { StyleSheet, View } from 'react-native'
import { Skeleton } from '../../components/ui/Skeleton.tsx'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
import { PeopleStrip } from '../../components/users/PeopleStrip.tsx'
import { PersonBubble } from '../../components/users/PersonBubble.tsx'
import { t } from '../../i18n/t.ts'
import { push } from '../../navigation/service.ts'
import { useSelector } from '../../store/hooks.ts'
import type { Ids } from '../../store/paging.ts'

/** Who offers the plants below; without ids they are still looked for. */
export const PageSellersStrip = ({ ids }: { ids?: Ids }) => (
  <View aria-hidden={!ids}>
    <AppText bold role="heading" color={materialTheme.COLORS.PRIMARY} style={styles.title}>
      {t('screen:listing:SearchUsersLabel')}
    </AppText>
    <View style={styles.strip}>{ids ? <PeopleStrip people={ids} renderPerson={renderSeller} /> : <Waiting />}</View>
  </View>
)

const Seller = ({ id }: { id: string }) => {
  const user = useSelector(({ entities }) => entities.users[id])
  return (
    <PersonBubble
      username={user?.metadata?.username}
      displayName={user?.displayName}
      profilePicture={user?.profilePicture}
      onPress={() => push('ProfileModal', { userId: id })}
    />
  )
}
const renderSeller = (id: string) => <Seller id={id} />

const Waiting = () => (
  <View style={styles.waiting}>
    {[1, 2, 3, 4, 5].map(place => (
      <Skeleton key={place} round height={60} />
    ))}
  </View>
)

const styles = StyleSheet.create({
  title: { paddingTop: BASE, paddingBottom: BASE / 2, paddingHorizontal: BASE },
  // The same before and after they are known, so that nothing below moves.
  strip: { height: 88 },
  waiting: {
    height: 65,
    flexDirection: 'row',
    alignItems: 'center',
    gap: BASE,
    paddingHorizontal: BASE,
    overflow: 'hidden',
  },
})
