export const BidInfo = (_props: { isLight?: boolean }) => null
