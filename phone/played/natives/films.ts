import type { Device, Natives } from '../device.ts'

export interface Film {
  readonly address: string
  /** It has played to its end. */
  readonly end: () => void
}
interface Player {
  readonly madeFrom: readonly { readonly uri: string }[]
  source?: { readonly uri: string }
  emit: (event: string) => void
}

export const films = ({ films, engine }: Device): Natives => ({
  'ExpoVideo.VideoPlayer': {
    play(this: Player) {
      const { uri: address } = this.source ?? this.madeFrom[0]!
      films.set(this, { address, end: () => engine.later(() => this.emit('playToEnd')) })
    },
    pause(this: Player) {
      films.delete(this)
    },
    async replaceAsync(this: Player, source: { readonly uri: string }) {
      this.source = source
    },
  },
})
