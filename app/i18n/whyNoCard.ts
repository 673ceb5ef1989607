import type { ApiError } from '../domain/errors.ts'
import { findText, t } from './t.ts'

interface Failure {
  readonly status?: number
  readonly apiErrors?: readonly unknown[]
}

/** Why a card was not saved. Only a refused one is called so: the others may be good. */
export function whyNoCard({ status, apiErrors: [problem] = [] }: Failure) {
  if (!status) return t('screen:user:NetworkLost')
  if (status !== 402) return t('screen:form:Error')
  const code = (problem as ApiError | undefined)?.code
  return findText(`screen:form:StripeError:${code}`) ?? t('screen:checkout:CardError')
}
