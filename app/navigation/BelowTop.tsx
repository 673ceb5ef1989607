import { SafeAreaInsetsContext, useSafeAreaInsets } from 'react-native-safe-area-context'

/** For what lies below a header or in a sheet: the phone's upper edge is no concern of it. */
export const BelowTop = ({ children }: { children: React.ReactNode }) => {
  const insets = useSafeAreaInsets()
  return <SafeAreaInsetsContext value={{ ...insets, top: 0 }}>{children}</SafeAreaInsetsContext>
}
