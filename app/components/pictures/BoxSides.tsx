import Svg, { Path, type SvgProps, Text } from 'react-native-svg'
import { t } from '../../i18n/t.ts'
import { fontBold, materialTheme } from '../theme.ts'
import { greens } from './greens.ts'

const { PRIMARY } = materialTheme.COLORS

/** Names the sides of a box as a carrier measures them. */
export const BoxSides = (props: SvgProps) => (
  <Svg viewBox="0 0 150 180" {...props}>
    <Path
      fill={greens.pale}
      stroke={PRIMARY}
      strokeWidth={2}
      strokeLinejoin="round"
      d="M40 50L84 30L118 46V136L74 156L40 140Z"
    />
    <Path fill="none" stroke={PRIMARY} strokeWidth={2} strokeLinejoin="round" d="M40 50L74 66L118 46M74 66V156" />
    {sides.map(([side, x, y]) => (
      <Text key={side} x={x} y={y} textAnchor="middle" fontFamily={fontBold} fontSize={11} fill={PRIMARY}>
        {t(`screen:listing:EditListingShippingPackageDimensions${side}Label`)}
      </Text>
    ))}
  </Svg>
)

const sides = [
  ['Length', 75, 20],
  ['Width', 75, 175],
  ['Height', 75, 100],
] as const
