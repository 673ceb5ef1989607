/*
 * Holds one page of text with the state of its loading: the request starts the operation, success
 * brings title and content, failure an error, and until a first page has come both texts are null.
 */
import { action } from '../actions.ts'
import { failure, idle, reducer } from '../reducer.ts'
import type { TextPageState } from './termsOfServices.ts'

export const fetchPrivacyPolicy = action('PRIVACY_POLICY_REQUESTED')
export const privacyPolicyLoaded = action('PRIVACY_POLICY_SUCCESS', (page: { title: string; content: string }) => page)
export const privacyPolicyFailed = failure('PRIVACY_POLICY_ERROR')

export const privacyPolicyScreen = reducer<TextPageState>({ ...idle, title: null, content: null }, ({ operation }) => [
  operation({
    request: fetchPrivacyPolicy,
    success: privacyPolicyLoaded,
    failure: privacyPolicyFailed,
    take: ['title', 'content'],
  }),
])
