import { useVideoPlayer, type VideoPlayer, VideoView } from 'expo-video'
import { useEffect, useEffectEvent, useRef } from 'react'
import { StyleSheet } from 'react-native'

export interface FilmProps {
  address: string
  /** Plays over the whole screen; otherwise a still fills the room it is given. */
  isPlaying: boolean
  /** The screen was given back, or never taken. */
  onEnd: () => void
}

/** A still needs no more than the first moment of a film. */
const stand = (player: VideoPlayer) => {
  player.bufferOptions = { preferredForwardBufferDuration: 1 }
}
const play = (player: VideoPlayer) => {
  player.bufferOptions = {}
  player.play()
}

export const Film = ({ address, isPlaying, onEnd }: FilmProps) => {
  const view = useRef<VideoView>(null)
  const player = useVideoPlayer(address, stand)
  const end = useEffectEvent(onEnd)
  useEffect(() => {
    if (isPlaying) {
      play(player)
      view.current?.enterFullscreen().catch(() => end())
    } else player.pause()
  }, [isPlaying, player])

  return (
    <VideoView
      ref={view}
      player={player}
      nativeControls={false}
      contentFit="cover"
      // The other kind ignores round corners and lies above its neighbours in a list.
      surfaceType="textureView"
      onFullscreenExit={onEnd}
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
