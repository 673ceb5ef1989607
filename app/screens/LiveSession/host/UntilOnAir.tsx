import { StyleSheet } from 'react-native'
import { videoGround, VideoText } from '../../../components/live/VideoText.tsx'
import { useClock } from '../../../components/ui/hooks/useClock.ts'
import { clockText } from '../../../domain/time/clockText.ts'
import { t } from '../../../i18n/t.ts'
import { useSelector } from '../../../store/hooks.ts'
import { selectLiveScheduledDate } from '../../../store/live/showSelectors.ts'

const soon = 10 * 60_000

/** A practice ends by itself when the show begins: its host sees that coming, also when they have pressed "Go live". */
export const UntilOnAir = ({ liveId }: { liveId: string }) => {
  const startsAt = useSelector(selectLiveScheduledDate(liveId))
  const left = useClock(now => (now < startsAt && startsAt - now < soon ? clockText((startsAt - now) / 1000) : ''))
  if (!left) return null
  return (
    <VideoText bold role="timer" size={13} style={[videoGround, styles.line]}>
      {t('screen:live:OnAirIn', { time: left })}
    </VideoText>
  )
}

const styles = StyleSheet.create({
  line: { alignSelf: 'flex-start', paddingVertical: 4, fontVariant: ['tabular-nums'] },
})
