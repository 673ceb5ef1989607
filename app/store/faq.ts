import type { Data } from '../domain/records.ts'
import { idle, reducer, type Operation } from './reducer.ts'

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

export const faqScreen = reducer(initial, () => [])
