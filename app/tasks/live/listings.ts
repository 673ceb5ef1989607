import { fetchLivePlants } from '../../api/live/listings.ts'
import { storableError } from '../../domain/errors.ts'
import { countPhotos } from '../../domain/photoSet.ts'
import { withChanges } from '../../domain/live/withChanges.ts'
import type { ListingWrite } from '../../domain/selling/listingWrite.ts'
import { label, t } from '../../i18n/t.ts'
import type { ActionOf } from '../../store/actions.ts'
import * as plants from '../../store/live/listings.ts'
import type { Task } from '../../store/runner.ts'
import { failureOf } from '../failureOf.ts'
import { isWantedAgain } from '../isWantedAgain.ts'
import { changeListing } from '../selling/changeListing.ts'
import { moveOnce } from '../selling/moveListing.ts'
import { placeListing } from '../selling/placeListing.ts'
import type { AppWatcher, Services } from '../watcher.ts'
import { leaveAsEdit } from './leftPlants.ts'

/** Only their show sells them, and nobody pays for them in four parts. */
const ofShow = { isLiveListing: true, isPrivate: true, canPayWithKlarna: false }

const writeOf = ({ values, knownValues, edit: _edit, ...write }: plants.LiveListingWrite): ListingWrite => {
  const { quantity: newTotal, ...fields } = values
  const { quantity: oldTotal = null, ...known } = knownValues ?? {}
  return { ...write, values: fields, knownValues: knownValues && known, stockUpdate: { oldTotal, newTotal } }
}

/** Nobody in the show waits for its photo, which follows. */
async function publish(task: Task, services: Services, request: ActionOf<typeof plants.publishLiveListing>) {
  const { liveId } = request
  const { isPinned: _isPinned, imagesData, ...payload } = request.payload
  const { values, ...write } = writeOf(payload)
  const publicData = { ...values.publicData, ...ofShow }
  const placed = await placeListing(task, services, { ...write, values: { ...values, publicData } }, {})
  if ('error' in placed) return task.put(plants.liveListingPublishFailed(placed.error, request))
  const { listingId } = placed
  const wasPublished = task.state().listingProgress[write.formId]?.isPublished
  if (request.form && wasPublished) leaveAsEdit(task, request.form, liveId, listingId)
  task.put(plants.liveListingPublished(request, listingId))
  if (imagesData && countPhotos(imagesData) > 0)
    task.put(plants.addPlantPhoto(liveId, listingId, { formId: write.formId, imagesData }))
}

async function addPhoto(task: Task, services: Services, request: ActionOf<typeof plants.addPlantPhoto>) {
  const { liveId, listingId, payload } = request
  // Another device may have added one meanwhile, which stays.
  const write = { ...payload, values: {}, knownPhotos: [] }
  const saved = await changeListing(task, services, listingId, write, { isLive: true })
  task.put('error' in saved ? plants.plantPhotoFailed(saved.error, request) : plants.plantPhotoAdded(liveId, listingId))
}

async function update(task: Task, services: Services, request: ActionOf<typeof plants.updateLiveListing>) {
  const { listingId, payload } = request
  const saved = await changeListing(task, services, listingId, writeOf(payload), { isLive: true })
  task.put(
    'error' in saved
      ? plants.liveListingUpdateFailed(saved.error, request)
      : plants.liveListingUpdated(request, listingId),
  )
}

async function close(task: Task, services: Services, request: ActionOf<typeof plants.closeLiveListing>) {
  const { listingId } = request
  const answer = await moveOnce(task, services, { listingId, move: 'Close' })
  task.put(
    answer.ok
      ? plants.liveListingClosed(request.liveId, listingId)
      : plants.closeLiveListingFailed(failureOf(task, answer), request),
  )
}

type Request = ActionOf<(typeof requests)[number]>
const requests = [
  plants.publishLiveListing,
  plants.addPlantPhoto,
  plants.updateLiveListing,
  plants.closeLiveListing,
] as const

function failed(error: unknown, request: Request) {
  const reason = storableError(error)
  switch (request.type) {
    case plants.publishLiveListing.type:
      return plants.liveListingPublishFailed(reason, request)
    case plants.addPlantPhoto.type:
      return plants.plantPhotoFailed(reason, request)
    case plants.updateLiveListing.type:
      return plants.liveListingUpdateFailed(reason, request)
    case plants.closeLiveListing.type:
      return plants.closeLiveListingFailed(reason, request)
  }
}

/** A photo can take a minute: nobody buys a plant meanwhile that its host has taken out, or at the price of before. */
const turnOf = (request: Request) =>
  request.type === plants.addPlantPhoto.type
    ? `photo ${request.listingId}`
    : 'listingId' in request
      ? request.listingId
      : request.payload.formId

export const liveListingsWatcher: AppWatcher = ({ inTurn, latest, every }, services) => {
  // Each plant by itself: several are on their way at once.
  inTurn(
    requests,
    (task, request: Request) => {
      switch (request.type) {
        case plants.publishLiveListing.type:
          return publish(task, services, request)
        case plants.addPlantPhoto.type:
          return addPhoto(task, services, request)
        case plants.updateLiveListing.type:
          return update(task, services, request)
        case plants.closeLiveListing.type:
          return close(task, services, request)
      }
    },
    failed,
    turnOf,
  )

  every(plants.plantPhotoFailed, async (task, { liveId, request, error }) => {
    if (task.state().liveScreen.listings[liveId]?.closed.includes(request.listingId)) return
    const { title = '' } = task.state().entities.listings[request.listingId] ?? {}
    const reason = error.type === 'system' ? label(error.message) : t('screen:live:ForSaleWithoutPhoto')
    if (await isWantedAgain(task, t('screen:live:PhotoNotSaved', { title }), reason)) task.put(request)
  })

  every(plants.closeLiveListingFailed, async (task, { request, error }) => {
    const { title = '' } = task.state().entities.listings[request.listingId] ?? {}
    const reason = t(error.status ? 'screen:form:Error' : 'screen:user:NetworkLost')
    if (await isWantedAgain(task, t('screen:live:PlantNotRemoved', { title }), reason)) task.put(request)
  })

  latest(
    plants.getLiveListings,
    async (task, { liveId }) => {
      const shown = () => task.state().liveScreen.listings[liveId]?.listingsToView ?? []
      const before = shown()
      const found: string[] = []
      for (let page = 1; ; page += 1) {
        const answer = await task.run(fetchLivePlants(services.client, liveId, page))
        if (!answer.ok) return task.put(plants.liveListingsFailed(liveId, failureOf(task, answer)))
        found.push(...answer.transformed.listingsIds)
        if (!answer.transformed.hasNextPage) break
      }
      task.put(plants.liveListingsLoaded(liveId, withChanges(found, before, shown())))
    },
    (error, { liveId }) => plants.liveListingsFailed(liveId, storableError(error)),
    ({ liveId }) => liveId,
  )
}
