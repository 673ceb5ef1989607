import { useLive } from '../../../components/live/channel/LiveProvider.tsx'
import { calculateTotalSeconds, convertSecondsToHoursAndMinutes } from '../../../domain/live/airTime.ts'
import { t } from '../../../i18n/t.ts'
import { useSelector } from '../../../store/hooks.ts'
import { selectShow } from '../../../store/live/showSelectors.ts'
import { Chip } from '../Chip.tsx'

/** How long the show has been on air; opens what that costs. */
export const TimeOnAir = () => {
  const { liveId, openLiveTimerModal } = useLive()
  const { liveTimeHistory = [] } = useSelector(selectShow(liveId))
  const time = convertSecondsToHoursAndMinutes(calculateTotalSeconds(liveTimeHistory))
  return (
    <Chip aria-label={t('screen:live:OnAirFor', time)} onPress={openLiveTimerModal}>
      {`${time.hours}:${time.minutes}`}
    </Chip>
  )
}
