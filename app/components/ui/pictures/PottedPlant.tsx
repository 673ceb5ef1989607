import Svg, { Ellipse, Path, Rect, type SvgProps } from 'react-native-svg'
import { greens } from './greens.ts'
import { Leaf } from './Leaf.tsx'

const { deep, mid, soft, pale } = greens

/** Stands for plants on sale. */
export const PottedPlant = (props: SvgProps) => (
  <Svg viewBox="0 0 140 140" {...props}>
    <Ellipse cx={70} cy={127} rx={40} ry={5} fill={pale} />
    <Path
      d="M70 92V44M70 90C66 76 56 68 44 64M70 90C74 78 84 70 97 68"
      fill="none"
      stroke={deep}
      strokeWidth={2.5}
      strokeLinecap="round"
    />
    <Leaf at={[70, 58]} length={50} halves={[deep, soft]} />
    <Leaf at={[66, 80]} turn={-58} length={46} halves={[mid, pale]} />
    <Leaf at={[74, 80]} turn={58} length={46} halves={[deep, soft]} />
    <Leaf at={[69, 66]} turn={-34} length={40} halves={[deep, soft]} />
    <Leaf at={[71, 66]} turn={34} length={40} halves={[mid, pale]} />
    <Path fill={mid} d="M44 96H96L90 121A8 8 0 0 1 82 127H58A8 8 0 0 1 50 121Z" />
    <Path fill={deep} opacity={0.35} d="M70 96H96L90 121A8 8 0 0 1 82 127H70Z" />
    <Rect x={39} y={86} width={62} height={13} rx={4} fill={deep} />
  </Svg>
)
