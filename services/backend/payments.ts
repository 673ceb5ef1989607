import { page, redirect } from '../http/answer.ts'
import { notFound } from '../http/refusal.ts'
import { route } from '../http/router.ts'
import { hostedPage } from '../payments/page.ts'
import { openSetupIntent } from '../payments/setupIntents.ts'
import { addressOf } from '../payments/tickets.ts'
import { sessionOfTokens } from '../session.ts'
import { caller, get } from './operation.ts'

const signedOut = '<h1 class="strong">Please sign in again</h1><p>Then open your bank account once more.</p>'

export const paymentRoutes = [
  get('setup-intent', call => {
    caller(call)
    return { setupIntent: openSetupIntent(call.services.store) }
  }),

  // The app opens this address in its web sheet, where there is no session yet: the address brings it along.
  route('GET', '/api/login-redirect', call => {
    const { path, 'authToken[access_token]': access_token, 'authToken[refresh_token]': refresh_token } = call.query
    if (path !== '/account/payments') throw notFound()
    const user = sessionOfTokens(call.services, { access_token, refresh_token })?.user
    if (!user) return page(hostedPage({ title: 'Bank account', back: call.origin, content: signedOut }), 401)
    return redirect(addressOf(call, 'payout', user))
  }),
]
