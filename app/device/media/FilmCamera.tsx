import { Camera, CameraView } from 'expo-camera'
import { useEffect, useEffectEvent, useRef } from 'react'
import { StyleSheet } from 'react-native'
import type { LocalFile } from './filePart'

export interface FilmCameraProps {
  isFront: boolean
  hasSound: boolean
  /** It films for as long as this holds. */
  isFilming: boolean
  onReady: () => void
  /** Nothing where it was too short to film anything. */
  onFilm: (film?: LocalFile) => void
}

/** What the person allows: without the microphone, films are silent. */
export async function askToFilm() {
  const camera = await Camera.requestCameraPermissionsAsync()
  const microphone = await Camera.requestMicrophonePermissionsAsync()
  return { canFilm: camera.granted, hasSound: microphone.granted }
}

/** What the camera sees, and a film of it. Five megabits a second are enough for a plant, and for a slow connection. */
export const FilmCamera = ({ isFront, hasSound, isFilming, onReady, onFilm }: FilmCameraProps) => {
  const view = useRef<CameraView>(null)
  const tell = useEffectEvent(onFilm)
  useEffect(() => {
    const camera = view.current
    if (!isFilming || !camera) return
    // Not every phone plays what iPhones film by themselves.
    camera.recordAsync({ codec: 'avc1' }).then(
      film => tell(film && { uri: film.uri, fileName: 'review.mp4', contentType: 'video/mp4' }),
      () => tell(),
    )
    return () => camera.stopRecording()
  }, [isFilming])
  return (
    <CameraView
      ref={view}
      mode="video"
      facing={isFront ? 'front' : 'back'}
      mute={!hasSound}
      videoQuality="720p"
      videoBitrate={5_000_000}
      style={StyleSheet.absoluteFill}
      onCameraReady={onReady}
    />
  )
}
