import { randomUUID } from 'node:crypto'
import { isCurrentlyLive } from '../../app/domain/live/isLive.ts'
import type { Data } from '../../app/domain/records/records.ts'
import { forbidden } from '../http/refusal.ts'
import type { Call } from '../http/router.ts'
import { getShow, hostOf } from '../live/shows.ts'
import { sendMail, support } from '../mails.ts'
import { tellFollowers } from '../marketplace/followers.ts'
import { saveListing } from '../marketplace/keep.ts'
import { film } from '../media/film.ts'
import { listingsFor } from './listings.ts'
import { caller, get, post } from './operation.ts'

const fieldsOf = ({ body }: Call) => (body ?? {}) as Data

/** Only hosts report on their shows. */
const ownShow = (call: Call, id: unknown) => {
  const host = caller(call)
  const show = getShow(call.services.store, id)
  if (hostOf(call.services.store, show) !== host.id) throw forbidden()
  return show
}

const byDate = 'pub_liveDateTimestamp'

export const showRoutes = [
  get('my-lives', call => {
    const { id } = caller(call)
    return listingsFor(call, ({ authorId, publicData }) => authorId === id && publicData.type === 'live', byDate)
  }),

  get('active-lives', call => {
    caller(call)
    const now = call.services.clock.now()
    return listingsFor(
      call,
      show =>
        show.publicData.type === 'live' &&
        show.state === 'published' &&
        !show.publicData.isFinished &&
        isCurrentlyLive(show, now),
      byDate,
    )
  }),

  post('live/heart-beat', call => {
    const { store, clock } = call.services
    const show = ownShow(call, fieldsOf(call).liveId)
    if (!show.startedAt) {
      store.save('shows', { ...show, startedAt: clock.iso() })
      tellFollowers(store, caller(call).id)
    }
    return {}
  }),

  post('start-live-recording', call => {
    const show = ownShow(call, fieldsOf(call).channel)
    const recording = show.recording ?? { resourceId: randomUUID(), sid: randomUUID() }
    call.services.store.save('shows', { ...show, recording })
    return recording
  }),

  /** An app that was started anew on air knows no handles. */
  post('stop-live-recording', call => {
    const { store } = call.services
    const { recording, ...show } = ownShow(call, fieldsOf(call).channel)
    if (recording) {
      store.save('shows', show)
      const listing = store.get('listings', show.id)!
      const metadata = { ...listing.metadata, hasLiveReplay: true, liveReplayUrls: [film] }
      saveListing(store, { ...listing, metadata })
    }
    return recording ?? {}
  }),

  post('live/early-access-request', call => {
    const { id, email } = caller(call)
    sendMail(call.services, support, 'live-early-access', { userId: id, email })
    return {}
  }),
]
