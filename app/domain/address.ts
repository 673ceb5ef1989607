/** Where orders to other countries are sent first. */
export interface IntlShippingAddress {
  readonly name: string
  readonly street1: string
  readonly street2?: string
  readonly city: string
  readonly zip: string
  readonly state: string
  readonly country: string
  readonly phone: string
}
