export const LivePaymentSettingsSheet = (_props: { liveId: string }) => null
