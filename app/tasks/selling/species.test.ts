import { beforeEach, expect, test, vi } from 'vitest'
import { controlOf } from '../../../services/controlOf.ts'
import { testServer } from '../../../services/testServer.ts'
import { getSpeciesByGenus } from '../../store/selling/species.ts'
import { openApp, pointTo } from '../testApp.ts'
import { speciesWatcher } from './species.ts'

const server = testServer()
beforeEach(() => pointTo(server.url))

test('the species on offer are those of the genus that was chosen last', async () => {
  const { dispatch, getState } = await openApp(server.url, 'rowan', [speciesWatcher])
  const offered = async (...genera: string[]) => {
    for (const genus of genera) dispatch(getSpeciesByGenus(genus))
    await vi.waitFor(() => expect(getState().editListingScreen.isLoadingSpecies).toBe(false))
    return getState().editListingScreen.species
  }
  const { fail } = controlOf(server.url)
  await fail({ path: '*/cms/api/genuses', delayMs: 300 })
  expect(await offered('Hoyas', 'Anthurium')).toContainEqual({ id: 'warocqueanum', item: 'Warocqueanum' })
  await fail({ path: '*/cms/api/genuses', drop: 'before', times: 9 })
  expect(await offered('Hoyas')).toEqual([])
})
