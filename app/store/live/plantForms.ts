import { isBegun } from '../../domain/live/plantForm.ts'
import type { RootState } from '../root.ts'
import { type FormRoute, selectSubmission } from '../submissions.ts'
import { selectLeftForms } from '../typed.ts'

/** The form of a plant: a new one by an id of its own, which its listing keeps, one that is edited by that listing's. */
export type PlantRoute = readonly [
  screen: 'LiveSession' | 'EditLiveSession',
  params: { readonly liveId: string; readonly formId: string; readonly isEdit?: true },
]

export const editRoute = (liveId: string, listingId: string): PlantRoute => [
  'EditLiveSession',
  { liveId, formId: listingId, isEdit: true },
]

const isOfNewPlant = (form: FormRoute, show: string): form is PlantRoute => {
  const { liveId, formId, isEdit } = form[1] ?? {}
  return liveId === show && typeof formId === 'string' && !isEdit
}

/** The new plants of a show that its host has begun there and that are not saved yet, the oldest first. */
export const selectUnsavedPlants =
  (liveId: string, screen: PlantRoute[0]) =>
  (state: RootState): readonly PlantRoute[] =>
    selectLeftForms(screen)(state).flatMap(({ form, entered }) =>
      // The app may have ended while an empty form was open.
      isOfNewPlant(form, liveId) && isBegun(entered) && selectSubmission(form)(state).result !== 'success'
        ? [form]
        : [],
    )
