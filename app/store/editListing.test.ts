import { expect, it } from 'vitest'
import * as editor from './editListing.ts'
import { listingUpdated, payoutAccountCreated } from './listing.ts'
import { after, applied, initialState } from './testState.ts'

const photo = { uri: 'file://leaf' }
const begun = after(
  editor.updateEditListingForm({ isDraft: true, imagesData: { ...editor.noImages, selectedPhotos: ['p1'] } }),
  editor.addToListingValues({ title: 'Hoya', genus: 'hoya' }),
)

it('a step adds its values and photos to those of the steps before', () => {
  const more = { title: 'Hoya kerrii', species: [], imagesData: { photosToAdd: [photo] } }
  expect(applied(begun, editor.addToListingValues(more)).editListingScreen).toEqual({
    ...initialState.editListingScreen,
    isDraft: true,
    listingValues: { title: 'Hoya kerrii', genus: 'hoya' },
    imagesData: { photosToDelete: [], photosToAdd: [photo], selectedPhotos: ['p1'] },
  })
})

it('the form is emptied once the listing is saved, not when only the payout account was made', () => {
  expect(applied(begun, payoutAccountCreated('https://s')).editListingScreen).toBe(begun.editListingScreen)
  expect(applied(begun, listingUpdated()).editListingScreen).toEqual(initialState.editListingScreen)
})
