import { fetchOwnListing } from '../../api/listings/listing.ts'
import type { MarketplaceClient } from '../../api/marketplace.ts'
import { fetchMyUser, queryMyStripeAccount } from '../../api/users/currentUser.ts'
import { now } from '../../device/clock'
import { checkGoLive } from '../../domain/live/goLive.ts'
import { hostReadiness } from '../../domain/live/hostReadiness.ts'
import { showMove } from '../../domain/live/showMove.ts'
import { isDenied } from '../../domain/errors.ts'
import type { ActionOf } from '../../store/actions.ts'
import { enterAsHost, settleShow, type WayIn } from '../../store/live/goLive.ts'
import type { Task } from '../../store/runner.ts'
import { currentUserLoaded } from '../../store/users/currentUser.ts'
import { selectMyUser } from '../../store/users/currentUserSelectors.ts'
import { backoffOf } from '../backoff.ts'
import { failureOf } from '../failureOf.ts'
import { moveOnce } from '../selling/moveListing.ts'
import type { AppWatcher, Services } from '../watcher.ts'

/** Another device may have changed the show, or what its host has filled in. The show's answer comes back. */
async function readAnew(task: Task, client: MarketplaceClient, liveId: string) {
  const [show, person, account] = await task.wait(
    Promise.all([
      task.run(fetchOwnListing(client, liveId)),
      task.run(fetchMyUser(client)),
      task.run(queryMyStripeAccount(() => client.stripeAccount.fetch({}))),
    ]),
  )
  const { stripeConnected } = selectMyUser(task.state())
  return { show, isHostRead: person.ok && (account.ok || !stripeConnected) }
}

async function settle(task: Task, services: Services, liveId: string) {
  const rest = backoffOf(task)
  for (;;) {
    const { show, isHostRead } = await readAnew(task, services.client, liveId)
    if (show.status === 404) return
    const { entities } = task.state()
    const listing = entities.listings[liveId]
    if (!show.ok) failureOf(task, show)
    else if (isHostRead && listing) {
      const move = showMove(listing, hostReadiness(entities.myUser), now())
      if (!move || (await moveOnce(task, services, { listingId: liveId, move })).ok) return
    }
    await rest()
  }
}

async function findWay(
  task: Task,
  services: Services,
  { liveId, payload }: ActionOf<typeof enterAsHost>,
): Promise<WayIn> {
  const { show, isHostRead } = await readAnew(task, services.client, liveId)
  if (!show.ok) {
    failureOf(task, show)
    // A lost session leads to the sign-in, where nothing else is to be told.
    if (isDenied(show.status)) await task.take(currentUserLoaded)
    return { kind: show.status === 404 ? 'gone' : 'failed' }
  }
  const { App, entities } = task.state()
  const { state, publicData = {} } = show.transformed.listing
  const { isPractice, hasHostLeft = false, isAgain = false } = payload
  const host = entities.myUser
  const way: WayIn = isPractice
    ? { kind: hostReadiness(host) }
    : checkGoLive({ show: publicData, host, now: now(), deviceId: App.deviceId, hasHostLeft, isAgain })
  // What an old record lacks may have been completed on another device.
  if (!isHostRead && (way.kind === 'incomplete' || way.kind === 'unverified')) return { kind: 'failed' }
  if (isPractice || way.kind !== 'ready' || state !== 'closed') return way
  const opened = await moveOnce(task, services, { listingId: liveId, move: 'Open' })
  return opened.ok ? way : { kind: 'failed' }
}

/** Before a show: its host is ready, and so is the show. */
export const goLiveWatcher: AppWatcher = ({ every, inTurn }, services) => {
  inTurn(
    settleShow,
    (task, { liveId }) => settle(task, services, liveId),
    undefined,
    ({ liveId }) => liveId,
  )
  every(enterAsHost, async (task, request) => request.payload.tell(await findWay(task, services, request)))
}
