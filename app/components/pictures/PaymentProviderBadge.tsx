import Svg, { Rect, type SvgProps, Text } from 'react-native-svg'
import { fontBold, fontRegular } from '../theme.ts'

const slate = '#32364E'

/** Says who handles the money; it stands below whatever asks for card or bank details. */
export const PaymentProviderBadge = (props: SvgProps) => (
  <Svg
    role="img"
    aria-label="Powered by Stripe"
    width={1200}
    height={800}
    viewBox="-22.35 -10.25 193.7 61.5"
    {...props}
  >
    <Rect width={149} height={41} rx={6} fill={slate} />
    <Text x={10} y={25} fontFamily={fontRegular} fontSize={12} fill="#fff">
      Powered by
    </Text>
    <Text x={82} y={26.5} fontFamily={fontBold} fontSize={19} fill="#fff">
      stripe
    </Text>
  </Svg>
)
