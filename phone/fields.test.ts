import { expect } from 'vitest'
import { isAndroid, sessionOf, test } from './app.ts'

test('autofill is told which part of an address goes where', async ({ openPhone, control }) => {
  const { listings } = await control.names()
  const iris = openPhone({ storage: await sessionOf('iris') })
  await iris.sees('My Feed')
  iris.opens('Checkout', { listingId: listings.single, dontSkipWithSavedAddress: true })
  await iris.sees('Postcode/ Zip')
  const named = (label: RegExp) => {
    const field = [...iris.phone.views.shown()].findLast(
      ({ family, props }) => family.viewName.includes('TextInput') && label.test(String(props.accessibilityLabel)),
    )
    return isAndroid ? field?.props.autoComplete : field?.props.textContentType
  }
  expect([/^Your Street/, /^Second/, /^City/, /^Postcode/, /^State/].map(named)).toEqual(
    isAndroid
      ? ['street-address', 'postal-address-extended', 'postal-address-locality', 'postal-code', 'postal-address-region']
      : ['streetAddressLine1', 'streetAddressLine2', 'addressCity', 'postalCode', 'addressState'],
  )
})

test('the highest price moves as a screen reader moves it', async ({ openPhone }) => {
  const somebody = openPhone({ link: 'fernquill.me://marketplace?keywords=hoya' })
  await somebody.press('Filters')
  await somebody.sees('Highest price')
  const thumb = () =>
    [...somebody.phone.views.shown()].findLast(({ props }) => props.accessibilityLabel === 'Highest price')!
  const priceOf = ({ props }: ReturnType<typeof thumb>) => (props.accessibilityValue as { now: number }).now
  const before = priceOf(thumb())
  expect(thumb().props).toMatchObject({ accessibilityRole: 'adjustable' })
  expect(thumb().props.role).toBeUndefined()
  somebody.phone.views.fire(thumb(), 'topAccessibilityAction', { actionName: 'decrement' })
  await expect.poll(() => priceOf(thumb())).toBeLessThan(before)
})

test('a form that is refused leads a screen reader to its first mistake, and opens no keyboard', async ({
  openPhone,
}) => {
  const somebody = openPhone()
  const { views } = somebody.phone
  const focuses: string[] = []
  views.onCommand(isAndroid ? 'AndroidTextInput' : 'RCTSinglelineTextInputView', command => focuses.push(command))
  await somebody.press('Messages')
  await somebody.press('Sign In')
  await somebody.press('Sign In')
  await expect.poll(() => views.read()?.props.accessibilityLabel).toBe('Your email address')
  await somebody.type('Your email address', 'iris@fernquill.test')
  await somebody.press('Sign In')
  await expect.poll(() => views.read()?.props.accessibilityLabel).toBe('Password')
  expect(focuses).toEqual([])
})
