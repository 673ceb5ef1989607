export const LiveShippingAddressSheet = (_props: { liveId: string }) => null
