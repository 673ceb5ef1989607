import { StyleSheet } from 'react-native'
import { logClickAdFeed } from '../../device/monitoring/analytics'
import { isNilOrEmpty } from '../../domain/empty.ts'
import { useSelector } from '../../store/hooks.ts'
import { EditorialCard } from './EditorialCard.tsx'

/** What the editors set at the top of the feed. */
export const HeroFeedCard = ({ openPage }: { openPage: (url: string) => void }) => {
  const hero = useSelector(({ App }) => App.feedData.hero)
  if (isNilOrEmpty(hero)) return null
  return (
    <EditorialCard
      card={hero}
      text={hero.title}
      log={() => logClickAdFeed('hero feed', 'hero', 'horizontal')}
      openPage={openPage}
      style={styles.hero}
      textStyle={styles.title}
    />
  )
}

const styles = StyleSheet.create({ hero: { width: '100%', aspectRatio: 16 / 9 }, title: { marginLeft: 10 } })
