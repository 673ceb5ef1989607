/** What browsers call the lines of an address. */
export const addressLines: Readonly<Record<string, string>> = {
  streetAddressLine1: 'address-line1',
  streetAddressLine2: 'address-line2',
  addressCity: 'address-level2',
  addressState: 'address-level1',
}
