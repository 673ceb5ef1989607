import { use } from 'react'
import { StyleSheet, View } from 'react-native'
import { SafeAreaInsetsContext } from 'react-native-safe-area-context'
import { Button, type ButtonProps } from '../Button.tsx'
import { BASE } from '../theme.ts'

/** The way on from a calendar, below all that can be chosen. */
export const CalendarFooter = (button: Pick<ButtonProps, 'title' | 'disabled' | 'icon' | 'iconRight' | 'onPress'>) => {
  const edge = use(SafeAreaInsetsContext)?.bottom ?? 0
  return (
    <View style={[styles.footer, { paddingBottom: Math.max(edge, BASE) }]}>
      <Button {...button} />
    </View>
  )
}

const styles = StyleSheet.create({ footer: { paddingHorizontal: BASE, paddingTop: BASE / 2 } })
