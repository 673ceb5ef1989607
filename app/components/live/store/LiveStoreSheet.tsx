export const LiveStoreSheet = (_props: { liveId: string }) => null
