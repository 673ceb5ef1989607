import { expect, vi } from 'vitest'
import { controlOf } from '../../../services/controlOf.ts'
import { createClient } from '../../../services/testing.ts'
import { fetchOwnListing } from '../../api/listings/listing.ts'
import type { Token } from '../../api/tokenStore.ts'
import { fetchMyUser } from '../../api/users/currentUser.ts'
import type { ListingFormValues } from '../../domain/selling/listingForm.ts'
import { getListingSave } from '../../domain/selling/listingSave.ts'
import { editorModeOf, initialListingValues } from '../../domain/selling/listingStart.ts'
import type { ListingWrite } from '../../domain/selling/listingWrite.ts'
import type { Made } from '../../store/actions.ts'
import { runQuery } from '../../store/query.ts'
import * as writes from '../../store/selling/listingWrites.ts'
import { authSucceeded } from '../../store/session.ts'
import { type FormRoute, selectSubmission, type Sent } from '../../store/submissions.ts'
import { openApp } from '../testApp.ts'
import { currentUserWatcher } from '../users/currentUser.ts'
import { userWatcher } from '../users/user.ts'
import { listingWritesWatcher } from './listingWrites.ts'

/** A photo that is known by its width. */
export const photo = (width: number) => {
  const head = Buffer.alloc(33)
  head.write('\x89PNG\r\n\x1a\n', 'latin1')
  head.writeUInt32BE(width, 16)
  head.writeUInt32BE(9, 20)
  const uri = `data:image/png;base64,${head.toString('base64')}`
  return { uri, fileName: `${width}.png`, contentType: 'image/png' }
}

/** A seller's device. Each save tells why it failed, if it did. */
export async function openShop(url: string, username = 'rowan') {
  const app = await openApp(url, username, [listingWritesWatcher, userWatcher, currentUserWatcher])
  const { dispatch, getState, client, held } = app
  dispatch(authSucceeded())
  const signIn = async () => {
    const { session, signIn } = createClient(url)
    await signIn(username)
    held.token = { ...session.token } as Token
    await dispatch(runQuery(fetchMyUser(client)) as never)
    dispatch(authSucceeded())
  }
  const formOf = ({ formId }: ListingWrite): FormRoute => ['EditListingOnlyStep', { formId }]
  const save = async (request: Made<string, Sent>) => {
    dispatch(request)
    const outcome = () => selectSubmission(request.form!)(getState())
    await vi.waitFor(() => expect(outcome().isLoading).toBe(false))
    const { result, error } = outcome()
    return result === 'success' ? undefined : (error?.message ?? error?.status ?? 'failed')
  }
  return {
    ...app,
    signIn,
    publish: (write: ListingWrite, draftId?: string) => save(writes.createListing(write, formOf(write), draftId)),
    saveDraft: (write: ListingWrite, draftId?: string) =>
      save(writes.createDraftListing(write, formOf(write), draftId)),
    change: (id: string, write: ListingWrite) => save(writes.updateListing(id, write, formOf(write))),
    /** As the editor does when it is opened. */
    look: (id: string) => dispatch(runQuery(fetchOwnListing(client, id)) as never),
    record: (id: string) => getState().entities.listings[id],
  }
}

type Shop = Awaited<ReturnType<typeof openShop>>

/** The editor on a device, opened with a listing as it knows that, or for a new one: it gives what is saved of it. */
export function openForm({ getState, record }: Shop, formId: string, listingId = '') {
  const { myUser: user } = getState().entities
  const listing = record(listingId)
  const mode = editorModeOf(false, listing)
  const stored = initialListingValues({ mode, listing, user, now: Date.now() })
  return (entered: Partial<ListingFormValues> = {}): ListingWrite => ({
    formId,
    ...getListingSave({ mode, stored, values: { ...stored, ...entered }, seller: user, listing }),
  })
}

/** What sellers have written, with its photos by their widths, and what others were told of it. */
export async function writtenTo(url: string) {
  const { data } = controlOf(url)
  const [listings, images, events] = await Promise.all([data('listings'), data('images'), data('events')])
  return listings
    .filter(({ privateData, deleted }) => privateData.savedAt && !deleted)
    .map(listing => ({
      ...listing,
      photos: listing.imageIds.map(id => images.find(image => image.id === id)?.width),
      told: events.flatMap(({ listingId, eventType }) => (listingId === listing.id ? [eventType] : [])).sort(),
    }))
}
