import { Asset } from 'expo-asset'

const files = {
  ping: require('../../assets/liveping.wav'),
  elevator: require('../../assets/elevator-tone.wav'),
  bell: require('../../assets/achievement-bell.wav'),
  pop: require('../../assets/long-pop.wav'),
}
export type Sound = keyof typeof files

export const fileOf = (sound: Sound) => Asset.fromModule(files[sound])

/** A part of 1: the host goes on talking. */
export const volume = 0.3
