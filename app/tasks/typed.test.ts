import { expect, test, vi } from 'vitest'
import { testServer } from '../../services/testServer.ts'
import { storage } from '../device/storage/storage'
import { enter, enteredOf, untouched } from '../domain/formValues.ts'
import { questionForm } from '../store/messages/askListingInformation.ts'
import { draftTyped, selectUnsent, selectUnsentTexts } from '../store/messages/unsent.ts'
import { reviewFailed, reviewForm, reviewSent, sendReview } from '../store/orders/reviews.ts'
import { authSucceeded } from '../store/session.ts'
import { formTyped, selectTyped } from '../store/typed.ts'
import { logOut } from '../store/users/currentUser.ts'
import { selectCurrentUserId } from '../store/users/currentUserSelectors.ts'
import { conversationWatcher } from './messages/conversation.ts'
import { storageKeys } from './storageKeys.ts'
import { openApp, pointTo } from './testApp.ts'
import { typedWatcher } from './typed.ts'
import { currentUserWatcher } from './users/currentUser.ts'

vi.mock(import('../device/monitoring/crash'), async original => ({ ...(await original()), reportError: vi.fn() }))

const server = testServer()
const form = reviewForm('b1')
const review = { values: { reviewContent: 'Well rooted' }, touched: ['reviewContent'] }

async function open(username: string) {
  pointTo(server.url)
  const { dispatch, getState } = await openApp(server.url, username, [
    currentUserWatcher,
    conversationWatcher,
    typedWatcher,
  ])
  dispatch(authSucceeded())
  const myId = selectCurrentUserId(getState())
  const type = (text = review.values.reviewContent) =>
    dispatch(formTyped(myId, form, { ...review, values: { reviewContent: text } }))
  const typed = () => selectTyped(form)(getState())
  const draft = () => selectUnsent('b1')(getState()).draft
  return { dispatch, getState, myId, type, typed, draft }
}
const onDevice = async () => (await Promise.all((await storage.keys()).map(storage.get))).join()

test('what cannot be read any more, or not be stored at once, keeps nothing else from being kept', async () => {
  await storage.set(storageKeys.typed, '{"iris":{"a form":{}}}')
  await storage.set(storageKeys.unsentMessages, '{"b1":{}}')
  const isFull = vi.spyOn(storage, 'set').mockRejectedValueOnce(new Error('The quota has been exceeded'))
  const { dispatch, myId, type } = await open('iris')
  await vi.waitFor(async () => {
    type()
    dispatch(draftTyped('b1', myId, 'Hello'))
    expect(await onDevice()).toMatch(/rooted.*Hello|Hello.*rooted/)
  })
  isFull.mockRestore()
  dispatch(logOut())
  await vi.waitFor(async () => expect(await onDevice()).not.toMatch(/rooted|Hello/))
})

test('what was typed waits for its writer through a lost session and a restart, and for nobody else; a log-out drops it', async () => {
  const { dispatch, getState, myId, type } = await open('iris')
  type()
  dispatch(draftTyped('b1', myId, 'Hello'))
  dispatch(formTyped(myId, questionForm('l1'), { values: { message: 'How tall?' }, touched: ['message'] }))
  expect(selectUnsentTexts(getState())).toEqual(['Hello', 'How tall?'])
  dispatch(logOut(true))
  await vi.waitFor(async () => expect(await onDevice()).toMatch(/rooted.*Hello|Hello.*rooted/))

  const stranger = await open('noah')
  stranger.type('Dry')
  stranger.dispatch(logOut())
  await vi.waitFor(async () => expect(await onDevice()).not.toContain('Dry'))

  const again = await open('iris')
  await vi.waitFor(() => expect([again.typed(), again.draft()]).toEqual([review, 'Hello']))
  // Here the earlier runs of the app still live, and store what they hold once more.
  await new Promise(resolve => setTimeout(resolve, 600))
  again.dispatch(logOut())
  await vi.waitFor(async () => expect(await onDevice()).not.toMatch(/rooted|Hello/))
})

test('a form begins anew once it was taken, but neither after a refusal nor if somebody has gone on typing', async () => {
  const { dispatch, type, typed } = await open('iris')
  const write = () => sendReview({ bookingId: 'b1', role: 'customer', reviewRating: 3, reviewContent: '', media: {} })
  const request = write()
  type()
  dispatch(request)
  type('Well rooted, and')
  dispatch(reviewFailed({ status: 500 }, request))
  dispatch(request)
  dispatch(reviewSent(request))
  await new Promise(resolve => setTimeout(resolve))
  expect(typed()).toMatchObject({ values: { reviewContent: 'Well rooted, and' } })
  const next = write()
  dispatch(next)
  dispatch(reviewSent(next))
  await vi.waitFor(() => expect(typed()).toBeUndefined())
  await vi.waitFor(async () => expect(await onDevice()).not.toContain('rooted'))
})

test('a photo that is lost goes by itself, out of a list too, and also one that was chosen in place of another', async () => {
  const chosen = (name: string) => ({ uri: `blob:${name}`, fileName: name, contentType: 'image/png' })
  const steps = [chosen('a'), undefined, chosen('b')].reduce(
    (form, photo) => enter(form, 'photo', photo),
    untouched({}),
  )
  const kept = { ...chosen('c'), uri: 'data:image/png,c' }
  const withList = enter(steps, 'images', { photosToAdd: [chosen('a'), kept] })
  const first = await open('iris')
  first.dispatch(formTyped(first.myId, form, enteredOf(enter(withList, 'reviewContent', 'Well rooted'))))
  await vi.waitFor(async () => expect(await onDevice()).toContain('rooted'))
  const { typed } = await open('iris')
  await vi.waitFor(() => expect(typed()?.touched).toEqual(['images.photosToAdd', 'reviewContent']))
  expect(typed()?.values).toMatchObject({ images: { photosToAdd: [kept] } })
})
