import { useEffect, useEffectEvent, useRef, useState } from 'react'
import type { FilmProps } from './Film.tsx'

/** The browser's own player. Like the photos around it, a film is loaded when it comes into view. */
export const Film = ({ address, isPlaying, onEnd }: FilmProps) => {
  const film = useRef<HTMLVideoElement>(null)
  const end = useEffectEvent(onEnd)
  const [isSeen, setIsSeen] = useState(false)
  useEffect(() => {
    const watch = new IntersectionObserver(([entry]) => entry?.isIntersecting && setIsSeen(true))
    watch.observe(film.current!)
    return () => watch.disconnect()
  }, [])
  useEffect(() => {
    const player = film.current!
    const change = () => document.fullscreenElement !== player && end()
    player.addEventListener('fullscreenchange', change)
    return () => player.removeEventListener('fullscreenchange', change)
  }, [])
  useEffect(() => {
    const player = film.current!
    player.controls = isPlaying
    if (!isPlaying) return player.pause()
    player
      .requestFullscreen()
      .then(() => player.play())
      .catch(() => (document.fullscreenElement ? document.exitFullscreen() : end()))
  }, [isPlaying])

  // Phones' browsers show a frame only if a moment is named.
  const source = isSeen ? `${address}#t=0.1` : undefined
  return <video ref={film} src={source} preload="metadata" playsInline aria-hidden style={still} />
}

export const LoopingFilm = ({ address }: Pick<FilmProps, 'address'>) => (
  <video src={address} controls autoPlay loop muted playsInline style={still} />
)

const still = { position: 'absolute', width: '100%', height: '100%', objectFit: 'cover' } as const
