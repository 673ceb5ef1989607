import { showAlert } from '../../../device/alert'
import { openAppSettings } from '../../../device/links/appSettings'
import { isCameraDenied, isMicrophoneDenied } from '../../../device/permissions'
import { t } from '../../../i18n/t.ts'

const isDenied = { video: isCameraDenied, audio: isMicrophoneDenied }

/** Whether the app may use these; else it says so, and leads to the settings where that can be changed. */
export async function mayUse(...devices: readonly (keyof typeof isDenied)[]) {
  for (const device of devices)
    if (await isDenied[device]()) {
      tellDenied()
      return false
    }
  return true
}

const tellDenied = () =>
  showAlert({
    title: t('screen:user:NoCameraOrMic'),
    buttons: [
      { text: t('screen:form:Close'), style: 'cancel' },
      ...(openAppSettings ? [{ text: t('screen:user:GoToSettings'), onPress: openAppSettings }] : []),
    ],
  })
