import { useMemo, useState } from 'react'
import { useDispatch } from 'react-redux'
import type { Sound } from '../../../device/live/soundFiles.ts'
import { playSound } from '../../../device/live/sounds'
import { debounce } from '../../../domain/debounce.ts'
import { useSelector } from '../../../store/hooks.ts'
import { selectCurrentUserIsMuteNotificationSoundLive } from '../../../store/users/currentUserSelectors.ts'
import { updateUser } from '../../../store/users/user.ts'

/** The sounds of a room, which each person can switch off, also for later shows. */
export function useRoomSounds() {
  const dispatch = useDispatch()
  const stored = useSelector(selectCurrentUserIsMuteNotificationSoundLive)
  const [wished, setWished] = useState<boolean>()
  if (wished === stored) setWished(undefined)
  const isMuted = wished ?? stored
  const save = useMemo(
    () =>
      debounce(600, (isMuteNotificationSoundLive: boolean) =>
        dispatch(updateUser({ user: { protectedData: { isMuteNotificationSoundLive } } })),
      ),
    [dispatch],
  )
  return {
    isMuteNotificationSound: isMuted,
    handleMuteNotificationSound() {
      setWished(!isMuted)
      save(!isMuted)
    },
    playSound: (sound: Sound) => {
      if (!isMuted) playSound(sound)
    },
  }
}
