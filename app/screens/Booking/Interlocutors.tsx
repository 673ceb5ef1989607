import { StyleSheet, View } from 'react-native'
import { AppText } from '../../components/AppText.tsx'
import { Button } from '../../components/Button.tsx'
import { Icon } from '../../components/Icon.tsx'
import type { OrderProps } from '../../components/order/useOrder.ts'
import { SectionTitle } from '../../components/SectionTitle.tsx'
import { BASE, materialTheme } from '../../components/theme.ts'
import { UserAvatar } from '../../components/UserAvatar.tsx'
import { openUrl } from '../../device/openUrl'
import { t } from '../../i18n/t.ts'
import { openChat } from '../../components/order/openChat.ts'
import { Section } from './Section.tsx'
import { useParties } from '../../components/order/useParties.ts'

/** Who is on either side, and the ways to reach the other one. */
export const Interlocutors = (known: OrderProps) => {
  const { order, role } = known
  const { seller, buyer } = useParties(known)
  const { ownShipping, shippingAddressTo } = order.attributes.protectedData ?? {}
  const phone = role === 'provider' && ownShipping ? shippingAddressTo?.phone : undefined
  return (
    <Section>
      <SectionTitle>{t('screen:booking:InterlocutorsLabel')}</SectionTitle>
      <View style={styles.row}>
        <Person {...seller} side={t('screen:booking:OwnerLabel')} />
        <Person {...buyer} side={t('screen:booking:CustomerLabel')} />
      </View>
      <Button secondary={!phone} title={t('screen:booking:SendAMessage')} onPress={() => openChat(known)} />
      {phone && (
        <Button
          secondary
          iconRight
          title={t('screen:form:Call')}
          icon={<Icon family="Feather" name="phone" color={materialTheme.COLORS.PRIMARY} />}
          onPress={() => openUrl(`tel:${phone}`)}
        />
      )}
    </Section>
  )
}

const Person = ({ side, ...person }: ReturnType<typeof useParties>['other'] & { side: string }) => (
  <View style={styles.person}>
    <UserAvatar size="large" {...person} />
    <AppText bold center>
      {side}
    </AppText>
    <AppText center numberOfLines={2}>
      {person.firstName}
    </AppText>
  </View>
)

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: BASE },
  person: { flex: 1, alignItems: 'center', gap: BASE / 4 },
})
