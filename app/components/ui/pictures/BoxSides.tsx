import Svg, { Path, type SvgProps, Text } from 'react-native-svg'
import { t } from '../../../i18n/t.ts'
import { fontBold, materialTheme } from '../theme.ts'
import { greens } from './greens.ts'

const { PRIMARY } = materialTheme.COLORS
const line = { stroke: PRIMARY, strokeWidth: 2, strokeLinecap: 'round', strokeLinejoin: 'round' } as const

/** Names the sides of a box as a carrier measures them. */
export const BoxSides = (props: SvgProps) => (
  <Svg viewBox="0 0 150 180" {...props}>
    <Path {...line} fill={greens.soft} d="M75 62L116 40V118L75 142Z" />
    <Path {...line} fill={greens.pale} d="M34 40L75 62V142L34 118Z" />
    <Path {...line} fill="#fff" d="M34 40L75 20L116 40L75 62Z" />
    <Path {...line} fill="none" d="M34 128L70 149M116 128L80 149M126 40V118" />
    {sides.map(([side, transform]) => (
      <Text key={side} transform={transform} textAnchor="middle" fontFamily={fontBold} fontSize={10.5} fill={PRIMARY}>
        {t(`screen:listing:EditListingShippingPackageDimensions${side}Label`)}
      </Text>
    ))}
  </Svg>
)

/** Each stands along its edge. */
const sides = [
  ['Length', 'translate(44 152) rotate(30)'],
  ['Width', 'translate(107 152) rotate(-30)'],
  ['Height', 'translate(134 79) rotate(90)'],
] as const
