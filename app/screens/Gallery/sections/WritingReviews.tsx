import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { FilmStep } from '../../../components/orders/FilmStep.tsx'
import { PhotoField } from '../../../components/orders/PhotoField.tsx'
import { ReviewThankYou } from '../../../components/orders/ReviewThankYou.tsx'
import { StarInput } from '../../../components/orders/StarInput.tsx'
import { UploadVeil } from '../../../components/orders/UploadVeil.tsx'
import type { LocalFile } from '../../../device/media/filePart'
import { settings } from '../../../settings.ts'
import { Shown } from '../Shown.tsx'

const media = `${settings.webBaseUrl}/services/media/reviews`
const plant: LocalFile = { uri: `${media}/photo.png`, fileName: 'photo.png', contentType: 'image/png' }
const filmed: LocalFile = { uri: `${media}/film.mp4`, fileName: 'film.mp4', contentType: 'video/mp4' }
const nothing = () => {}

export const WritingReviews = () => {
  const [stars, setStars] = useState(3)
  const [photo, setPhoto] = useState<LocalFile | undefined>(plant)
  const [film, setFilm] = useState<LocalFile>()
  return (
    <>
      <Shown as="StarInput">
        <StarInput
          name="stars"
          label="Rate your experience"
          value={stars}
          onChangeValue={(_, next) => setStars(next)}
        />
      </Shown>
      <Shown as="PhotoField: with a photo">
        <PhotoField label="A photo of your plant" photo={photo} onChange={setPhoto} />
      </Shown>
      <Shown as="FilmStep: on iPhones only">
        <FilmStep film={film} onFilm={setFilm} />
      </Shown>
      <Shown as="ReviewThankYou: with what can be shared">
        <ReviewThankYou film={filmed} photo={plant} close={nothing} />
      </Shown>
      <Shown as="UploadVeil">
        <View style={styles.veiled}>
          <UploadVeil />
        </View>
      </Shown>
    </>
  )
}

const styles = StyleSheet.create({ veiled: { height: 200 } })
