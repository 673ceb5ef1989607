export const ShippingSizeIcon = (_props: { shippingSize?: string }) => null
