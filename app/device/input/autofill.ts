/** What Android's autofill calls the lines of an address. React Native would take the browsers' names for other ones. */
export const addressLines: Readonly<Record<string, string>> = {
  streetAddressLine1: 'street-address',
  streetAddressLine2: 'postal-address-extended',
  addressCity: 'postal-address-locality',
  addressState: 'postal-address-region',
}
