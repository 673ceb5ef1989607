import { useVideoPlayer, type VideoPlayer, VideoView } from 'expo-video'
import { useEffect, useEffectEvent, useRef } from 'react'
import { StyleSheet } from 'react-native'

export interface FilmProps {
  address: string
  /** Plays over the whole screen; otherwise a still fills the room it is given. */
  isPlaying: boolean
  /** The screen was given back, or never taken; `hasFailed` where the film did not come. */
  onEnd: (hasFailed?: boolean) => void
  /** It has come to its end; the film at the address that this gives goes on in its place. */
  onOver?: () => string | undefined
}

/** A still needs no more than the first moment of a film. */
const stand = (player: VideoPlayer) => {
  player.bufferOptions = { preferredForwardBufferDuration: 1 }
}
/** Such a player gives up: it has to be handed its film again. */
const hasFailed = ({ status }: VideoPlayer) => status === 'error'
const play = (player: VideoPlayer) => {
  player.bufferOptions = {}
  player.play()
}

export const Film = ({ address, isPlaying, onEnd, onOver }: FilmProps) => {
  const view = useRef<VideoView>(null)
  const isWide = useRef(false)
  const player = useVideoPlayer(address, stand)
  const current = useRef(address)
  // The player tells a failure by its status and by the promise: one is enough for whoever watches.
  const isOn = useRef(false)
  const leave = () => {
    isWide.current = false
    isOn.current = false
    onEnd()
  }
  const end = useEffectEvent(leave)
  const fail = useEffectEvent(() => {
    if (!isOn.current) return
    isOn.current = false
    onEnd(true)
  })
  useEffect(() => {
    const start = async () => {
      if (hasFailed(player)) await player.replaceAsync(current.current)
      if (isWide.current) play(player)
    }
    isOn.current = isPlaying
    if (isPlaying) {
      isWide.current = true
      start().catch(() => fail())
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
    current.current = next
    await player.replaceAsync(next)
    // Somebody may have closed it meanwhile.
    if (isWide.current) player.play()
  })
  useEffect(() => {
    const heard = [
      player.addListener('playToEnd', () => void goOn().catch(() => end())),
      player.addListener('statusChange', () => hasFailed(player) && fail()),
    ]
    return () => heard.forEach(one => one.remove())
  }, [player])

  return (
    <VideoView
      ref={view}
      player={player}
      // On iPhones the whole screen has the same ones as the view: without them nobody could pause, or leave.
      nativeControls={isPlaying}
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
