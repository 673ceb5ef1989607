import Svg, { Circle, Ellipse, Path, type SvgProps } from 'react-native-svg'
import { materialTheme } from '../theme.ts'

const { COLORS } = materialTheme

interface Drawing {
  readonly width: number
  readonly height: number
  readonly viewBox: string
  readonly color: string
  readonly draw: (color: string) => React.ReactNode
}

const arrow = { width: 12, height: 9, viewBox: '0 0 12 9', color: '#4A90E2' }
const circle = { width: 22, height: 22, viewBox: '0 0 22 22' }

const drawings = {
  downArrow: { ...arrow, draw: color => <Path d="M.5 1h11L6 8.5z" fill={color} /> },
  upArrow: { ...arrow, draw: color => <Path d="M11.5 8H.5L6 .5z" fill={color} /> },
  deleteCircle: {
    ...circle,
    color: '#E02020',
    draw: color => (
      <>
        <Circle cx={11} cy={11} r={10} fill={color} />
        <Path d="M6.5 11h9" stroke={COLORS.WHITE} strokeWidth={2} strokeLinecap="round" />
      </>
    ),
  },
  searchBoxIcon: {
    width: 18,
    height: 16,
    viewBox: '0 0 18 16',
    color: '#0575E6',
    draw: color => (
      <>
        <Ellipse cx={7.5} cy={6.75} rx={6.25} ry={5.75} stroke={color} strokeWidth={1.75} />
        <Path d="M12.25 11 16.5 15" stroke={color} strokeWidth={1.75} strokeLinecap="round" />
      </>
    ),
  },
  addCircle: {
    ...circle,
    color: '#0575E6',
    draw: color => (
      <>
        <Circle cx={11} cy={11} r={10} stroke={color} strokeWidth={1.5} />
        <Path d="M6.5 11h9M11 6.5v9" stroke={color} strokeWidth={1.5} strokeLinecap="round" />
      </>
    ),
  },
  closeCircle: {
    width: 24,
    height: 20,
    viewBox: '0 0 23 23',
    color: '#0575E6',
    draw: color => (
      <>
        <Circle cx={11.5} cy={11.5} r={10.5} stroke={color} strokeWidth={1.5} />
        <Path d="m8 8 7 7m0-7-7 7" stroke={color} strokeWidth={1.5} strokeLinecap="round" />
      </>
    ),
  },
} satisfies Record<string, Drawing>

interface Props extends SvgProps {
  name: keyof typeof drawings
  fill?: string
}

/** What lists to choose from are marked with. */
export const SelectListIcons = ({ name, fill, ...rest }: Props) => {
  const { color, draw, ...box }: Drawing = drawings[name]
  return (
    <Svg x={0} y={0} fill="none" pointerEvents="none" {...box} {...rest}>
      {draw(fill ?? color)}
    </Svg>
  )
}
