import { REQUEST_TIMEOUT, within } from '../../domain/within.ts'
import { settings } from '../../settings.ts'

interface PaymentAnswer {
  readonly status: number
  // oxlint-disable-next-line typescript/no-explicit-any -- what the provider answers, read by whoever asks
  readonly body: any
}

/**
 * Asks the payment provider with the key that anybody may know; a refusal is an answer, too. Keys of nested fields are
 * written out: `card[number]`.
 */
export async function askPaymentApi(
  method: 'GET' | 'POST',
  path: string,
  fields: Readonly<Record<string, string | undefined>>,
): Promise<PaymentAnswer> {
  const given = Object.entries(fields).filter((field): field is [string, string] => field[1] !== undefined)
  const form = given.map(pair => pair.map(encodeURIComponent).join('=')).join('&')
  const isRead = method === 'GET'
  const request = fetch(`${settings.paymentApiBaseUrl}/v1/${path}${isRead ? `?${form}` : ''}`, {
    method,
    headers: {
      Authorization: `Bearer ${settings.paymentPublishableKey}`,
      ...(!isRead && { 'Content-Type': 'application/x-www-form-urlencoded' }),
    },
    credentials: 'omit',
    ...(!isRead && { body: form }),
  })
  const response = await within(REQUEST_TIMEOUT, request)
  return { status: response.status, body: await response.json() }
}
