import { describe, expect, it } from 'vitest'
import { runs } from './runs.ts'
import { label, t, tList } from './t.ts'

describe('t', () => {
  it.each([
    [1, '1 Follower'],
    [0, '0 Followers'],
    [2, '2 Followers'],
  ])('chooses the form for %i', (count, text) => {
    expect(t('screen:user:nbOfFollower', { count })).toBe(text)
  })

  it('fills values in as they are', () => {
    const values = { displayName: 'Fern & <Co>', listingTitle: "$& {{displayName}} $'" }
    expect(t('screen:booking:transitionRequest', values)).toBe("Fern & <Co> has ordered $& {{displayName}} $'!")
  })

  it('lets no name turn round the words and prices after it', () => {
    expect(t('screen:user:NameWithLocation', { displayName: 'Fern\u202E', location: '$12' })).toBe('Fern from $12')
  })

  it('leaves no placeholder on the screen when a value is missing', () => {
    expect(t('screen:listing:Qty', { currentStock: undefined })).toBe('QTY. ')
  })
})

describe('label', () => {
  it.each([
    ['screen:listing:PlantType:Seedling', 'Seedling'],
    ['Variegated', 'Variegated'],
    ['monstera: {{albo}}', 'monstera: {{albo}}'],
    ['screen:listing:PlantType', ''],
    ['screen:form:StripeError:no_such_code', ''],
    ['screen:form:constructor:name', ''],
    [undefined, ''],
  ])('turns %s into "%s"', (text, shown) => {
    expect(label(text)).toBe(shown)
  })
})

it('fills in the feed notifications and keeps their hours', () => {
  const list = tList('screen:notifications:favoriteGenuses', {
    username: 'Ivy',
    genus: 'Hoya',
    genuses: 'Hoya, Alocasia',
  })
  expect(list.map(({ index }) => index)).toEqual([0, 1, 2, 3, 4, 5, 6, 7, 8])
  expect(list[1]).toEqual({
    index: 1,
    hour: 13,
    title: 'Ivy Plant Feed is 🔥',
    body: 'Hoya, Alocasia and more trending listings!',
  })
})

it.each([
  ['Select <bold>Free Shipping</bold>', [{ text: 'Select ' }, { text: 'Free Shipping', tag: 'bold' }]],
  ['<y>Prime</y> on <i></i>', [{ text: 'Prime', tag: 'y' }, { text: ' on ' }, { text: '', tag: 'i' }]],
  ['Imported (<90 Days)', [{ text: 'Imported (<90 Days)' }]],
  ['', []],
])('cuts "%s" at its tags', (text, expected) => {
  expect(runs(text)).toEqual(expected)
})
