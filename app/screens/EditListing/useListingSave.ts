import { useState } from 'react'
import { useDispatch } from 'react-redux'
import { openEditor } from '../../components/selling/openEditor.ts'
import { useSave } from '../../components/ui/form/useSave.ts'
import { useOnceInFront } from '../../components/ui/hooks/useOnceInFront.ts'
import { leave } from '../../components/ui/page/leave.ts'
import { type EditedListing, getListingSave } from '../../domain/selling/listingSave.ts'
import { goBackTo, navigate, openWith, push } from '../../navigation/service.ts'
import { useSelector } from '../../store/hooks.ts'
import { listingProgressed } from '../../store/selling/listingProgress.ts'
import { createDraftListing, createListing, giveUpListing, updateListing } from '../../store/selling/listingWrites.ts'
import type { FormRoute, Submission } from '../../store/submissions.ts'
import { selectCurrentUserIsSignedIn, selectMyUser } from '../../store/users/currentUserSelectors.ts'
import { keepPhotos } from '../../components/selling/keptPhotos.ts'
import type { ListingForm } from './editorForm.ts'
import { tellOfDraft } from './tellOfDraft.ts'

interface Editor {
  /** Of this visit. */
  readonly formId: string
  /** Opens it again. */
  readonly formRoute: FormRoute
  /** What is edited or copied. */
  readonly listingId?: string
  readonly edited: EditedListing
  readonly form: ListingForm
}
/** Where a seller goes on from a saved listing: to its page, to a copy of it, or back to where they were. */
type Next = 'page' | 'copy' | 'back'

/** All ways in which the editor saves a listing, and where they lead. */
export function useListingSave({ formId, formRoute, listingId, edited, form: { changes, entry } }: Editor) {
  const dispatch = useDispatch()
  const { mode, stored, values } = edited
  const isSignedIn = useSelector(selectCurrentUserIsSignedIn)
  const { stripeConnected } = useSelector(selectMyUser)
  const [next, setNext] = useState<Next>('back')

  const openCopy = (id?: string) =>
    openEditor({
      listingId: id,
      isCopy: true,
      copiedFromPublishedListing: mode === 'published',
      isListingAuction: values.type === 'auction',
    })
  const goOn = (next: Next, { listingId: id = '' }: Submission) => {
    // The payout step may lie over the form.
    goBackTo(params => params.formId === formId)
    leave()
    if (next === 'page') push('Listing', { screen: 'Listing', params: { listingId: id, isJustCreated: true } })
    if (next === 'copy') openCopy(id)
    if (next === 'back' && (mode === 'new' || mode === 'copy')) tellOfDraft()
  }
  const save = useSave(formRoute, changes, saved => goOn(next, saved))

  const [sent, setSent] = useState<unknown>()
  const write = () => {
    dispatch(listingProgressed(formId, { entry }))
    // Whoever has left may copy it before it is saved.
    void keepPhotos((mode !== 'copy' && listingId) || formId, values, stored.images)
    return { formId, ...getListingSave(edited) }
  }
  const send = (next: Next, request: () => Parameters<typeof save.send>[0]) => {
    if (!isSignedIn) return navigate('SignInModal')
    setNext(next)
    setSent(changes)
    save.send(request())
  }
  // The session turned out to be lost.
  useOnceInFront(!isSignedIn && sent === changes && !save.isSaved, () => navigate('SignInModal'))

  const draftId = mode === 'draft' ? listingId : undefined
  const update = (id: string, next: Next) => send(next, () => updateListing(id, write(), formRoute))
  const saveDraft = (next: Next) => send(next, () => createDraftListing(write(), formRoute, draftId))

  const publish = (next: Next) => {
    const go = () => send(next, () => createListing(write(), formRoute, draftId))
    if (stripeConnected || !isSignedIn) return go()
    // Whoever looks up their bank, or proves who they are, may find the app closed when they come back.
    dispatch(createDraftListing(write(), undefined, draftId))
    openWith('EditListingPaymentStep', {
      form: formRoute,
      shippingAddressFrom: values.shippingAddressFrom,
      publish: go,
      onPublished: saved => goOn(next, saved),
      saveAndQuit: () => saveDraft('back'),
    })
  }

  /** What was sent of a new listing goes with it. */
  const giveUp = () => dispatch(giveUpListing(formId))
  return { save, publish, giveUp, update, saveDraft, openCopy }
}
