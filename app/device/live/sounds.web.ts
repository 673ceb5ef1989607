import { fileOf, type Sound, volume } from './soundFiles.ts'

export function playSound(sound: Sound) {
  // Before the first touch of a page, browsers play nothing.
  Object.assign(new Audio(fileOf(sound).uri), { volume })
    .play()
    .catch(() => {})
}
