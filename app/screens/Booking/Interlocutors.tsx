/*
 * Shows the seller and the buyer side by side, with a button for the chat and, for some sellers,
 * one that starts a phone call. The names and pictures come from useParties, the number from the
 * order's protected data. Both buttons act through helpers from elsewhere, so nothing is kept in
 * state here.
 */
import { StyleSheet, View } from 'react-native'
import { openChat } from '../../components/messages/openChat.ts'
import type { OrderProps } from '../../components/orders/useOrder.ts'
import { useParties } from '../../components/orders/useParties.ts'
import { Button } from '../../components/ui/Button.tsx'
import { Icon } from '../../components/ui/Icon.tsx'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { SectionTitle } from '../../components/ui/text/SectionTitle.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
import { UserAvatar } from '../../components/ui/UserAvatar.tsx'
import { openUrl } from '../../device/links/openUrl'
import { t } from '../../i18n/t.ts'
import { Section } from './Section.tsx'

/** Only its digits and the + before them: “*21*…” is no number, but has the seller's own calls go elsewhere. */
const dialled = (phone = '') => phone.trim().replace(/(?!^\+)\D/g, '')

/** Who is on either side, and the ways to reach the other one. */
export const Interlocutors = (known: OrderProps) => {
  const { order, role } = known
  const { seller, buyer } = useParties(known)
  // An order may come without protected data; the empty object then leaves both fields undefined,
  // and no call is offered.
  const { ownShipping, shippingAddressTo } = order.attributes.protectedData ?? {}
  // Only a seller who ships by themselves gets the buyer's number. An address without a phone
  // gives an empty text, which counts as no number below. “+1 555-0100” becomes “+15550100”: a
  // plus is kept at the very start only. With a number the chat button is the primary one and the
  // call button the secondary; without one the chat button is secondary.
  const phone = role === 'provider' && ownShipping ? dialled(shippingAddressTo?.phone) : undefined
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

/**
 * The side is taken out first, so that only the party's own fields are spread into the avatar.
 */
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
