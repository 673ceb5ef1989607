import { Image } from 'expo-image'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useDispatch } from 'react-redux'
import { AppText } from '../../components/AppText.tsx'
import { Button } from '../../components/Button.tsx'
import { ErrorBanner } from '../../components/ErrorBanner.tsx'
import { useErrorInView } from '../../components/form/useErrorInView.ts'
import { HighlightedTitle } from '../../components/HighlightedTitle.tsx'
import { Icon } from '../../components/Icon.tsx'
import { ScreenFrame } from '../../components/ScreenFrame.tsx'
import { BASE } from '../../components/theme.ts'
import { WarningIcon } from '../../components/WarningIcon.tsx'
import { choosePhoto } from '../../device/photos'
import { t } from '../../i18n/t.ts'
import type { RouteParams } from '../../navigation/routes.ts'
import { goBackNavigation } from '../../navigation/service.ts'
import { uploadIdentityDocument } from '../../store/payoutAccount.ts'
import { documentTexts } from './documentTexts.ts'

type Photo = NonNullable<Awaited<ReturnType<typeof choosePhoto>>>

interface Props {
  route: { params?: RouteParams['SelectIdentityDocument'] }
  navigation: { readonly isFocused: () => boolean }
}

/** Takes a photo of an identity document, or of a proof of address, and hands back the payment provider's id of it. */
export const SelectIdentityDocumentScreen = ({ route, navigation }: Props) => {
  const dispatch = useDispatch()
  const { type, setStripeFileToken } = route.params ?? {}
  const { title, description, warning } = documentTexts(type === 'cni')
  const [photo, setPhoto] = useState<Photo>()
  const [step, setStep] = useState<'sending' | 'failed'>()
  const scroll = useErrorInView(step === 'failed')

  const choose = async () => {
    const chosen = await choosePhoto()
    if (!chosen) return
    setPhoto(chosen)
    setStep(undefined)
  }
  const save = () => {
    if (!photo) return
    setStep('sending')
    dispatch(
      uploadIdentityDocument(photo, id => {
        if (!id) return setStep('failed')
        // Whoever has left the page meanwhile gave the photo up.
        if (!navigation.isFocused()) return
        setStripeFileToken?.(id)
        goBackNavigation()
      }),
    )
  }

  return (
    <ScreenFrame
      back
      scroll={{ ref: scroll }}
      contentStyle={styles.page}
      footer={<Button title={t('screen:form:Save')} disabled={!photo} loading={step === 'sending'} onPress={save} />}
    >
      <HighlightedTitle>{title}</HighlightedTitle>
      <AppText p>{description}</AppText>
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
        onPress={choose}
      />
      {photo && <Image source={photo.uri} contentFit="contain" style={styles.photo} />}
      {step === 'failed' && <ErrorBanner icon={<WarningIcon />} text={t('screen:form:Error')} />}
    </ScreenFrame>
  )
}

const styles = StyleSheet.create({
  page: { gap: BASE },
  warning: { flexDirection: 'row', alignItems: 'center', gap: BASE / 2 },
  text: { flex: 1 },
  photo: { height: 300 - 2 * BASE },
})
