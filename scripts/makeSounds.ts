// Makes the short sounds of live shows: run it by hand when one of them is to change.
import { writeFileSync } from 'node:fs'

const rate = 22_050

interface Tone {
  /** Seconds. */
  readonly at: number
  readonly lasts: number
  /** In hertz; the second one is reached on the way. */
  readonly pitch: readonly [from: number, to?: number]
  /** How loud its overtones are, each beside the first. */
  readonly overtones?: readonly number[]
}

/** A bell's overtones fade sooner than its tone. */
function hear({ at, lasts, pitch: [from, to = from], overtones = [] }: Tone, time: number) {
  const since = time - at
  if (since < 0 || since > lasts) return 0
  const part = since / lasts
  const turns = from * since + ((to - from) * since * part) / 2
  const strike = Math.min(since / 0.004, 1)
  return [1, ...overtones].reduce(
    (sum, loud, place) =>
      sum + loud * Math.sin(2 * Math.PI * turns * (place + 1)) * strike * Math.exp(-5 * part * (place + 1)),
    0,
  )
}

function make(name: string, tones: readonly Tone[]) {
  const length = Math.round(rate * Math.max(...tones.map(({ at, lasts }) => at + lasts)))
  const wave = Array.from({ length }, (_, place) => tones.reduce((sum, tone) => sum + hear(tone, place / rate), 0))
  const loudest = Math.max(...wave.map(Math.abs))
  const file = Buffer.alloc(44 + 2 * length)
  file.write('RIFF')
  file.writeUInt32LE(36 + 2 * length, 4)
  file.write('WAVEfmt ', 8)
  file.writeUInt32LE(16, 16)
  // Plain samples, one channel.
  file.writeUInt16LE(1, 20)
  file.writeUInt16LE(1, 22)
  file.writeUInt32LE(rate, 24)
  file.writeUInt32LE(2 * rate, 28)
  file.writeUInt16LE(2, 32)
  file.writeUInt16LE(16, 34)
  file.write('data', 36)
  file.writeUInt32LE(2 * length, 40)
  wave.forEach((value, place) => file.writeInt16LE(Math.round((value / loudest) * 0.8 * 32_767), 44 + 2 * place))
  writeFileSync(`app/assets/${name}.wav`, file)
}

const bell = [0.4, 0.15, 0.08]
const [c5, e5, g5, c6] = [523.25, 659.26, 783.99, 1046.5]

make('liveping', [{ at: 0, lasts: 0.5, pitch: [1318.5], overtones: [0.25] }])
make('elevator-tone', [
  { at: 0, lasts: 0.9, pitch: [e5], overtones: bell },
  { at: 0.35, lasts: 1, pitch: [c5], overtones: bell },
])
make(
  'achievement-bell',
  [c5, e5, g5, c6].map((pitch, place) => ({ at: place * 0.11, lasts: 1, pitch: [pitch], overtones: bell })),
)
make('long-pop', [{ at: 0, lasts: 0.28, pitch: [260, 900] }])
