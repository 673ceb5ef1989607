import { StyleSheet, View } from 'react-native'
import { AppText } from '../../../components/AppText.tsx'
import { Button } from '../../../components/Button.tsx'
import { ErrorBanner } from '../../../components/ErrorBanner.tsx'
import { FailureBar } from '../../../components/FailureBar.tsx'
import { HighlightedTitle } from '../../../components/HighlightedTitle.tsx'
import { Icon } from '../../../components/Icon.tsx'
import { IntlBadge } from '../../../components/IntlBadge.tsx'
import { NewBadge } from '../../../components/NewBadge.tsx'
import { PaymentProviderBadge } from '../../../components/pictures/PaymentProviderBadge.tsx'
import { StarterBadge } from '../../../components/StarterBadge.tsx'
import { StripeErrorBanner } from '../../../components/StripeErrorBanner.tsx'
import { SuccessBanner } from '../../../components/SuccessBanner.tsx'
import { materialTheme } from '../../../components/theme.ts'
import { VerifiedBadge } from '../../../components/VerifiedBadge.tsx'
import { WarningIcon } from '../../../components/WarningIcon.tsx'
import { Shown } from '../Shown.tsx'

const { COLORS } = materialTheme
const nothing = () => {}

const warning = <WarningIcon />
const done = <Icon family="FontAwesome" name="check-circle" size={45} color={COLORS.SUCCESS_DARK} />

const badges = [
  ['Ivy', VerifiedBadge],
  ['Moss', IntlBadge],
  ['Fern', StarterBadge],
] as const

export const Banners = () => (
  <>
    <Shown as="highlighted title, short and long">
      <HighlightedTitle>Membership</HighlightedTitle>
      <HighlightedTitle>Would you like to know more about this plant?</HighlightedTitle>
    </Shown>
    <Shown as="badges behind a name, larger, new" row>
      {badges.map(([name, Badge]) => (
        <View key={name} style={styles.name}>
          <AppText>{name}</AppText>
          <Badge />
        </View>
      ))}
      {badges.map(([name, Badge]) => (
        <Badge key={name} size={26} />
      ))}
      <NewBadge />
    </Shown>
    <Shown as="error, with and without an icon">
      <ErrorBanner icon={warning} text="An error has occured, please try again later." />
      <ErrorBanner text="Please add at least one image." />
    </Shown>
    <Shown as="what could not be done, in a line">
      <FailureBar tryAgain={nothing} />
    </Shown>
    <Shown as="payment provider: a field, a code, an unknown code">
      <StripeErrorBanner icon={warning} error="bank_account[routing_number]" />
      <StripeErrorBanner error="insufficient_funds" />
      <StripeErrorBanner error="something_new" />
    </Shown>
    <Shown as="who handles the money">
      <PaymentProviderBadge width={150} height={100} />
      <PaymentProviderBadge width={115} height={37} />
    </Shown>
    <Shown as="an error in little room">
      <ErrorBanner slim icon={<WarningIcon />} text="The price has changed. Please look at it again before you pay." />
    </Shown>
    <Shown as="success, with what can be done next">
      <SuccessBanner
        icon={done}
        text="Your changes have been saved."
        actionsBlock={<Button clear title="See listing" onPress={nothing} />}
      />
    </Shown>
  </>
)

const styles = StyleSheet.create({ name: { flexDirection: 'row', alignItems: 'center' } })
