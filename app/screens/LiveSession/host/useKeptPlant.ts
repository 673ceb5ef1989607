import { useEffect, useEffectEvent } from 'react'
import { useDispatch } from 'react-redux'
import { useOpenShow } from '../../../components/live/channel/useRoom.ts'
import type { PlantFormState } from '../../../components/live/plant/PlantShipping.tsx'
import { useSelector } from '../../../store/hooks.ts'
import { formTyped } from '../../../store/typed.ts'
import { selectCurrentUserId } from '../../../store/users/currentUserSelectors.ts'

/** Keeps what the host has entered until it is saved. All of it but the photo: the next plant begins with other choices. */
export function useKeptPlant(formId: string, { changes, values }: PlantFormState) {
  const { liveId } = useOpenShow()
  const myId = useSelector(selectCurrentUserId)
  const dispatch = useDispatch()
  const keep = useEffectEvent(() => {
    const { images: _images, ...entered } = values
    const entry = { values: entered, touched: Object.keys(entered) }
    dispatch(formTyped(myId, ['LiveSession', { liveId, formId }], entry))
  })
  useEffect(() => {
    if (changes > 0) keep()
  }, [changes])
}
