import { action } from './actions.ts'
import { failure, idle, type Operation, reducer } from './reducer.ts'

interface AskListingInformation extends Operation {
  /** What was typed and not sent yet, by plant. */
  readonly questions: Readonly<Record<string, string>>
}

export const initAskListingInfoScreen = action('ASK_LISTING_INFORMATION_INIT_SCREEN')
export const questionTyped = action('ASK_LISTING_INFORMATION_TYPED', (listingId: string, question: string) => ({
  listingId,
  question,
}))
export const sendMessageForListingInformation = action(
  'ASK_LISTING_INFORMATION_REQUESTED',
  (listingId: string, message: string) => ({ payload: { listingId, message } }),
)
export const enquirySent = action('ASK_LISTING_INFORMATION_SUCCESS')
export const enquiryFailed = failure('ASK_LISTING_INFORMATION_ERROR')

const initial: AskListingInformation = { ...idle, questions: {} }

export const askListingInformationScreen = reducer(initial, ({ on, operation }) => [
  operation({ request: sendMessageForListingInformation, success: enquirySent, failure: enquiryFailed }),
  // A question that is on its way still keeps the button busy.
  on(initAskListingInfoScreen, now => (now.isLoading ? now : idle)),
  on(questionTyped, ({ questions }, { listingId, question }) => ({
    questions: { ...questions, [listingId]: question },
  })),
])
