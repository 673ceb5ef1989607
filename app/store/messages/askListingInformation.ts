import { action, type ActionOf } from '../actions.ts'
import { reducer, type StoredError } from '../reducer.ts'
import type { FormRoute } from '../submissions.ts'

/** What was typed and not sent yet, by plant. */
type Questions = Readonly<Record<string, string>>
interface AskListingInformation {
  readonly questions: Questions
}

export const questionForm = (listingId: string): FormRoute => ['AskListingInformation', { listingId }]
export const questionTyped = action('ASK_LISTING_INFORMATION_TYPED', (listingId: string, question: string) => ({
  listingId,
  question,
}))
/** As this device kept them from an earlier run of the app. */
export const questionsRestored = action('ASK_LISTING_INFORMATION_RESTORED', (questions: Questions) => ({ questions }))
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
  on(questionsRestored, (now, { questions }) => ({ questions: { ...questions, ...now.questions } })),
])
