import { FrondnoteButton } from '../../../components/selling/FrondnoteButton.tsx'
import { BindingButton } from '../../../components/ui/BindingButton.tsx'
import { Button } from '../../../components/ui/Button.tsx'
import { Icon } from '../../../components/ui/Icon.tsx'
import { materialTheme } from '../../../components/ui/theme.ts'
import { FacebookButton } from '../../../components/users/FacebookButton.tsx'
import { AppleButton } from '../../../device/signIn/AppleButton'
import { hasAppleSignIn } from '../../../device/signIn/appleSignIn'
import { Shown } from '../Shown.tsx'

const { COLORS } = materialTheme
const nothing = () => {}

export const Buttons = () => (
  <>
    <Shown as="solid">
      <Button title="Buy now" onPress={nothing} />
    </Shown>
    <Shown as="spends money">
      <BindingButton title="Place Order" onPress={nothing} />
    </Shown>
    <Shown as="solid, loading and disabled" row>
      <Button title="Buy now" width={150} loading />
      <Button title="Buy now" width={150} disabled />
    </Shown>
    <Shown as="invertColor; disabled with its normal colours" row>
      <Button title="Follow" width={150} invertColor onPress={nothing} />
      <Button title="Follow" width={150} disabled disableWithPrimayStyle />
    </Shown>
    <Shown as="outline">
      <Button title="Make an offer" secondary onPress={nothing} />
    </Shown>
    <Shown as="outline, loading and disabled" row>
      <Button title="Offer" width={150} secondary loading />
      <Button title="Offer" width={150} secondary disabled />
    </Shown>
    <Shown as="link, disabled link" row>
      <Button title="See listing" width={150} clear onPress={nothing} />
      <Button title="See listing" width={150} clear disabled />
    </Shown>
    <Shown as="icon before and after, own colours" row>
      <Button
        title="Share"
        width={150}
        icon={<Icon family="Feather" name="share" size={18} color={COLORS.WHITE} />}
        onPress={nothing}
      />
      <Button
        title="Next"
        width={150}
        iconRight
        icon={<Icon family="Feather" name="arrow-right" size={18} color={COLORS.BLACK} />}
        primaryColor={COLORS.TIP}
        primaryTextColor={COLORS.BLACK}
        onPress={nothing}
      />
    </Shown>
    <Shown as="small, round" row>
      <Button title="Follow" width={100} height={32} fontSize={12} noPadding onPress={nothing} />
      <Button
        circleSecondary
        width={57}
        aria-label="Add"
        icon={<Icon family="Feather" name="plus" size={20} color={COLORS.PRIMARY} />}
        onPress={nothing}
      />
    </Shown>
    <Shown as="to invoices, sign of one" row>
      <FrondnoteButton onPress={nothing} />
      <FrondnoteButton disabled />
    </Shown>
    <Shown as="accounts of others" row>
      <FacebookButton title="Continue with Facebook" onPress={nothing} />
      {hasAppleSignIn && <AppleButton height={48} onPress={nothing} />}
    </Shown>
    <Shown as="a title that needs two lines">
      <Button title="Add this plant to my collection and go on looking for others" width={220} onPress={nothing} />
    </Shown>
  </>
)
