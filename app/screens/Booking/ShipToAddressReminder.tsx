/*
 * Shows the seller the address that useShipTo gives, and copies all of it when the box is pressed.
 * Three cases come out of that hook: no address is needed, it is needed but not there yet, or it
 * is there. The first shows nothing, the second a bar to try again, the third the box. What is
 * shown and what is copied are built from the same fields, so a new field has to be added to both.
 */
import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import type { OrderProps } from '../../components/orders/useOrder.ts'
import { Icon } from '../../components/ui/Icon.tsx'
import { FailureBar } from '../../components/ui/page/FailureBar.tsx'
import { Tap } from '../../components/ui/Tap.tsx'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
import { Pulse } from '../../device/appearance/Pulse'
import { retryNow } from '../../device/lifecycle/retryLater'
import { copy } from '../../device/links/clipboard'
import { t } from '../../i18n/t.ts'
import { Section } from './Section.tsx'
import { useShipTo } from './useShipTo.ts'

const { COLORS } = materialTheme
const moment = 2000

/**
 * Leaves out undefined and empty parts, so no stray commas appear: joined('A', undefined, 'B')
 * gives “A, B”.
 */
const joined = (...parts: readonly (string | undefined)[]) => parts.filter(Boolean).join(', ')

/** Where the plant goes, for the seller who is to send it. */
export const ShipToAddressReminder = (known: OrderProps) => {
  const address = useShipTo(known)
  const [isCopied, setIsCopied] = useState(false)
  // Puts the hint back after two seconds. A second press within that time changes no state, so it
  // does not make the two seconds start again.
  useEffect(() => {
    if (!isCopied) return
    const timer = setTimeout(() => setIsCopied(false), moment)
    return () => clearTimeout(timer)
  }, [isCopied])
  // Both returns stand below the hooks, which must run in the same order on every render.
  if (!address) return null
  if (address === 'missing') return <MissingAddress />

  const { name, street1, street2, city, zip, state, country } = address
  // Carriers ask for it where a parcel crosses a border.
  const isAbroad = known.order.attributes.protectedData?.shippingAddressFrom?.country !== 'US'
  // A sender's address without a country counts as abroad too, since undefined is not 'US'.
  const phone = isAbroad ? address.phone : undefined
  // One entry per line on the screen; a phone that is undefined is skipped when they are drawn.
  const lines = [name, joined(street1, street2, city, zip), joined(state, country), phone]
  // The hint changes only after the copy is done, so it does not speak of a copy that is still
  // under way.
  const copyAll = async () => {
    await copy(joined(name, street1, street2, city, zip, state, country, phone))
    setIsCopied(true)
  }

  return (
    <Section style={styles.section}>
      <AppText semiBold color={COLORS.PRIMARY} role="heading">
        {t('screen:checkout:DeliveryAddress')}
      </AppText>
      <Tap style={styles.tap} onPress={() => void copyAll()}>
        <View style={styles.box}>
          <Pulse kind="grow" duration={900} style={styles.picture}>
            <Icon family="Feather" name="package" size={34} color={COLORS.PRIMARY_INVERT} />
          </Pulse>
          <View style={styles.address}>
            <AppText bold color={COLORS.PRIMARY_INVERT}>{`${t('screen:booking:PleaseShipToThisAddress')}:`}</AppText>
            {lines.map(
              (line, place) =>
                line && (
                  <AppText key={place} color={COLORS.PRIMARY_INVERT}>
                    {line}
                  </AppText>
                ),
            )}
          </View>
        </View>
        <AppText semiBold center size={12} color={COLORS.PRIMARY} aria-live="polite">
          {t(isCopied ? 'screen:booking:AddressCopied' : 'screen:booking:CopyAddress')}
        </AppText>
      </Tap>
    </Section>
  )
}

/**
 * The effect in useShipTo does not run again while the address stays missing, so another attempt
 * from here goes through retryNow.
 */
const MissingAddress = () => (
  <Section style={styles.section}>
    <AppText semiBold color={COLORS.PRIMARY} role="heading">
      {t('screen:checkout:DeliveryAddress')}
    </AppText>
    <FailureBar text={t('screen:booking:AddressMissing')} tryAgain={retryNow} />
  </Section>
)

const styles = StyleSheet.create({
  section: { gap: BASE / 2 },
  tap: { gap: BASE / 2 },
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: BASE,
    padding: BASE,
    borderRadius: 12,
    backgroundColor: COLORS.PRIMARY,
  },
  picture: { width: 54, alignItems: 'center' },
  address: { flex: 1 },
})
