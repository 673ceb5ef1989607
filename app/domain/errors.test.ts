/*
 * Checks that stored errors keep a few named fields and the marketplace's codes, and that the
 * predicates read those codes.
 */
import { expect, test } from 'vitest'
import { isSignupEmailTakenError, storableError } from './errors.ts'

test('of what was caught only the reason is kept, with the codes of the marketplace', () => {
  const refused = { ok: false, status: 409, body: { errors: [{ status: 409, code: 'email-taken' }] } }
  expect(storableError(refused)).toEqual({ type: 'error', status: 409, apiErrors: refused.body.errors })
  expect(isSignupEmailTakenError(storableError(refused))).toBe(true)

  const thrown = Object.assign(new TypeError('Network request failed'), { config: { headers: { token: 'secret' } } })
  const stored = storableError(thrown)
  // Had `config` with its token been copied, this would fail; the undefined status is passed over
  // by `toEqual`.
  expect(stored).toEqual({ type: 'error', name: 'TypeError', message: 'Network request failed', apiErrors: [] })
  expect(isSignupEmailTakenError(stored)).toBe(false)

  // Nothing caught still gives an empty list of codes.
  expect(storableError()).toEqual({ type: 'error', apiErrors: [] })
  expect(isSignupEmailTakenError(null)).toBe(false)
})
