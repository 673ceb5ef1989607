/** What a host needs before they can sell in a show. */
export const HostPaymentSettingsSheet = () => null
