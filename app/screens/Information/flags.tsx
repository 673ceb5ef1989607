import Svg, { Circle, Path, Rect } from 'react-native-svg'

const frame = { width: 28, height: 20, viewBox: '0 0 28 20' }
const edge = <Rect x={0.5} y={0.5} width={27} height={19} rx={2.5} fill="none" stroke="#0002" />

const stars = [2.5, 5, 7.5].flatMap((y, row) => (row % 2 ? [4, 8] : [2.5, 6, 9.5]).map(x => [x, y] as const))

export const UnitedStatesFlag = () => (
  <Svg {...frame}>
    <Rect width={28} height={20} rx={3} fill="#fff" />
    <Path stroke="#c22f45" strokeWidth={1.54} d="M1 .8H27M0 3.85H28M0 6.9H28M0 10H28M0 13.1H28M0 16.15H28M1 19.2H27" />
    <Path fill="#2f3f78" d="M3 0H12V10.8H0V3A3 3 0 0 1 3 0Z" />
    {stars.map(([x, y]) => (
      <Circle key={`${x} ${y}`} cx={x} cy={y} r={0.75} fill="#fff" />
    ))}
    {edge}
  </Svg>
)

export const FrenchFlag = () => (
  <Svg {...frame}>
    <Rect width={28} height={20} rx={3} fill="#fff" />
    <Path fill="#26408f" d="M3 0H9.33V20H3A3 3 0 0 1 0 17V3A3 3 0 0 1 3 0Z" />
    <Path fill="#d8344a" d="M18.67 0H25A3 3 0 0 1 28 3V17A3 3 0 0 1 25 20H18.67Z" />
    {edge}
  </Svg>
)
