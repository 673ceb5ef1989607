import { useVideoPlayer, type VideoPlayer, VideoView } from 'expo-video'
import { useEffect, useEffectEvent, useRef } from 'react'
import { StyleSheet } from 'react-native'

export interface FilmProps {
  address: string
  /** Plays over the whole screen; otherwise a still fills the room it is given. */
  isPlaying: boolean
  /** The screen was given back, or never taken. */
  onEnd: () => void
  /** It has come to its end; the film at the address that this gives goes on in its place. */
  onOver?: () => string | undefined
}

/** A still needs no more than the first moment of a film. */
const stand = (player: VideoPlayer) => {
  player.bufferOptions = { preferredForwardBufferDuration: 1 }
}
const play = (player: VideoPlayer) => {
  player.bufferOptions = {}
  player.play()
}

export const Film = ({ address, isPlaying, onEnd, onOver }: FilmProps) => {
  const view = useRef<VideoView>(null)
  const isWide = useRef(false)
  const player = useVideoPlayer(address, stand)
  const leave = () => {
    isWide.current = false
    onEnd()
  }
  const end = useEffectEvent(leave)
  useEffect(() => {
    if (isPlaying) {
      isWide.current = true
      play(player)
      view.current?.enterFullscreen().catch(() => end())
      return
    }
    player.pause()
    if (isWide.current) view.current?.exitFullscreen().catch(() => {})
  }, [isPlaying, player])

  // Android draws nothing of the app meanwhile: what follows has to be told to the player itself.
  const goOn = useEffectEvent(async () => {
    const next = onOver?.()
    if (!next) return
    await player.replaceAsync(next)
    // Somebody may have closed it meanwhile.
    if (isWide.current) player.play()
  })
  useEffect(() => {
    const heard = player.addListener('playToEnd', () => void goOn().catch(() => end()))
    return () => heard.remove()
  }, [player])

  return (
    <VideoView
      ref={view}
      player={player}
      nativeControls={false}
      contentFit={isPlaying ? 'contain' : 'cover'}
      // The other kind ignores round corners and lies above its neighbours in a list.
      surfaceType="textureView"
      onFullscreenExit={leave}
      style={StyleSheet.absoluteFill}
    />
  )
}

const playOn = (player: VideoPlayer) => {
  player.loop = true
  player.muted = true
  player.play()
}

/** Plays in its place, over and over, and without a sound until somebody wants it. */
export const LoopingFilm = ({ address }: Pick<FilmProps, 'address'>) => (
  <VideoView player={useVideoPlayer(address, playOn)} contentFit="cover" style={StyleSheet.absoluteFill} />
)
