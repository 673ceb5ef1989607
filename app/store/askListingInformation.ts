import { action } from './actions.ts'
import { failure, idle, reducer } from './reducer.ts'

export const initAskListingInfoScreen = action('ASK_LISTING_INFORMATION_INIT_SCREEN')
export const sendMessageForListingInformation = action(
  'ASK_LISTING_INFORMATION_REQUESTED',
  (listingId: string, message: string) => ({ payload: { listingId, message } }),
)
export const enquirySent = action('ASK_LISTING_INFORMATION_SUCCESS')
export const enquiryFailed = failure('ASK_LISTING_INFORMATION_ERROR')

export const askListingInformationScreen = reducer(idle, ({ on, operation }) => [
  operation({ request: sendMessageForListingInformation, success: enquirySent, failure: enquiryFailed }),
  // A question that is on its way still keeps the button busy.
  on(initAskListingInfoScreen, now => (now.isLoading ? now : idle)),
])
