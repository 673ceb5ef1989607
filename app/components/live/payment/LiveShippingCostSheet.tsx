export const LiveShippingCostSheet = (_props: { liveId: string }) => null
