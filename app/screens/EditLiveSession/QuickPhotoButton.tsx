import { nanoid } from '@reduxjs/toolkit'
import { useOpenShow } from '../../components/live/channel/useRoom.ts'
import { MaterialIcon } from '../../components/ui/MaterialIcon.tsx'
import { askForPhotos } from '../../components/ui/photos/photoSources.ts'
import { materialTheme } from '../../components/ui/theme.ts'
import type { NewPhoto } from '../../domain/photoSet.ts'
import { t } from '../../i18n/t.ts'
import { keyOf } from '../../store/submissions.ts'
import { FloatingButton } from './FloatingButton.tsx'
import { useHostPaymentSettings } from './HostPaymentSettingsProvider.tsx'

/** A photo first: the form for a new plant opens with it. */
export const QuickPhotoButton = ({ onPhoto }: { onPhoto: (photo: NewPhoto) => void }) => {
  const { withSettingsCheck } = useHostPaymentSettings()
  const { liveId } = useOpenShow()
  const ask = () =>
    askForPhotos(([photo]) => photo && onPhoto(photo), {
      title: t('screen:user:SelectPhoto'),
      asker: keyOf(['EditLiveSession', { liveId, formId: nanoid() }]),
    })
  return (
    <FloatingButton aria-label={t('screen:live:addPhoto')} onPress={() => withSettingsCheck(ask)}>
      <MaterialIcon name="camera-plus" size={24} color={materialTheme.COLORS.PRIMARY} />
    </FloatingButton>
  )
}
