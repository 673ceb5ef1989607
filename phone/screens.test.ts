import { editorRoutes, listingRoutes, profileRoutes, rootRoutes } from '../app/navigation/routes.ts'
import { sessionOf, test } from './app.ts'

// What a screen draws with on phones alone is nowhere else tried than on its first opening.
test('every screen opens', async ({ openPhone, control }) => {
  const { listings, users, shows } = await control.names()
  const params = {
    listingId: listings['pink-princess'],
    userId: users.rowan,
    liveId: shows['show-on-air'],
    searchFilters: { keywords: 'hoya' },
  }
  const fern = openPhone({ storage: await sessionOf('fern') })
  await fern.sees('My Feed')
  for (const name of Object.keys({ ...rootRoutes, ...listingRoutes, ...profileRoutes, ...editorRoutes })) {
    fern.opens(name, params)
    await fern.waits()
  }
})
