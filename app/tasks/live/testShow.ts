import { expect, vi } from 'vitest'
import { controlOf } from '../../../services/controlOf.ts'
import { correctClock } from '../../device/clock'
import { getLiveListingValues, type LivePlant } from '../../domain/live/plantValues.ts'
import type { Made } from '../../store/actions.ts'
import type { LiveListingWrite } from '../../store/live/listings.ts'
import { authSucceeded } from '../../store/session.ts'
import { type FormRoute, keyOf, type Sent } from '../../store/submissions.ts'
import { openApp } from '../testApp.ts'
import { currentUserWatcher } from '../users/currentUser.ts'
import { liveWatcher } from './live.ts'

/** The device of somebody in a show; called again, another one or the same after a restart. */
export async function openHost(url: string, username = 'holly') {
  const app = await openApp(url, username, [liveWatcher, currentUserWatcher])
  app.dispatch(authSucceeded())
  return {
    ...app,
    /** Sends a form: gives the listing that it wrote, or why not. */
    async save(request: Made<string, Sent>) {
      app.dispatch(request)
      const outcome = () => app.getState().submissions[keyOf(request.form!)]!
      await vi.waitFor(() => expect(outcome().isLoading).toBe(false))
      const { error, listingId } = outcome()
      return error ? (error.message ?? String(error.status)) : listingId!
    },
  }
}

export const formOf = (formId: string, liveId = ''): FormRoute => ['EditLiveSession', { liveId, formId }]

/** As the sheet for a new plant sends it. */
export const plantOf = (formId: string, plant: Partial<LivePlant> & Pick<LivePlant, 'liveId'>): LiveListingWrite => ({
  formId,
  values: getLiveListingValues({ label: 'Hoya Kerrii', amount: 2000, quantity: 1, ...plant }),
})

/** Lets time pass, for the services and for the app. */
export async function pass(url: string, ms: number) {
  await controlOf(url).advance(ms)
  correctClock((await fetch(url)).headers.get('Date'))
}

/** A listing as the marketplace has it. */
export const listingOf = async (url: string, id: string) =>
  (await controlOf(url).data('listings')).find(listing => listing.id === id)!
