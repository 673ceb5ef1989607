import type { Device, Natives } from '../device.ts'

export interface Film {
  readonly address: string
  /** It has played to its end. */
  readonly end: () => void
  /** It cannot be had any more. */
  readonly fail: () => void
}
interface Player {
  readonly madeFrom: readonly { readonly uri: string }[]
  source?: { readonly uri: string }
  status?: string
  emit: (event: string) => void
}

export const films = ({ films, engine }: Device): Natives => ({
  'ExpoVideo.VideoPlayer': {
    play(this: Player) {
      const { uri: address } = this.source ?? this.madeFrom[0]!
      const end = () => engine.later(() => this.emit('playToEnd'))
      const fail = () => {
        this.status = 'error'
        films.delete(this)
        engine.later(() => this.emit('statusChange'))
      }
      // One that has failed stays so until it is handed a film again.
      if (this.status !== 'error') films.set(this, { address, end, fail })
    },
    pause(this: Player) {
      films.delete(this)
    },
    async replaceAsync(this: Player, source: { readonly uri: string }) {
      this.source = source
      this.status = 'readyToPlay'
    },
  },
})
