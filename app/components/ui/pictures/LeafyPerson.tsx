import Svg, { Circle, Path, type SvgProps } from 'react-native-svg'
import { greens } from './greens.ts'
import { Leaf } from './Leaf.tsx'

const { deep, mid, soft, pale } = greens

/** Stands for the person's own profile. */
export const LeafyPerson = (props: SvgProps) => (
  <Svg viewBox="0 0 140 140" {...props}>
    <Circle cx={70} cy={70} r={60} fill={pale} />
    <Path fill={deep} d="M34 118C41 103 53 96 70 96S99 103 106 118A60 60 0 0 1 34 118Z" />
    <Path fill="#e8c9a8" d="M62 78H78V97A8 8 0 0 1 62 97Z" />
    <Circle cx={70} cy={62} r={23} fill="#f3dcc2" />
    <Path
      d="M59 66Q62 69 65 66M75 66Q78 69 81 66M64 75Q70 80.5 76 75"
      fill="none"
      stroke={deep}
      strokeWidth={2}
      strokeLinecap="round"
    />
    <Leaf at={[70, 52]} turn={-78} length={36} halves={[deep, mid]} />
    <Leaf at={[70, 52]} turn={78} length={36} halves={[mid, deep]} />
    <Leaf at={[70, 52]} turn={-42} length={37} halves={[mid, soft]} />
    <Leaf at={[70, 52]} turn={42} length={37} halves={[soft, mid]} />
    <Leaf at={[70, 52]} length={38} halves={[deep, soft]} />
  </Svg>
)
