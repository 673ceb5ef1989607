import Svg, { Path, type SvgProps } from 'react-native-svg'

export const leaves = [
  ['#416443', 'M173 280C148 234 112 202 70 184C58 122 68 58 94 2C97 108 132 202 173 280Z'],
  ['#d9e9cf', 'M99 2C178 56 216 164 183 284C141 200 105 108 99 2Z'],
  ['#8cb18e', 'M196 283C197 190 256 116 365 100C318 178 256 234 196 283Z'],
  ['#68936b', 'M369 104C374 218 298 292 200 288C264 240 324 182 369 104Z'],
  ['#d9e9cf', 'M167 288C94 288 32 252 3 166C76 182 136 224 167 288Z'],
] as const

export const AppLogo = (props: SvgProps) => (
  <Svg viewBox="0 0 371.7 288" {...props}>
    {leaves.map(([fill, outline]) => (
      <Path key={outline} fill={fill} d={outline} />
    ))}
  </Svg>
)
