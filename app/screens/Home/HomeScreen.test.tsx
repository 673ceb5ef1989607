import { act, fireEvent, screen } from '@testing-library/react'
import { beforeEach, expect, test, vi } from 'vitest'
import { findSortOption } from '../../domain/listings/filters.ts'
import { navigationRef } from '../../navigation/service.ts'
import { startApp } from '../../navigation/testing.tsx'
import { appInitialised } from '../../store/app.ts'

beforeEach(() => void vi.spyOn(console, 'warn').mockImplementation(() => {}))

test.each([
  ['Shop All', { sort: findSortOption('newest') }],
  ['Verified', { meta_verified: true, sort: findSortOption('trending') }],
  ['Auctions', { pub_type: 'auction', sort: findSortOption('auctions') }],
  ['Deals Under $100', { pub_type: 'sell', price: '1,10000', sort: findSortOption('newest') }],
  ['Highest Price', { sort: findSortOption('highest-price') }],
  ['Hoya', { pub_genus: 'hoyas', sort: findSortOption('newest') }],
])('%s opens its search under that name', async (name, search) => {
  await startApp()
  const link = await screen.findByRole('link', { name })
  await act(async () => void fireEvent.click(link))
  expect(navigationRef.getCurrentRoute()).toMatchObject({
    name: 'SearchListingsResults',
    params: { searchFilters: { ...search, displayValues: { searchIdToSaveInHistory: name } } },
  })
})

test('there is no way past the note that the marketplace rests', async () => {
  await startApp({ before: [appInitialised({ lang: 'en', hasMaintenance: true })] })
  for (const _ of [1, 2]) {
    const note = screen.getByRole('alertdialog', { name: /special in store/ })
    fireEvent.click(screen.getByRole('button', { name: 'Ok' }))
    expect(note.isConnected).toBe(false)
  }
  expect(screen.getAllByRole('alertdialog')).toHaveLength(1)
})
