import type { LiveModerators, ShowData } from '../../domain/records/showData.ts'
import type { RootState } from '../root.ts'

const none: ShowData = {}
const noModerators: LiveModerators = {}

/** What a show's own listing says of it; empty until that is read. */
export const selectShow =
  (liveId: string) =>
  ({ entities }: RootState): ShowData =>
    entities.listings[liveId]?.publicData ?? none

export const selectLiveModerators = (liveId: string) => (state: RootState) =>
  selectShow(liveId)(state).moderators ?? noModerators
export const selectLiveCanContainVulgarLanguage = (liveId: string) => (state: RootState) =>
  selectShow(liveId)(state).canContainVulgarLanguage ?? false
export const selectLiveIsFinished = (liveId: string) => (state: RootState) =>
  selectShow(liveId)(state).isFinished ?? false
/** Milliseconds; 0 while it is not known. */
export const selectLiveScheduledDate = (liveId: string) => (state: RootState) =>
  selectShow(liveId)(state).liveDateTimestamp ?? 0
export const selectHostId = (liveId: string) => (state: RootState) => state.liveScreen.rooms[liveId]?.data?.hostId
