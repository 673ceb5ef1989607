import { StyleSheet, View } from 'react-native'
import { Button } from '../../../components/ui/Button.tsx'
import { ErrorBanner } from '../../../components/ui/ErrorBanner.tsx'
import { Icon } from '../../../components/ui/Icon.tsx'
import { NewBadge } from '../../../components/ui/NewBadge.tsx'
import { FailureBar } from '../../../components/ui/page/FailureBar.tsx'
import { PaymentProviderBadge } from '../../../components/ui/pictures/PaymentProviderBadge.tsx'
import { StripeErrorBanner } from '../../../components/ui/StripeErrorBanner.tsx'
import { SuccessBanner } from '../../../components/ui/SuccessBanner.tsx'
import { AppText } from '../../../components/ui/text/AppText.tsx'
import { HighlightedTitle } from '../../../components/ui/text/HighlightedTitle.tsx'
import { materialTheme } from '../../../components/ui/theme.ts'
import { WarningIcon } from '../../../components/ui/WarningIcon.tsx'
import { IntlBadge } from '../../../components/users/IntlBadge.tsx'
import { StarterBadge } from '../../../components/users/StarterBadge.tsx'
import { VerifiedBadge } from '../../../components/users/VerifiedBadge.tsx'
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
