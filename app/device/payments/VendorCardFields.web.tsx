export const VendorCardFields = undefined
