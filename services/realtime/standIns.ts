import type { Data } from '../../app/domain/records/records.ts'
import { handOver, isStaged } from '../live/onAir.ts'
import { imageAddress } from '../marketplace/images.ts'
import { film } from '../media/film.ts'
import type { Services } from '../services.ts'
import type { Party } from './channels.ts'

/** The services themselves, in place of a host. */
const standIn: Party = { key: 'stand-in' }

/** Nobody's device is behind a staged show: until a host's is, its viewers see the services there, who send a film. */
export const standInForHosts = ({ store, channels, clock }: Services) => {
  for (const { id, authorId, publicData } of store.all('listings')) {
    if (publicData.type !== 'live') continue
    const isNeeded = isStaged(publicData)
    if (isNeeded === Boolean(channels.entryOf(id, standIn))) continue

    const { metadata, imageId = '' } = store.get('users', authorId)!
    const host = {
      isHost: true,
      isVerified: metadata.verified === true,
      userId: authorId,
      displayName: metadata.username,
      profilePicture: imageAddress({ id: imageId }, 'http://localhost'),
      onlineAt: clock.iso(),
    }
    channels.track(id, standIn, isNeeded ? host : undefined)
    channels.track(`video:${id}`, standIn, isNeeded ? { uid: 1, isBroadcaster: true, film } : undefined)
  }
}

/** Somebody is seen on a channel: the host of a staged show takes it over. */
export const makeWay = (services: Services, topic: string, { isHost, userId }: Data) => {
  const show = services.store.get('listings', topic)
  if (!show || !isHost || userId !== show.authorId || !isStaged(show.publicData)) return
  handOver(services.store, show)
  standInForHosts(services)
}
