import type { LiveModerators, ShowData } from '../../domain/records/showData.ts'
import type { RootState } from '../root.ts'
import { selectCurrentUserId, selectIsSomebodyElse } from '../users/currentUserSelectors.ts'

const none: ShowData = {}
const noModerators: LiveModerators = {}

/** What a show's own listing says of it; empty until that is read. */
export const selectShow =
  (liveId: string) =>
  ({ entities }: RootState): ShowData =>
    entities.listings[liveId]?.publicData ?? none

export const selectLiveModerators = (liveId: string) => (state: RootState) =>
  selectShow(liveId)(state).moderators ?? noModerators
/** Whether whoever is signed in moderates it. */
export const selectIsModerator = (liveId: string) => (state: RootState) =>
  !!selectLiveModerators(liveId)(state)[selectCurrentUserId(state)]
export const selectLiveCanContainVulgarLanguage = (liveId: string) => (state: RootState) =>
  selectShow(liveId)(state).canContainVulgarLanguage ?? false
export const selectLiveIsFinished = (liveId: string) => (state: RootState) =>
  selectShow(liveId)(state).isFinished ?? false
/** Milliseconds; 0 while it is not known. */
export const selectLiveScheduledDate = (liveId: string) => (state: RootState) =>
  selectShow(liveId)(state).liveDateTimestamp ?? 0
export const selectLiveTitle = (liveId: string) => (state: RootState) => state.entities.listings[liveId]?.title
/** Somebody else hosts it, as far as that is known. */
export const selectIsOthersShow =
  (liveId = '') =>
  (state: RootState) =>
    selectIsSomebodyElse(state.entities.listings[liveId]?.authorId ?? '')(state)

/** The room data tell it, and before a room is open the show's own listing. */
export const selectHostId =
  (liveId: string) =>
  ({ liveScreen, entities }: RootState) =>
    liveScreen.rooms[liveId]?.data?.hostId ?? entities.listings[liveId]?.authorId

/** What makes up its room does not come, and nothing is there from before. */
export const selectHasRoomFailed =
  (liveId: string) =>
  ({ entities, liveScreen }: RootState) => {
    const { data, hasFailed = false, isUnread = false } = liveScreen.rooms[liveId] ?? {}
    return (!data && hasFailed) || (!entities.listings[liveId] && isUnread)
  }

/** An open room is not all there yet: it may turn out that this person is blocked. */
export const selectIsRoomAwaited = (liveId: string) => (state: RootState) => {
  const { data, isLoadingInitialData = false } = state.liveScreen.rooms[liveId] ?? {}
  return (!data && isLoadingInitialData) || selectHasRoomFailed(liveId)(state)
}
