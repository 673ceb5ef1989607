import { showAlert } from '../../../device/alert'
import type { LocalFile } from '../../../device/media/filePart'
import { choosePhotos, takePhoto } from '../../../device/media/photos'
import { isAndroid } from '../../../device/platform'
import { t } from '../../../i18n/t.ts'

const tell = (title: string, message?: string) =>
  showAlert({ title, message, buttons: [{ text: t('screen:form:Ok') }] })

type Take = (photos: readonly LocalFile[]) => void
interface Limit {
  readonly most?: number
  /** `take` gets also too many, and keeps what fits; else all have to be chosen again. */
  readonly canBeMore?: boolean
  /** The form that wants them, by `keyOf`: it gets them also if the phone ends the app meanwhile. */
  readonly asker?: string
}

/** Where photos come from. `take` hears of those that were picked; a camera that may not be used says so. */
export function photoSources(take: Take, { most = 1, canBeMore = false, asker }: Limit = {}) {
  const from = (open: () => ReturnType<typeof takePhoto>) => async () => {
    try {
      const photos = await open()
      if (photos === 'denied') tell(t('screen:listing:TakeAPhoto'), t('screen:user:NoCameraOrMic'))
      else if (photos.length > most && !canBeMore) tell(t('screen:listing:TooManyPhotos', { numberOfItems: most }))
      else if (photos.length > 0) take(photos)
    } catch {
      tell(t('screen:form:Error'))
    }
  }
  return {
    camera: { label: t('screen:listing:TakeAPhoto'), onPress: from(() => takePhoto(asker)) },
    library: { label: t('screen:listing:ChooseFromLibraryPhoto'), onPress: from(() => choosePhotos(most, asker)) },
  }
}

/** Asks where photos shall come from, and hands over those that were picked: one, or at most so many. */
export function askForPhotos(
  take: Take,
  { title = t('screen:listing:SelectPhoto'), ...limit }: Limit & { title?: string } = {},
) {
  const { camera, library } = photoSources(take, limit)
  showAlert({
    title,
    buttons: [
      ...[camera, library].map(({ label, onPress }) => ({ text: label, onPress })),
      // Elsewhere a tap beside it does.
      ...(isAndroid ? [] : [{ text: t('screen:form:Cancel'), style: 'cancel' as const }]),
    ],
    cancelable: true,
  })
}
