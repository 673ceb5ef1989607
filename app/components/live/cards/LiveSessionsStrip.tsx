import { memo, useMemo } from 'react'
import { FlatList, type ListRenderItemInfo, StyleSheet, useWindowDimensions, View } from 'react-native'
import type { Data } from '../../../domain/records/records.ts'
import { navigate } from '../../../navigation/service.ts'
import { useSelector } from '../../../store/hooks.ts'
import { isOffered, type LiveShow } from '../../../store/live/shows.ts'
import { selectCurrentUserId } from '../../../store/users/currentUserSelectors.ts'
import { Icon } from '../../ui/Icon.tsx'
import { ringRoom } from '../../ui/lists/ringRoom.ts'
import { Tap } from '../../ui/Tap.tsx'
import { SectionTitle } from '../../ui/text/SectionTitle.tsx'
import { BASE, materialTheme } from '../../ui/theme.ts'
import { LiveSessionCard, squareSide } from './LiveSessionCard.tsx'
import { openShow } from './openShow.ts'
import { useLiveShows } from './useLiveShows.ts'

interface Props {
  title: string
  /** Under this name the screen around it has its shows read. */
  resourceName: string
  /** What these shows are, for the whole list behind the title. */
  query: Data
  isReplay?: boolean
  /** They were on air when they were read, however long their hosts are silent by now. */
  isLive?: boolean
}

/** The beginning of a list of shows, side by side; nothing where there are none. */
export const LiveSessionsStrip = ({ title, resourceName, query, isReplay = false, isLive }: Props) => {
  const listed = useLiveShows(resourceName)
  const shows = useMemo(() => {
    const all = isLive === undefined ? listed : listed.map(show => ({ ...show, isLive, isPastAndNeverStarted: false }))
    // One that has just ended stays in its list until that is read again.
    return all.filter(show => isOffered(show, isReplay))
  }, [isLive, isReplay, listed])
  const side = squareSide(useWindowDimensions().width) + 2 * gap
  if (shows.length === 0) return null
  const seeAll = () => navigate('LivesByResourcesName', { title, resourceName, query, isReplay })
  return (
    <View style={styles.strip}>
      <Tap role="link" style={styles.title} onPress={seeAll}>
        <SectionTitle numberOfLines={1} style={styles.words}>
          {title}
        </SectionTitle>
        <Icon family="Feather" name="chevron-right" size={24} color={materialTheme.COLORS.PRIMARY} />
      </Tap>
      {/* Shows come by the dozen. A list that has to measure its rows would hold up the whole page. */}
      <FlatList
        horizontal
        data={shows}
        initialNumToRender={3}
        getItemLayout={(_, index) => ({ length: side, offset: edge + index * side, index })}
        keyExtractor={({ id }) => `${resourceName} ${id}`}
        renderItem={isReplay ? renderReplay : renderShow}
        showsHorizontalScrollIndicator={false}
        style={ringRoom.row}
        contentContainerStyle={styles.row}
      />
    </View>
  )
}

const Show = memo(({ show, isReplay }: { show: LiveShow; isReplay?: boolean }) => {
  const isOwn = useSelector(selectCurrentUserId) === show.authorId
  return (
    <View style={styles.card}>
      <LiveSessionCard show={show} isReplay={isReplay} onPress={() => openShow(show, isOwn)} />
    </View>
  )
})
const renderShow = ({ item }: ListRenderItemInfo<LiveShow>) => <Show show={item} />
const renderReplay = ({ item }: ListRenderItemInfo<LiveShow>) => <Show isReplay show={item} />

const gap = 4
const edge = BASE - gap
const styles = StyleSheet.create({
  strip: { paddingTop: BASE / 2, paddingBottom: BASE },
  title: { flexDirection: 'row', alignItems: 'center', minHeight: 44, paddingHorizontal: BASE },
  words: { flexShrink: 1 },
  row: { ...ringRoom.content, paddingHorizontal: edge },
  card: { paddingHorizontal: gap },
})
