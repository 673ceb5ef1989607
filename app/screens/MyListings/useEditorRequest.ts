import { useNavigation } from '@react-navigation/native'
import { useEffect } from 'react'
import { openEditor } from '../../components/selling/openEditor.ts'
import type { RouteParams } from '../../navigation/routes.ts'

/** Whoever opens the page, or comes back to it, may ask for the editor at once: each time anew. */
export function useEditorRequest(params: RouteParams['MyListings'] = {}) {
  const { listingIdToEdit: listingId, createNewListing, dontOpenCreateListingModalByDefault: isHeldBack } = params
  const { setParams } = useNavigation<{ setParams: (params: RouteParams['MyListings']) => void }>()
  useEffect(() => {
    if (isHeldBack || !(listingId || createNewListing)) return
    setParams({ listingIdToEdit: undefined, createNewListing: undefined })
    openEditor(listingId ? { listingId } : {})
  }, [createNewListing, isHeldBack, listingId, setParams])
}
