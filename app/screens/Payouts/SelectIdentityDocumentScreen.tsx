import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useEffect, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useDispatch } from 'react-redux'
import { Button } from '../../components/ui/Button.tsx'
import { ErrorBanner } from '../../components/ui/ErrorBanner.tsx'
import { useErrorInView } from '../../components/ui/form/useErrorInView.ts'
import { useQuestionOnLeaving } from '../../components/ui/form/useQuestionOnLeaving.ts'
import { useOnceInFront } from '../../components/ui/hooks/useOnceInFront.ts'
import { Icon } from '../../components/ui/Icon.tsx'
import { leave } from '../../components/ui/page/leave.ts'
import { ScreenFrame } from '../../components/ui/page/ScreenFrame.tsx'
import type { BottomSheetHandle } from '../../components/ui/sheets/BottomSheet.tsx'
import { InformationSheet } from '../../components/ui/sheets/InformationSheet.tsx'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { HighlightedTitle } from '../../components/ui/text/HighlightedTitle.tsx'
import { BASE } from '../../components/ui/theme.ts'
import { WarningIcon } from '../../components/ui/WarningIcon.tsx'
import { type LocalFile, removeCopy } from '../../device/media/filePart'
import { choosePhotos } from '../../device/media/photos'
import { t } from '../../i18n/t.ts'
import type { RouteParams } from '../../navigation/routes.ts'
import { uploadIdentityDocument } from '../../store/selling/payoutAccount.ts'
import { ChosenPhoto } from './ChosenPhoto.tsx'
import { documentTexts } from './documentTexts.ts'

interface Props {
  route: { params?: RouteParams['SelectIdentityDocument'] }
}

/** Takes a photo of an identity document, or of a proof of address, and hands back the payment provider's id of it. */
export const SelectIdentityDocumentScreen = ({ route }: Props) => {
  const dispatch = useDispatch()
  const { type, setStripeFileToken } = route.params ?? {}
  const { title, description, warning } = documentTexts(type === 'cni')
  const [photo, setPhoto] = useState<LocalFile>()
  const [step, setStep] = useState<'sending' | 'failed'>()
  const [fileId, setFileId] = useState<string>()
  const scroll = useErrorInView(step === 'failed')

  // Nobody needs it here once it was sent, or another one was taken.
  const uri = photo?.uri
  useEffect(() => (uri ? () => removeCopy(uri) : undefined), [uri])

  const explanation = useRef<BottomSheetHandle>(null)
  useFocusEffect(useCallback(() => explanation.current?.open(), []))

  const choose = (chosen?: LocalFile) => {
    setPhoto(chosen)
    setStep(undefined)
  }
  const save = () => {
    if (!photo) return
    setStep('sending')
    dispatch(uploadIdentityDocument(photo, id => (id ? setFileId(id) : setStep('failed'))))
  }
  useQuestionOnLeaving(photo !== undefined && fileId === undefined, {
    title: t('screen:form:DoYouWantToSaveYourEdits'),
    message: t('screen:form:DoYouWantToSaveYourEditsWarning'),
    other: { text: t('screen:form:Save'), onPress: save },
  })

  useOnceInFront(fileId !== undefined, () => {
    setStripeFileToken?.(fileId ?? '')
    leave()
  })

  return (
    <>
      <ScreenFrame
        back
        scroll={{ ref: scroll }}
        contentStyle={styles.page}
        footer={<Button title={t('screen:form:Save')} disabled={!photo} loading={step === 'sending'} onPress={save} />}
      >
        <HighlightedTitle>{title}</HighlightedTitle>
        <AppText p>
          {description.map((text, place) => (
            <AppText key={place} p bold={place % 2 === 1}>
              {text}
            </AppText>
          ))}
        </AppText>
        <View style={styles.warning}>
          <Icon family="Feather" name="alert-triangle" size={20} />
          <AppText muted style={styles.text}>
            {warning}
          </AppText>
        </View>
        <Button
          secondary
          width={200}
          title={t('screen:form:UploadImage')}
          icon={<Icon family="Feather" name="upload" size={18} />}
          disabled={step === 'sending'}
          onPress={async () => {
            const [chosen] = await choosePhotos()
            if (chosen) choose(chosen)
          }}
        />
        {photo && <ChosenPhoto uri={photo.uri} disabled={step === 'sending'} onRemove={() => choose()} />}
        {step === 'failed' && <ErrorBanner icon={<WarningIcon />} text={t('screen:form:Error')} />}
      </ScreenFrame>
      <InformationSheet
        sheet={explanation}
        title={t('screen:user:SafePlaceTitle')}
        information={t('screen:user:SafePlaceDescription')}
        closeButtonText={t('screen:form:Next').toUpperCase()}
      />
    </>
  )
}

const styles = StyleSheet.create({
  page: { gap: BASE },
  warning: { flexDirection: 'row', alignItems: 'center', gap: BASE / 2 },
  text: { flex: 1 },
})
