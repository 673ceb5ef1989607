/*
 * Covers the picture while the host is gone and counts down the time that is left for them to
 * return. The deadline is set when this mounts; once the clock passes it, this viewer's device
 * broadcasts the end of the show and keeps a second way of asking for as long as the screen stays.
 * ViewerVideo takes the screen away when the host is back, and the deadline goes with it.
 */
import { useEffect, useEffectEvent, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useAskWhile } from '../../../components/live/channel/useAskWhile.ts'
import { hostPatience } from '../../../components/live/channel/usePresence.ts'
import { useLive } from '../../../components/live/channel/LiveProvider.tsx'
import { UnitCountdown } from '../../../components/live/UnitCountdown.tsx'
import { useAnnouncement } from '../../../components/ui/hooks/useAnnouncement.ts'
import { useClock } from '../../../components/ui/hooks/useClock.ts'
import { AppText } from '../../../components/ui/text/AppText.tsx'
import { BASE, materialTheme } from '../../../components/ui/theme.ts'
import { now } from '../../../device/clock'
import { t } from '../../../i18n/t.ts'

const { SHEEN, TRUE_BLACK, WHITE } = materialTheme.COLORS

/** In place of the picture while the host is away. Where nobody comes back in time, the viewers end the show. */
export const HostAwayScreen = () => {
  const { broadcastEndEvent } = useLive()
  // The initializer runs once per mount, so rendering again doesn't move the deadline, while a
  // second absence gets the full patience anew.
  const [end] = useState(() => now() + hostPatience)
  const isOver = useClock(time => time >= end)
  // An effect event calls the latest broadcastEndEvent without being a dependency. Were that
  // function listed in the effect below, a new identity of it after the deadline would broadcast
  // the end again.
  const endShow = useEffectEvent(() => void broadcastEndEvent())
  useEffect(() => {
    if (isOver) endShow()
  }, [isOver])
  // It may not have gone out.
  useAskWhile(isOver, () => void broadcastEndEvent())

  const text = t('screen:live:HostAway')
  useAnnouncement(text)
  return (
    <View style={styles.screen}>
      <View style={styles.card}>
        <AppText bold center aria-live="polite" size={20} color={WHITE}>
          {text}
        </AppText>
        <UnitCountdown end={end} units={['minutes', 'seconds']} />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: TRUE_BLACK },
  card: {
    position: 'absolute',
    // Between the top of the room and its chat.
    top: '23%',
    alignSelf: 'center',
    width: '55.6%',
    minHeight: 160,
    justifyContent: 'center',
    gap: BASE,
    padding: BASE / 2,
    borderRadius: 5,
    backgroundColor: TRUE_BLACK,
    boxShadow: `0 0 8px ${SHEEN}`,
  },
})
