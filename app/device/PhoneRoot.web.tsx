import type { ViewProps } from 'react-native'

/** Browsers bring their own; the phone's engines are heavy there. */
export const PhoneRoot = ({ children }: Pick<ViewProps, 'children'>) => children
