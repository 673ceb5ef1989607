import { useLive } from '../../components/live/channel/LiveProvider.tsx'
import { useAudience } from '../../components/live/channel/usePresence.ts'
import { Icon } from '../../components/ui/Icon.tsx'
import { materialTheme } from '../../components/ui/theme.ts'
import { t } from '../../i18n/t.ts'
import { Chip } from './Chip.tsx'

/** How many devices are in the room; opens the list of who they are. */
export const ViewerCount = () => {
  const { openUsersModal } = useLive()
  const { numberOfViewers } = useAudience()
  return (
    <Chip
      aria-label={t('screen:live:Watching', { count: numberOfViewers })}
      icon={<Icon family="Ionicons" name="people" size={16} color={materialTheme.COLORS.PALE} />}
      onPress={openUsersModal}
    >
      {numberOfViewers}
    </Chip>
  )
}
