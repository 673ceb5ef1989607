import { use } from 'react'
import { useDispatch } from 'react-redux'
import { SupabaseContext } from '../../../components/live/channel/useRoom.ts'
import { showAlert } from '../../../device/alert'
import { t } from '../../../i18n/t.ts'
import { closeLiveListing } from '../../../store/live/listings.ts'

/** Takes a plant out of the show. False while everybody has it on screen. */
export function useRemovePlant() {
  const { liveId, room } = use(SupabaseContext)
  const dispatch = useDispatch()
  return (listingId: string) => {
    const isPinned = room.state().currentId === listingId
    if (isPinned) {
      showAlert({ title: t('screen:live:ListingPinned'), buttons: [{ text: t('screen:form:Ok'), style: 'cancel' }] })
    } else dispatch(closeLiveListing(liveId, listingId))
    return !isPinned
  }
}
