import { expect } from 'vitest'
import { test } from './app.ts'

test('a show has its reminders, and a place in the calendar of whoever lets the app near it', async ({ openPhone }) => {
  for (const denies of [[], ['calendar']] as const) {
    const somebody = openPhone({ denies })
    const { scheduled, events } = somebody.phone.device
    await somebody.sees('My Feed')
    somebody.opens('Gallery', { section: 'ShowCards' })
    await somebody.press('Notify Me: Monstera night')
    await somebody.sees("You're set! We'll notify you before the live starts")
    await expect.poll(() => [...scheduled]).toEqual(['live_24h_coming', 'live_1h_coming'])
    await somebody.press('Add to my calendar')
    await somebody.waits()
    const event = { calendar: '1', title: 'Live Reminder: Monstera night', location: 'by holly on Fernquill' }
    expect(events).toMatchObject(denies.length > 0 ? [] : [event])
  }
})

test('nobody who has switched notifications off is told that one will come', async ({ openPhone }) => {
  const somebody = openPhone({ denies: ['notifications'] })
  await somebody.sees('My Feed')
  somebody.opens('Gallery', { section: 'ShowCards' })
  await somebody.press('Notify Me: Monstera night')
  await somebody.sees('Notifications are off')
})
