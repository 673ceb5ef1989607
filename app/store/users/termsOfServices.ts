/*
 * Holds a page of text and the state of its loading: a request starts it, then either title and
 * content or an error arrive.
 */
import { action } from '../actions.ts'
import { failure, idle, reducer, type Operation } from '../reducer.ts'

export const fetchTermsOfServices = action('TERMS_OF_SERVICES_REQUESTED')
export const termsOfServicesLoaded = action(
  'TERMS_OF_SERVICES_SUCCESS',
  (page: { title: string; content: string }) => page,
)
export const termsOfServicesFailed = failure('TERMS_OF_SERVICES_ERROR')

/**
 * The privacy policy's reducer uses this type too, so a change here reaches both. Null means that
 * no page has come yet.
 */
export interface TextPageState extends Operation {
  readonly title: string | null
  readonly content: string | null
}

export const termsOfServicesScreen = reducer<TextPageState>(
  { ...idle, title: null, content: null },
  ({ operation }) => [
    operation({
      request: fetchTermsOfServices,
      success: termsOfServicesLoaded,
      failure: termsOfServicesFailed,
      take: ['title', 'content'],
    }),
  ],
)
