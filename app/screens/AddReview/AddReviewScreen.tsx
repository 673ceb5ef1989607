import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { NotNow } from '../../components/orders/NotNow.tsx'
import { PhotoField } from '../../components/orders/PhotoField.tsx'
import { ReviewThankYou } from '../../components/orders/ReviewThankYou.tsx'
import { StarInput } from '../../components/orders/StarInput.tsx'
import { UploadVeil } from '../../components/orders/UploadVeil.tsx'
import type { OrderProps } from '../../components/orders/useOrder.ts'
import { useParties } from '../../components/orders/useParties.ts'
import { Button } from '../../components/ui/Button.tsx'
import { ErrorBanner } from '../../components/ui/ErrorBanner.tsx'
import { doneBar } from '../../components/ui/form/doneBar.ts'
import { FormInput } from '../../components/ui/form/FormInput.tsx'
import { useErrorInView } from '../../components/ui/form/useErrorInView.ts'
import { useKeptForm } from '../../components/ui/form/useKeptForm.ts'
import { useSave } from '../../components/ui/form/useSave.ts'
import { leave } from '../../components/ui/page/leave.ts'
import { onDemand } from '../../components/ui/page/onDemand.tsx'
import { ScreenFrame } from '../../components/ui/page/ScreenFrame.tsx'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
import { WarningIcon } from '../../components/ui/WarningIcon.tsx'
import type { LocalFile } from '../../device/media/filePart'
import { isAndroid } from '../../device/platform'
import { mayReview } from '../../domain/orders/orderGoals.ts'
import { yup } from '../../domain/schema.ts'
import { label, t } from '../../i18n/t.ts'
import { reviewForm, sendReview } from '../../store/orders/reviews.ts'
import { keyOf } from '../../store/submissions.ts'

/** Only iPhones film. */
const FilmStep = onDemand(async () => (await import('../../components/orders/FilmStep.tsx')).FilmStep)

const rules = yup.object({
  reviewRating: yup.number().required(),
  reviewContent: yup.string().trim().required(t('screen:reviews:ReviewFormreviewRatingRequired')),
  photo: yup.mixed<LocalFile>(),
  video: yup.mixed<LocalFile>(),
})
interface Values {
  readonly reviewRating: number
  readonly reviewContent: string
  readonly photo?: LocalFile
  readonly video?: LocalFile
}
const initial: Values = { reviewRating: 3, reviewContent: '' }

/** One side of an order says what it thinks of the other; buyers can show their plant. */
export const AddReviewScreen = (known: OrderProps) => {
  const { order, role } = known
  const { _id: bookingId, attributes, listingTitle } = order
  const { other } = useParties(known)
  const { starVouchPhotoUrl, starVouchVideoUrl } = attributes.metadata ?? {}
  const isBuyer = role === 'customer'
  const hasFilmStep = isBuyer && !isAndroid && !starVouchVideoUrl
  const route = reviewForm(bookingId)
  const form = useKeptForm(route, { schema: rules, initial })
  const { photo, video } = form.values
  const [isFilming, setIsFilming] = useState(false)
  const { send, isLoading, error, isSaved } = useSave(route, bookingId)
  const scroll = useErrorInView(error)

  if (isSaved)
    return (
      <ScreenFrame isBelowHeader>
        {/* Other phones share no files. */}
        <ReviewThankYou {...(hasFilmStep && { film: video, photo })} close={leave} />
      </ScreenFrame>
    )
  // What is written stays, whatever becomes of the order meanwhile.
  if (!isLoading && form.changes === 0 && !mayReview(order, role))
    return (
      <NotNow
        bookingId={bookingId}
        title={t('screen:reviews:NoReview')}
        text={t('screen:reviews:NoReviewExplanation')}
      />
    )

  const submit = form.submit(({ photo, video, ...review }) => {
    if (hasFilmStep && !isFilming) setIsFilming(true)
    else send(sendReview({ bookingId, role, ...review, media: { photo, video } }))
  })
  return (
    <View style={styles.screen}>
      <ScreenFrame isBelowHeader scroll={{ ref: scroll, bar: doneBar }} contentStyle={styles.page}>
        {isFilming ? (
          <FilmStep film={video} onFilm={film => form.change('video', film)} />
        ) : (
          <>
            <AppText h5 bold role="heading" aria-level={1}>
              {t('screen:reviews:AddReviewLabel')}
            </AppText>
            <AppText bold color={materialTheme.COLORS.PRIMARY}>
              {[listingTitle, other.firstName].filter(Boolean).join(' • ')}
            </AppText>
            <AppText p>{t('screen:reviews:ReviewModaldescription')}</AppText>
            <View style={styles.divider} />
            <StarInput
              {...form.value('reviewRating')}
              label={t('screen:reviews:ReviewFormreviewRatingLabel')}
              disabled={isLoading}
            />
            <FormInput
              {...form.text('reviewContent')}
              label={t('screen:reviews:DescribeYourExperience')}
              placeholder={t('screen:reviews:ReviewFormreviewContentPlaceholder')}
              textContentType="textarea"
              disabled={isLoading}
            />
            {isBuyer && !starVouchPhotoUrl && (
              <PhotoField
                label={t('screen:starVouch:ReviewFormPhotoLabel')}
                photo={photo}
                disabled={isLoading}
                asker={keyOf(route)}
                onChange={chosen => form.change('photo', chosen)}
              />
            )}
          </>
        )}
        {error && <ErrorBanner icon={<WarningIcon />} text={label(error.message ?? 'screen:form:Error')} />}
        <Button
          title={t(
            isFilming && !video
              ? 'screen:starVouch:ReviewFormReviewSubmitWithoutVideo'
              : 'screen:reviews:ReviewFormreviewSubmit',
          )}
          loading={isLoading}
          onPress={submit}
        />
        {isFilming && (
          <Button clear title={t('screen:form:Back')} disabled={isLoading} onPress={() => setIsFilming(false)} />
        )}
      </ScreenFrame>
      {isFilming && isLoading && <UploadVeil />}
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  page: { gap: BASE },
  divider: { height: StyleSheet.hairlineWidth, backgroundColor: materialTheme.COLORS.INPUT },
})
