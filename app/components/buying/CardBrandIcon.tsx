import Svg, { type SvgProps } from 'react-native-svg'
import { type CardBrand, cardMarks } from '../ui/pictures/cardMarks.tsx'

const isKnown = (name?: string): name is CardBrand => Object.hasOwn(cardMarks, name ?? '')

/** The logo of a kind of card. */
export const CardBrandIcon = ({ name, ...rest }: SvgProps & { name?: string }) => (
  <Svg aria-hidden width={40} height={23} viewBox="0 0 40 23" {...rest}>
    {cardMarks[isKnown(name) ? name : 'mastercard']}
  </Svg>
)
