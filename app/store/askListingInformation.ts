import { action, type ActionOf } from './actions.ts'
import { reducer, type StoredError } from './reducer.ts'
import type { Form } from './saves.ts'

interface AskListingInformation {
  /** What was typed and not sent yet, by plant. */
  readonly questions: Readonly<Record<string, string>>
}

export const questionForm = (listingId: string): Form => ['AskListingInformation', { listingId }]
export const questionTyped = action('ASK_LISTING_INFORMATION_TYPED', (listingId: string, question: string) => ({
  listingId,
  question,
}))
export const sendMessageForListingInformation = action(
  'ASK_LISTING_INFORMATION_REQUESTED',
  (listingId: string, message: string) => ({ payload: { listingId, message }, form: questionForm(listingId) }),
)
type Question = ActionOf<typeof sendMessageForListingInformation>
export const enquirySent = action('ASK_LISTING_INFORMATION_SUCCESS', (request: Question) => ({ request }))
export const enquiryFailed = action('ASK_LISTING_INFORMATION_ERROR', (error: StoredError, request: Question) => ({
  error,
  request,
}))

export const askListingInformationScreen = reducer<AskListingInformation>({ questions: {} }, ({ on }) => [
  on(questionTyped, ({ questions }, { listingId, question }) => ({
    questions: { ...questions, [listingId]: question },
  })),
])
