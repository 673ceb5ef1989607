import { weakMapMemoize } from '@reduxjs/toolkit'
import type { Listing } from '../../domain/records/records.ts'
import type { RootState } from '../root.ts'

// The same values as long as nothing of a show changes.

const shownOf = ({ title, description, images, publicData }: Partial<Listing> = {}) => ({
  name: title,
  description,
  date: publicData?.liveDate,
  dateTimestamp: publicData?.liveDateTimestamp,
  images,
})

const ownValues = weakMapMemoize((show: Listing | undefined) => ({
  ...shownOf(show),
  moderators: show?.publicData.moderators ?? {},
  liveAtWith: show?.publicData.liveAtWith,
}))

/** What its host sees of a show that they prepare. */
export const selectMyLiveShowValues = (liveId: string) => (state: RootState) =>
  ownValues(state.entities.listings[liveId])
