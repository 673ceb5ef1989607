/*
 * Shows the camera in a video element and records it while `isFilming` holds. One effect obtains
 * the stream and puts it into state; the other needs that stream to start a recorder. Stopping
 * happens in the cleanup, and the film then reaches `onFilm` as an object URL.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import type { FilmCameraProps } from './FilmCamera.tsx'

/** Browsers ask by themselves, once the camera is used. */
export const askToFilm = async () => ({ canFilm: 'mediaDevices' in navigator, hasSound: true })

export const FilmCamera = ({ isFront, hasSound, isFilming, onReady, onFilm }: FilmCameraProps) => {
  const view = useRef<HTMLVideoElement>(null)
  const [stream, setStream] = useState<MediaStream>()
  const tellReady = useEffectEvent(onReady)
  const tellFilm = useEffectEvent(onFilm)

  useEffect(() => {
    const facingMode = isFront ? 'user' : 'environment'
    const asked = navigator.mediaDevices.getUserMedia({ video: { facingMode }, audio: hasSound })
    asked.then(
      found => {
        // Permission may come after the component has gone; the cleanup below then stops the
        // stream.
        if (!view.current) return
        view.current.srcObject = found
        setStream(found)
        tellReady()
      },
      () => {},
    )
    // Goes through the promise, so that a stream granted late is stopped too and the camera does
    // not stay on.
    return () => void asked.then(found => found.getTracks().forEach(track => track.stop())).catch(() => {})
  }, [isFront, hasSound])

  useEffect(() => {
    if (!isFilming || !stream) return
    const recorder = new MediaRecorder(stream)
    recorder.addEventListener('dataavailable', ({ data }) =>
      tellFilm(
        data.size > 0
          ? { uri: URL.createObjectURL(data), fileName: 'review.mp4', contentType: 'video/mp4' }
          : undefined,
      ),
    )
    // Without a time slice the data comes in one piece on stopping, so a take is told once.
    recorder.start()
    return () => recorder.stop()
  }, [isFilming, stream])

  return <video ref={view} autoPlay muted playsInline aria-hidden style={still} />
}

const still = { position: 'absolute', width: '100%', height: '100%', objectFit: 'cover' } as const
