import { webAddress } from '../../domain/webAddress.ts'

/** Whether the payment provider shows this page: its pages lie below the given addresses. */
export function isBillingPage(url: string, billingPages: readonly string[]) {
  const page = webAddress(url)
  return billingPages.some(text => {
    const start = webAddress(text)
    return (
      page !== undefined &&
      page.origin === start?.origin &&
      `${page.pathname}/`.startsWith(`${start.pathname.replace(/\/+$/, '')}/`)
    )
  })
}
