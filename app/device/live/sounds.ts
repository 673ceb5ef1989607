import { accepted, loadEngine } from './agora.ts'
import { fileOf, type Sound, volume } from './soundFiles.ts'

const ids: Readonly<Record<Sound, number>> = { ping: 1, elevator: 2, bell: 3, pop: 4 }

async function play(sound: Sound) {
  const [engine, { localUri }] = await Promise.all([loadEngine(), fileOf(sound).downloadAsync()])
  const path = decodeURI(localUri!.replace('file://', ''))
  // Once, as it is, for this phone alone.
  accepted(engine.playEffect(ids[sound], path, 0, 1, 0, 100 * volume, false))
}

/** Through the engine of the video call: any other player would end the sound of the show. */
export const playSound = (sound: Sound) => void play(sound).catch(() => {})
