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
    <Text x={11} y={25} fontFamily={fontRegular} fontSize={11} fill="#fff">
      Powered by
    </Text>
    <Text x={81} y={26.5} fontFamily={fontBold} fontSize={18} fill="#fff">
      stripe
    </Text>
  </Svg>
)
