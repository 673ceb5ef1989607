import { useEffect, useEffectEvent, useState } from 'react'
import { useDispatch } from 'react-redux'
import { keepPhotos } from '../../components/selling/keptPhotos.ts'
import { useKeptForm } from '../../components/ui/form/useKeptForm.ts'
import { useSave } from '../../components/ui/form/useSave.ts'
import { leave } from '../../components/ui/page/leave.ts'
import { now } from '../../device/clock'
import { copiedShow, enteredShow, newShow, type ShowFormValues, showValuesOf } from '../../domain/live/showForm.ts'
import type { ImagesData } from '../../domain/photoSet.ts'
import type { Listing } from '../../domain/records/records.ts'
import { navigate } from '../../navigation/service.ts'
import { useSelector } from '../../store/hooks.ts'
import { publishLive, updateLiveSession } from '../../store/live/session.ts'
import { giveUpListing } from '../../store/selling/listingWrites.ts'
import type { FormRoute } from '../../store/submissions.ts'
import { formTyped } from '../../store/typed.ts'
import { selectMyUser } from '../../store/users/currentUserSelectors.ts'
import { showRules } from './showRules.ts'

export interface ShowFormOptions {
  formId: string
  /** Opens the form again. */
  form: FormRoute
  /** What is edited or copied. */
  show?: Listing
  /** The photos with which a copy begins. */
  copied?: ImagesData
}

/** The form for a show, and how it is saved. */
export function useShowForm({ formId, form: route, show, copied }: ShowFormOptions) {
  const dispatch = useDispatch()
  const { id: myId = '', privateData: { moderators = {} } = {} } = useSelector(selectMyUser)
  const progress = useSelector(({ listingProgress }) => listingProgress[formId])
  const [openedAt] = useState(now)
  const edited = copied ? undefined : show
  const initial: ShowFormValues = edited
    ? enteredShow(edited, progress?.photos)
    : show && copied
      ? copiedShow(show, copied, openedAt)
      : newShow(openedAt)
  const form = useKeptForm(route, { schema: showRules, initial })
  const { values, stored, changes } = form

  const save = useSave(route, changes, () => {
    leave()
    if (!edited) navigate('MyLives')
  })
  const send = () => {
    void keepPhotos(edited?._id ?? formId, values, stored.images)
    const write = { formId, values: showValuesOf(values), imagesData: values.images }
    const { publicData } = write.values
    save.send(
      edited
        ? updateLiveSession(
            edited._id,
            { ...write, knownValues: showValuesOf(stored), knownPhotos: stored.images.selectedPhotos },
            route,
          )
        : publishLive({ ...write, values: { ...write.values, publicData: { ...publicData, moderators } } }, route),
    )
  }

  const forget = useEffectEvent(() => void dispatch(formTyped(myId, route)))
  // All was typed back: whoever leaves now leaves nothing.
  const typedBack = form.isChanged ? 0 : changes
  useEffect(() => {
    if (typedBack > 0) forget()
  }, [typedBack])
  const giveUp = () => {
    dispatch(formTyped(myId, route))
    if (!edited) dispatch(giveUpListing(formId))
  }
  // An earlier try may have written some of it: what was typed back since then is still to be saved.
  const isChanged = form.isChanged || progress?.before !== undefined || save.error !== null
  return { form, save, send, giveUp, isChanged }
}
