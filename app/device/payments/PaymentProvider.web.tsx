/** The browser's payments need no frame around the app. */
export const PaymentProvider = ({ children }: { children: React.ReactElement }) => children
