import { useDispatch } from 'react-redux'
import { showAlert } from '../../device/alert'
import { choosePhoto, takePhoto } from '../../device/photos'
import { isAndroid } from '../../device/platform'
import { t } from '../../i18n/t.ts'
import { updateUser } from '../../store/user.ts'

const supported = ['image/jpeg', 'image/png']

const tell = (title: string, message?: string) =>
  showAlert({ title, message, buttons: [{ text: t('screen:form:Ok') }] })

/** Asks where the new profile picture comes from, and saves it. */
export function useNewPicture() {
  const dispatch = useDispatch()

  const pick = async (open: typeof takePhoto) => {
    const photo = await open()
    if (!photo) return
    if (photo === 'denied') return tell(t('screen:listing:TakeAPhoto'), t('screen:user:NoCameraOrMic'))
    if (supported.includes(photo.contentType)) return void dispatch(updateUser({}, photo, true))
    showAlert({
      title: t('screen:home:AlertImageNotSupportedTitle'),
      message: t('screen:home:AlertImageNotSupportedBody', { type: photo.contentType.split('/').at(-1) ?? '' }),
      buttons: [{ text: t('screen:home:AlertImageNotSupportedCTA') }],
    })
  }
  const from = (open: typeof takePhoto) => () => void pick(open).catch(() => tell(t('screen:form:Error')))

  return () =>
    showAlert({
      title: t('screen:user:SelectPhoto'),
      buttons: [
        { text: t('screen:listing:TakeAPhoto'), onPress: from(takePhoto) },
        { text: t('screen:listing:ChooseFromLibraryPhoto'), onPress: from(choosePhoto) },
        // Elsewhere a tap beside it does.
        ...(isAndroid ? [] : [{ text: t('screen:form:Cancel'), style: 'cancel' as const }]),
      ],
      cancelable: true,
    })
}
