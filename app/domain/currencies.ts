/** The one currency that listings are sold in. */
export const USDCurrency = { id: 'USD', label: '$' } as const

/** Whatever the country, prices are in dollars. */
export const getCurrencyByCountry = (_country?: string) => USDCurrency

/** What the listing editor lets choose from. */
export const getCurrenciesEditListing = () => [{ label: 'USD - $', value: USDCurrency }] as const
