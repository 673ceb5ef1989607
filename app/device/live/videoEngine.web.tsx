/*
 * Gives the page one engine, made at the first request and shared from then on, and draws the
 * picture of one number in a video element. The surface asks the engine for the source of that
 * number, and asks again when somebody joins. A film is an address and goes into src, a stream
 * goes into srcObject, and the other of the two stays empty.
 */
import { useEffect, useRef, useSyncExternalStore } from 'react'
import { StyleSheet, View } from 'react-native'
import { renderMode, type VideoEngine, type VideoSurfaceProps } from './videoEngineApi.ts'
import { createEngine } from './webCall/engine.ts'
import { ownView } from './webCall/ownView.ts'

let engine: ReturnType<typeof createEngine> | undefined
export const createAgoraRtcEngine = async (): Promise<VideoEngine> => (engine ??= createEngine())

/** Whoever joins again comes with another stream. */
const onJoined = (listener: () => void) => {
  engine?.addListener('onUserJoined', listener)
  return () => engine?.removeListener('onUserJoined', listener)
}

export function VideoSurface({ uid, renderMode: mode, style }: VideoSurfaceProps) {
  const view = useRef<HTMLVideoElement>(null)
  const source = useSyncExternalStore(onJoined, () => engine?.sourceOf(uid))
  const isFilm = typeof source === 'string'
  useEffect(() => {
    view.current!.srcObject = isFilm ? null : (source ?? null)
  }, [isFilm, source])
  useEffect(() => {
    // Number 0 is this device, whose element is shared through ownView for as long as it is drawn.
    if (uid) return
    const own = view.current
    ownView.current = own
    return () => {
      // Another surface may have put its own element there meanwhile, and that one has to stay.
      if (ownView.current === own) ownView.current = null
    }
  }, [uid])
  return (
    <View style={[styles.frame, style]}>
      <video
        ref={view}
        src={isFilm ? source : undefined}
        autoPlay
        loop
        // The engine plays the sound, also of those who are not drawn.
        muted
        playsInline
        aria-hidden
        style={{ ...fill, objectFit: mode === renderMode.hidden ? 'cover' : 'contain' }}
      />
    </View>
  )
}
const styles = StyleSheet.create({ frame: { overflow: 'hidden' } })
const fill = { position: 'absolute', width: '100%', height: '100%' } as const
