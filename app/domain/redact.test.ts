import { describe, expect, it } from 'vitest'
import { redact } from './redact.ts'

describe('redact', () => {
  it.each([
    ['Authorization: Bearer abc.def-123', 'abc.def'],
    ['GET /oauth?access_token=s3cret&page=2', 's3cret'],
    ['{"username":"iris","password":"leaf-and-root"}', 'leaf-and-root'],
    ['{\\"refresh_token\\":\\"r4\\"}', 'r4'],
    ['confirm seti_1Abc_secret_9Xyz', '9Xyz'],
    ['jwt eyJhbGciOi.eyJzdWIi.c2ln end', 'eyJ'],
    ['GET /maps/api/geocode/json?address=40.66,-73.95&language=en', '40.66'],
    ['?language=en&key=Maps-k3y', 'k3y'],
    ['address=12%20Fern%20Lane&language=en', 'Fern'],
    ["?address=3%20St%20John's%20Lane&language=en", 'Lane'],
    ['failed: http://localhost/api/login-redirect?authToken%5Baccess_token%5D=t0k&path=%2Faccount', 't0k'],
    ['https://fernquill.test/account?authToken[refresh_token]=r3fresh', 'r3fresh'],
    ['card 4242 4242 4242 4242 refused', '4242'],
    ['card 378282246310005 refused', '378282'],
  ])('takes the secret out of %j', (text, secret) => {
    expect(redact(text)).not.toContain(secret)
    expect(redact(text)).toContain('[removed]')
  })

  it('cleans fields by their name, at any depth, and errors with what they carry', () => {
    const error = Object.assign(new Error('login failed: password=leaf'), {
      status: 401,
      config: { headers: { Authorization: 'abc', Cookie: 'st=1', Accept: 'json' }, list: [{ cvc: '123' }] },
    })
    const clean = redact(error)
    expect(clean).toBeInstanceOf(Error)
    expect(JSON.stringify([clean, clean.message, clean.stack])).not.toMatch(/abc|st=1|123"|leaf/)
    expect(clean).toMatchObject({ status: 401, config: { headers: { Accept: 'json' } } })
  })

  it('follows a circle only once', () => {
    const order: Record<string, unknown> = { id: 'o1', clientSecret: 'pi_1' }
    order.self = order
    const clean = redact(order)
    expect(clean).toMatchObject({ id: 'o1', clientSecret: '[removed]' })
    expect(clean.self).toBe(clean)
  })

  it('leaves everything else as the same object', () => {
    const event = { id: '6f1c0e9a-12ab', at: '1767225600000', price: 5000, password: null, list: [{}] }
    expect(redact(event)).toBe(event)
  })
})
