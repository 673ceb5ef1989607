import { useDispatch } from 'react-redux'
import { askForPhotos } from '../../components/ui/photos/photoSources.ts'
import { showAlert } from '../../device/alert'
import { t } from '../../i18n/t.ts'
import { useSelector } from '../../store/hooks.ts'
import { keyOf } from '../../store/submissions.ts'
import { selectCurrentUserId } from '../../store/users/currentUserSelectors.ts'
import { updateUser } from '../../store/users/user.ts'

const supported = ['image/jpeg', 'image/png']

/** Asks where the new profile picture comes from, and saves it. */
export function useNewPicture() {
  const dispatch = useDispatch()
  const userId = useSelector(selectCurrentUserId)

  return () =>
    askForPhotos(
      ([photo]) => {
        if (!photo) return
        if (supported.includes(photo.contentType)) return void dispatch(updateUser({}, photo, true))
        showAlert({
          title: t('screen:home:AlertImageNotSupportedTitle'),
          message: t('screen:home:AlertImageNotSupportedBody', { type: photo.contentType.split('/').at(-1) ?? '' }),
          buttons: [{ text: t('screen:home:AlertImageNotSupportedCTA') }],
        })
      },
      { title: t('screen:user:SelectPhoto'), asker: keyOf(['ProfileModal', { userId }]) },
    )
}
