export const LiveErrorSheet = (_props: { liveId: string }) => null
