import { copyFileSync } from 'node:fs'
import type { Device, Natives } from '../device.ts'

interface Manipulator {
  readonly Context: new (photo: string) => object
  readonly Image: new (photo: string) => object
}
/** What every photo becomes that is made smaller. */
const small = new URL('../../../app/assets/favicon.png', import.meta.url)

export function photos({ platform, presented, setup }: Device): Natives {
  const { photo, choice, photoOfLastRun, hasNoWayBack, denies } = setup
  let copies = 0
  /** Whatever is picked is copied each time. */
  const pickFrom = (photo?: string) => async () => ({
    canceled: !photo,
    assets: photo
      ? [{ uri: `${photo}?${copies++}.png`, width: 100, height: 100, type: 'image', mimeType: 'image/png' }]
      : null,
  })
  const never = () => new Promise<never>(() => {})
  async function pick() {
    const page = {}
    if (hasNoWayBack || !presented.presentOnTop(page)) return never()
    await choice
    // It is still there when the app hears of the photo.
    presented.dismiss(page)
    return pickFrom(photo)()
  }
  const granted = !denies?.includes('camera')
  return {
    ExponentImagePicker: {
      launchImageLibraryAsync: pick,
      launchCameraAsync: pick,
      ...(platform === 'android' && {
        getPendingResultAsync: photoOfLastRun ? pickFrom(photoOfLastRun) : async () => null,
      }),
      requestCameraPermissionsAsync: async () => ({ granted, status: granted ? 'granted' : 'denied' }),
    },
    ExpoImageManipulator: {
      manipulate(this: Manipulator, photo: string, { maxWidth }: { readonly maxWidth: number }) {
        const image = Object.assign(new this.Image(photo), { width: maxWidth, height: 100 })
        return Object.assign(new this.Context(photo), { renderAsync: async () => image })
      },
    },
    'ExpoImageManipulator.Image': {
      async saveAsync(this: { readonly madeFrom: readonly [string] }) {
        const uri = `${this.madeFrom[0].split('?')[0]}.small`
        copyFileSync(small, new URL(uri))
        return { uri }
      },
    },
  }
}
