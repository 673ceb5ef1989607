import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Icon } from '../../components/ui/Icon.tsx'
import { Tap } from '../../components/ui/Tap.tsx'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'

const { COLORS } = materialTheme

interface Props {
  icon: React.ReactNode
  title: string
  /** What it means, once one asks. */
  children: string
}

export const TrustItem = ({ icon, title, children }: Props) => {
  const [isOpen, setIsOpen] = useState(false)
  return (
    <View>
      <Tap aria-expanded={isOpen} style={styles.header} onPress={() => setIsOpen(!isOpen)}>
        <View aria-hidden>{icon}</View>
        <AppText bold style={styles.title}>
          {title}
        </AppText>
        <Icon family="Feather" name={isOpen ? 'chevron-up' : 'chevron-down'} size={24} color={COLORS.TRUE_BLACK} />
      </Tap>
      {isOpen && <AppText style={styles.content}>{children}</AppText>}
    </View>
  )
}

const styles = StyleSheet.create({
  header: { minHeight: 48, flexDirection: 'row', alignItems: 'center', gap: BASE / 2 },
  title: { flex: 1 },
  content: { paddingBottom: BASE },
})
