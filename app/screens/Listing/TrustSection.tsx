export const TrustSection = (_: { canPayWithKlarna: boolean }) => null
