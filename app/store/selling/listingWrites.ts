import type { ListingMove } from '../../domain/selling/listingMove.ts'
import type { ListingWrite } from '../../domain/selling/listingWrite.ts'
import { action, type ActionOf } from '../actions.ts'
import { idle, type Operation, reducer, type StoredError } from '../reducer.ts'
import type { FormRoute } from '../submissions.ts'

/** Of a new listing, or of the draft of that id. What the app saves by itself comes from no form. */
const place = (payload: ListingWrite, form?: FormRoute, draftListingId?: string) => ({
  payload: { ...payload, draftListingId },
  form,
})

/** Publishes it. */
export const createListing = action('CREATE_LISTING_REQUESTED', place)
/** Saves what nobody is to see yet. */
export const createDraftListing = action('CREATE_DRAFT_LISTING_REQUESTED', place)
/** Changes what is published. */
export const updateListing = action(
  'UPDATE_LISTING_REQUESTED',
  (listingId: string, payload: ListingWrite, form?: FormRoute) => ({ payload: { ...payload, listingId }, form }),
)

/** What has to be mended before another try. */
const refusal = (reason: 'AlreadyPublished' | 'AuctionOver' | 'NoPayout' | 'StockMoved'): StoredError => ({
  type: 'system',
  message: `screen:listing:${reason}`,
  status: 409,
})
/** Its end passed before it was published: it is a draft. */
export const auctionOver = refusal('AuctionOver')
export const noPayoutAccount = refusal('NoPayout')
/** Its seller took it for a draft: another device published it, or an earlier try whose answer got lost. */
export const alreadyPublished = refusal('AlreadyPublished')
/** Somebody bought, or another device wrote it: the listing's record has the present number. */
export const stockChanged = refusal('StockMoved')

type Request = ActionOf<typeof createListing | typeof createDraftListing | typeof updateListing>
const done = (request: Request, listingId: string) => ({ request, listingId })
const failed = (error: StoredError, request: Request) => ({ error, request })
export const listingCreated = action('CREATE_LISTING_SUCCESS', done)
export const listingCreationFailed = action('CREATE_LISTING_ERROR', failed)
export const listingUpdated = action('UPDATE_LISTING_SUCCESS', done)
export const listingUpdateFailed = action('UPDATE_LISTING_ERROR', failed)

const moving = (move: ListingMove) => (listingId: string) => ({ listingId, move })
/** Discards a draft. */
export const closeDraftListing = action('CLOSE_DRAFT_LISTING_REQUESTED', moving('Delete'))
export const closeListing = action('CLOSE_LISTING_REQUESTED', moving('Close'))
export const openListing = action('OPEN_LISTING_REQUESTED', moving('Open'))
/** Takes away whatever the form of this id has made: until somebody has looked, that stands for its listing. */
export const giveUpListing = action('GIVE_UP_LISTING_REQUESTED', moving('Delete'))
export const listingMoved = action('MOVE_LISTING_SUCCESS', (listingId: string) => ({ listingId }))
export type MoveRequest = ActionOf<
  typeof closeDraftListing | typeof closeListing | typeof openListing | typeof giveUpListing
>
export const listingMoveFailed = action('MOVE_LISTING_ERROR', (error: StoredError, request: MoveRequest) => ({
  error,
  request,
}))

/** By the listing's id: what became of closing, reopening or discarding it. */
export const listingMoves = reducer<Readonly<Record<string, Operation>>>({}, ({ on }) => [
  on([closeDraftListing, closeListing, openListing], (_, { listingId }) => ({
    [listingId]: { ...idle, isLoading: true },
  })),
  on(listingMoved, (_, { listingId }) => ({ [listingId]: { ...idle, result: 'success' } })),
  on(listingMoveFailed, (_, { request, error }) => ({
    [request.listingId]: { isLoading: false, error, result: 'failure' },
  })),
])
