/*
 * Checks the lines that describe a plant by flattening each fact into one string, so that a row
 * compares title, value, filter and heading mark together, in order. Ordinary listings yield a
 * line for each known fact, invoices at most one line with their genera.
 */
import { expect, test } from 'vitest'
import type { ListingData } from '../records/listingData.ts'
import { getPlantFacts } from './plantFacts.ts'

/** "Title = value (filter)", with "!" where the title stands over what is found. */
const linesOf = (publicData: ListingData, quantity?: number) =>
  getPlantFacts({ publicData, ...(quantity !== undefined && { currentStock: { quantity } }) }).map(
    ({ title, value, filter, isHeading }) =>
      [title, '=', value, filter && JSON.stringify(filter), isHeading && '!']
        .filter(Boolean)
        .join(' ')
        .replaceAll('screen:listing:', ''),
  )

/**
 * Variegation is deliberately neither yes nor no: it reads as No, yet its filter keeps the raw
 * value.
 */
const full: ListingData = {
  genus: 'monstera',
  species: 'Deliciosa',
  tradeName: 'Albo',
  importedRecently: 'yes',
  variegation: 'reverted',
  plantType: 'seed-corm',
  rooted: 'yes-aerial-only',
  location: { city: 'Austin', state: 'TX', country: 'US' },
  allowedShippingCountries: ['US', 'CA'],
}

// The stock of 0 must still show, which works because the number is turned into text before empty
// values are dropped.
test('a plant tells its facts, and each finds more of its kind', () => {
  expect(linesOf(full, 0)).toEqual([
    'Genus = Monstera {"pub_genus":"monstera"} !',
    'Species = Deliciosa {"keywords":"Deliciosa"} !',
    'TradeName = Albo {"keywords":"Albo"} !',
    'Imported = Yes {"pub_importedRecently":"yes"}',
    'Variegation = No {"pub_variegation":"reverted"}',
    'PlantType:Self = PlantType:SeedCorm {"pub_plantType":"seed-corm"} !',
    'Roots:Self = Roots:YesAerialRootsOnly {"pub_rooted":"yes-aerial-only"}',
    'Location = Austin, TX, US',
    'Quantity = 0',
    'ShippingToLabel = US,CA',
  ])
})

// Imported, Variegation and shipping have a fallback value, so they remain even for an empty
// listing, but without a filter. No stock is passed here, hence no Quantity line.
test.each<[string, ListingData, string[]]>([
  ['of a listing without any', {}, []],
  [
    'that the lists do not know, or only in part',
    { genus: 'unheard-of', species: '', plantType: 'tree', rooted: 'maybe', location: { city: '', country: 'US' } },
    ['Location = US'],
  ],
])('facts %s are left out', (_, publicData, rest) => {
  expect(linesOf(publicData)).toEqual(['Imported = No', 'Variegation = No', ...rest, 'ShippingToLabel = Global'])
})

/**
 * Keeps the other facts of the full plant, so the rows also prove that an invoice leaves them out.
 */
const invoice = (genus: string | undefined, ...others: (string | undefined)[]): ListingData => ({
  ...full,
  genus,
  isQuickSell: true,
  extraListings: others.map(other => ({ genus: other, price: { amount: 1, currency: 'USD' } })),
})

// Only the shown names are cut: "Monstera, Philodendron, " takes 24 letters, which leaves 6 for
// "Anthur", while the filter still carries all four keys.
test.each<[string, ListingData, string[]]>([
  [
    'each genus once',
    invoice('monstera', 'monstera', undefined, 'philodendron'),
    ['Genus = Monstera, Philodendron {"pub_genus":"monstera,philodendron"}'],
  ],
  [
    'the first 30 letters of many',
    invoice('monstera', 'philodendron', 'anthurium', 'hoyas'),
    ['Genus = Monstera, Philodendron, Anthur... {"pub_genus":"monstera,philodendron,anthurium,hoyas"}'],
  ],
  ['nothing where no genus is known', invoice(undefined), []],
])('an invoice names %s', (_, publicData, lines) => expect(linesOf(publicData, 3)).toEqual(lines))
