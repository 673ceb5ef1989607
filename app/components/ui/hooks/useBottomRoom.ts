import { use } from 'react'
import { SafeAreaInsetsContext } from 'react-native-safe-area-context'
import { BASE } from '../theme.ts'

/** Keeps what stands at the bottom clear of a phone's edge. */
export const useBottomRoom = (least = BASE) => ({
  paddingBottom: Math.max(use(SafeAreaInsetsContext)?.bottom ?? 0, least),
})
