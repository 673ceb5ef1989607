import Svg, { Ellipse, Path, type SvgProps } from 'react-native-svg'
import { greens } from './greens.ts'
import { Leaf } from './Leaf.tsx'

const { deep, mid, soft, pale } = greens
const card = { front: '#d9b98c', side: '#bf9a68', inside: '#8f7049' }

/** The box that suits a plant: long and slender, and just as wide as its leaves. */
export const PlantBox = (props: SvgProps) => (
  <Svg viewBox="0 0 150 180" {...props}>
    <Ellipse cx={74} cy={168} rx={52} ry={6} fill={pale} />
    <Path fill={card.inside} d="M44 58L82 50L106 60L68 70Z" />
    <Leaf at={[74, 62]} turn={-24} length={44} halves={[mid, soft]} />
    <Leaf at={[76, 62]} turn={24} length={44} halves={[deep, mid]} />
    <Leaf at={[75, 64]} length={50} halves={[deep, soft]} />
    <Path fill={card.front} d="M44 58L68 70V168L44 154Z" />
    <Path fill={card.side} d="M68 70L106 60V156L68 168Z" />
    <Path fill={card.front} d="M44 58L68 70L52 82L28 68ZM106 60L68 70L84 84L122 72Z" />
  </Svg>
)
