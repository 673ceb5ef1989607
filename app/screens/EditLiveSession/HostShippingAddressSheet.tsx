/** From where a host sends their plants. */
export const HostShippingAddressSheet = () => null
