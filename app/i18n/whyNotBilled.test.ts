import { expect, test } from 'vitest'
import { whyNotBilled } from './whyNotBilled.ts'

test.each([
  [{ status: 400 }, 'Ana has not been billed.'],
  [{ status: 409, type: 'system', message: 'Photo 1 is gone.' }, 'Ana has not been billed. Photo 1 is gone.'],
  [{}, 'No answer came: whether Ana was billed is not known yet.'],
])('a seller reads what to do about a buyer who was not billed: %o', (failure, says) =>
  expect(whyNotBilled(failure, 'Ana')).toContain(says),
)
