/** What kind of plant it is, fact by fact, and what its seller writes. */
export const PlantInfoTable = (_: { listingId: string }) => null
