import Svg, { Path, type SvgProps } from 'react-native-svg'
import { greens } from './greens.ts'

export const leaves = [
  [greens.deep, 'M173 280C148 234 112 202 70 184C58 122 68 58 94 2C97 108 132 202 173 280Z'],
  [greens.pale, 'M99 2C178 56 216 164 183 284C141 200 105 108 99 2Z'],
  [greens.soft, 'M196 283C197 190 256 116 365 100C318 178 256 234 196 283Z'],
  [greens.mid, 'M369 104C374 218 298 292 200 288C264 240 324 182 369 104Z'],
  [greens.pale, 'M167 288C94 288 32 252 3 166C76 182 136 224 167 288Z'],
] as const

export const AppLogo = (props: SvgProps) => (
  <Svg viewBox="0 0 371.7 288" {...props}>
    {leaves.map(([fill, outline]) => (
      <Path key={outline} fill={fill} d={outline} />
    ))}
  </Svg>
)
