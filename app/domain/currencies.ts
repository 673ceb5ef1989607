/** The one currency that listings are sold in. */
export const USDCurrency = { id: 'USD', label: '$' } as const

/** What the listing editor lets choose from. */
export const getCurrenciesEditListing = () => [{ label: 'USD - $', value: USDCurrency }] as const
