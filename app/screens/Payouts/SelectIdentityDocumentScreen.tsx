import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useDispatch } from 'react-redux'
import { AppText } from '../../components/AppText.tsx'
import type { BottomSheetHandle } from '../../components/BottomSheet.tsx'
import { Button } from '../../components/Button.tsx'
import { ErrorBanner } from '../../components/ErrorBanner.tsx'
import { useErrorInView } from '../../components/form/useErrorInView.ts'
import { useQuestionOnLeaving } from '../../components/form/useQuestionOnLeaving.ts'
import { HighlightedTitle } from '../../components/HighlightedTitle.tsx'
import { Icon } from '../../components/Icon.tsx'
import { InformationSheet } from '../../components/InformationSheet.tsx'
import { leave } from '../../components/leave.ts'
import { ScreenFrame } from '../../components/ScreenFrame.tsx'
import { BASE } from '../../components/theme.ts'
import { useOnceInFront } from '../../components/useOnceInFront.ts'
import { WarningIcon } from '../../components/WarningIcon.tsx'
import type { LocalFile } from '../../device/filePart'
import { choosePhotos } from '../../device/photos'
import { t } from '../../i18n/t.ts'
import type { RouteParams } from '../../navigation/routes.ts'
import { uploadIdentityDocument } from '../../store/payoutAccount.ts'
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
