import { useNavigation } from '@react-navigation/native'
import { nanoid } from '@reduxjs/toolkit'
import { useEffect, useState } from 'react'
import { useOwnListing } from '../../components/selling/useOwnListing.ts'
import { useLast } from '../../components/ui/hooks/useLast.ts'
import type { MyUser } from '../../domain/records/records.ts'
import { editorModeOf } from '../../domain/selling/listingStart.ts'
import type { RouteParams } from '../../navigation/routes.ts'
import { useSelector } from '../../store/hooks.ts'
import { selectCurrentUserIsSignedIn, selectMyUser } from '../../store/users/currentUserSelectors.ts'
import { EditListingOnlyStepScreen } from './EditListingOnlyStepScreen.tsx'
import { EditorWaiting } from './EditorWaiting.tsx'
import { useCopiedPhotos } from '../../components/selling/useCopiedPhotos.ts'

type Params = NonNullable<RouteParams['EditListingOnlyStep']>

const nobody: MyUser = {}

const Editor = (params: Params) => {
  const { formId, isListingAuction, copiedFromPublishedListing = false, part } = params
  // What was taken for a new listing or a draft may turn out to be on sale: the form goes on with that.
  const published = useSelector(({ listingProgress }) => listingProgress[formId ?? '']?.listingId)
  const listingId = published ?? params.listingId
  const isCopy = !published && params.isCopy === true
  const isSignedIn = useSelector(selectCurrentUserIsSignedIn)
  const me = useSelector(selectMyUser)
  // Whether a seller has to name a bank is in their record: without it, there is nothing to publish yet.
  const user = useLast(me.id ? me : undefined) ?? (isSignedIn ? undefined : nobody)
  const { listing, error } = useOwnListing(listingId)
  const photos = useCopiedPhotos(isCopy ? listing : undefined)

  const isWaiting = listingId && !(listing && (photos || !isCopy))
  if (!formId || !user || isWaiting) return <EditorWaiting isPersonUnknown={!user} error={error} />
  return (
    <EditListingOnlyStepScreen
      formId={formId}
      formRoute={['EditListingOnlyStep', params]}
      listingId={listingId}
      start={{ mode: editorModeOf(isCopy, listing), listing, user, photos, isAuction: isListingAuction }}
      isCopyOfPublished={copiedFromPublishedListing}
      part={part}
    />
  )
}

/** Each visit has an id, and each person a form of their own: a lost session must not hand it to somebody else. */
export const EditListingOnlyStepScreenContainer = ({ route: { params = {} } }: { route: { params?: Params } }) => {
  const { setParams } = useNavigation<{ setParams: (params: Params) => void }>()
  const { formId } = params
  useEffect(() => {
    if (!formId) setParams({ formId: nanoid() })
  }, [formId, setParams])

  const id = useSelector(state => selectMyUser(state).id)
  const [{ owner, turn }, setOwner] = useState({ owner: id, turn: 0 })
  if (id && id !== owner) setOwner({ owner: id, turn: owner ? turn + 1 : turn })
  return <Editor key={turn} {...params} />
}
