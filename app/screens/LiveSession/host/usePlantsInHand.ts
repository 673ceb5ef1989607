import { nanoid } from '@reduxjs/toolkit'
import { useState } from 'react'
import { takeSnapshot } from '../../../device/live/snapshot'
import { reportError } from '../../../device/monitoring/crash'
import type { Entered } from '../../../domain/formValues.ts'
import type { NewPhoto } from '../../../domain/photoSet.ts'
import { useStore } from '../../../store/hooks.ts'
import { selectUnsavedPlants } from '../../../store/live/plantForms.ts'
import type { RootState } from '../../../store/root.ts'
import { selectSubmission } from '../../../store/submissions.ts'

/** A plant that the host adds, by the id of its form. */
export interface PlantInHand {
  readonly formId: string
  /** With these it began. */
  readonly begun?: Entered
  readonly photo?: NewPhoto
  readonly photoState?: 'taking' | 'failed'
  /** It was sent, and its host has gone on, or it is saved. */
  readonly isLeft?: 'sent' | 'saved'
}

/** What the host had begun when the room last closed, also by itself: some of it may still be on its way. */
const leftPlants = (liveId: string, state: RootState) =>
  selectUnsavedPlants(
    liveId,
    'LiveSession',
  )(state).map((form): PlantInHand => {
    const { isLoading } = selectSubmission(form)(state)
    return { formId: form[1].formId, isLeft: isLoading ? 'sent' : undefined }
  })

/** The plants that a host adds. One is in hand; others may still be on their way, and come back if they are refused. */
export function usePlantsInHand(liveId: string) {
  const { getState } = useStore()
  const [plants, setPlants] = useState<readonly PlantInHand[]>(() => [
    ...leftPlants(liveId, getState()),
    { formId: nanoid() },
  ])
  const inHand = plants.find(({ isLeft }) => !isLeft)!
  const change = (formId: string, news: Partial<PlantInHand>) =>
    setPlants(all => all.map(plant => (plant.formId === formId ? { ...plant, ...news } : plant)))

  return {
    plants,
    inHand,
    /** Goes on from a plant to the next one, which begins with the same choices. */
    leavePlant(formId: string, isLeft: 'sent' | 'saved', choices: Entered) {
      const next = { formId: nanoid(), begun: choices }
      setPlants(all => {
        // The last that was saved is still to be seen while its sheet closes.
        const others = all.filter(plant => plant.formId !== formId && plant.isLeft !== 'saved')
        const left = all.flatMap(plant => (plant.formId === formId ? { ...plant, isLeft } : []))
        return [...others, ...left, ...(others.some(plant => !plant.isLeft) ? [] : [next])]
      })
    },
    takeUpPlant: (formId: string) =>
      setPlants(all => {
        const taken = all.flatMap(plant => (plant.formId === formId ? { ...plant, isLeft: undefined } : []))
        return [...taken, ...all.filter(plant => plant.formId !== formId)]
      }),
    removePhoto: () => change(inHand.formId, { photo: undefined, photoState: undefined }),
    /** Of what the camera shows now. */
    async photographPlant() {
      const { formId } = inHand
      change(formId, { photoState: 'taking' })
      try {
        change(formId, { photo: await takeSnapshot(), photoState: undefined })
      } catch (error) {
        reportError(error)
        change(formId, { photoState: 'failed' })
      }
    },
  }
}
