import { useRef } from 'react'
import { StyleSheet } from 'react-native'
import type { TxRole } from '../../domain/orders/orderProcess.ts'
import { t } from '../../i18n/t.ts'
import { Icon } from '../ui/Icon.tsx'
import { ActionSheet, type ActionSheetHandle } from '../ui/sheets/ActionSheet.tsx'
import { Tap } from '../ui/Tap.tsx'
import { AppText } from '../ui/text/AppText.tsx'
import { BASE, materialTheme } from '../ui/theme.ts'
import { UnreadDot } from './UnreadDot.tsx'

const { COLORS } = materialTheme

interface Props {
  /** On which side of the orders below the person is. */
  asUserType: TxRole
  setAsUserType: (role: TxRole) => void
  /** Names what the person did; else whom they write to. */
  isOrder?: boolean
  /** There is something new in the other list. */
  hasNews?: boolean
}

const [seller, buyer] = ['screen:form:Customer', 'screen:form:Provider'] as const
const words = {
  orders: {
    title: 'screen:form:AsUserType',
    customer: { now: 'screen:form:purchased', option: buyer },
    provider: { now: 'screen:form:sold', option: seller },
  },
  messages: {
    title: 'screen:form:ToUserType',
    customer: { now: 'screen:form:asCustomer', option: seller },
    provider: { now: 'screen:form:asProvider', option: buyer },
  },
} as const

/** Whoever sells has two lists: what they bought, and what they sold. */
export const UserTypeSelector = ({ asUserType, setAsUserType, isOrder = false, hasNews = false }: Props) => {
  const sheet = useRef<ActionSheetHandle>(null)
  const { title, ...roles } = words[isOrder ? 'orders' : 'messages']
  return (
    <>
      <Tap aria-haspopup="menu" style={styles.selector} onPress={() => sheet.current?.show()}>
        <AppText size={18}>{t(roles[asUserType].now)}</AppText>
        <Icon family="Feather" name="chevron-down" size={24} color={COLORS.TRUE_BLACK} />
        {hasNews && <UnreadDot />}
      </Tap>
      <ActionSheet
        ref={sheet}
        title={t(title)}
        options={(['customer', 'provider'] as const).map(role => ({
          label: t(roles[role].option),
          onPress: () => setAsUserType(role),
        }))}
      />
    </>
  )
}

const styles = StyleSheet.create({
  selector: { minHeight: 44, flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', gap: BASE / 4 },
})
