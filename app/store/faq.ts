import type { Data } from '../domain/records.ts'
import { action } from './actions.ts'
import { failure, idle, reducer, type Operation } from './reducer.ts'

export const fetchFAQ = action('FAQ_REQUESTED')
export const faqLoaded = action('FAQ_SUCCESS', (faq: Faq) => faq)
export const faqFailed = failure('FAQ_ERROR')

export interface Faq {
  readonly faqAsCustomerByCategories: Readonly<Record<string, readonly Data[]>>
  readonly faqAsCustomerByRecurrentQuestions: readonly Data[]
  readonly faqAsProviderByCategories: Readonly<Record<string, readonly Data[]>>
  readonly faqAsProviderByRecurrentQuestions: readonly Data[]
}
export type FaqState = Operation & Faq

const initial: FaqState = {
  ...idle,
  faqAsCustomerByCategories: {},
  faqAsCustomerByRecurrentQuestions: [],
  faqAsProviderByCategories: {},
  faqAsProviderByRecurrentQuestions: [],
}

export const faqScreen = reducer(initial, ({ operation }) => [
  operation({
    request: fetchFAQ,
    success: faqLoaded,
    failure: faqFailed,
    take: [
      'faqAsCustomerByCategories',
      'faqAsCustomerByRecurrentQuestions',
      'faqAsProviderByCategories',
      'faqAsProviderByRecurrentQuestions',
    ],
  }),
])
