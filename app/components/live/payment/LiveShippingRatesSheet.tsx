export const LiveShippingRatesSheet = (_props: { liveId: string }) => null
