import { useEffect, useEffectEvent, useRef, useState } from 'react'
import type { FilmProps } from './Film.tsx'

/** An iPhone's browser has no such call: there a film that may not stay in its place takes the screen by itself. */
async function playWide(film: HTMLVideoElement) {
  if ('requestFullscreen' in film) await film.requestFullscreen()
  else (film as HTMLVideoElement).playsInline = false
  // One that did not come is never asked for again by itself.
  if (film.error) film.load()
  await film.play()
}
const giveBack = () => document.fullscreenElement && document.exitFullscreen().catch(() => {})

/** The browser's own player. Like the photos around it, a film is loaded when it comes into view. */
export const Film = ({ address, isPlaying, onEnd, onOver }: FilmProps) => {
  const film = useRef<HTMLVideoElement>(null)
  // A film that fails while the screen is given back ends by both, and tells it once.
  const isOn = useRef(false)
  const leave = () => {
    if (!isOn.current) return
    isOn.current = false
    onEnd(Boolean(film.current?.error))
  }
  const end = useEffectEvent(leave)
  const [isSeen, setIsSeen] = useState(false)
  useEffect(() => {
    const watch = new IntersectionObserver(([entry]) => entry?.isIntersecting && setIsSeen(true))
    watch.observe(film.current!)
    return () => watch.disconnect()
  }, [])
  useEffect(() => {
    const player = film.current!
    const change = () => document.fullscreenElement !== player && end()
    const close = () => end()
    player.addEventListener('fullscreenchange', change)
    player.addEventListener('webkitendfullscreen', close)
    return () => {
      player.removeEventListener('fullscreenchange', change)
      player.removeEventListener('webkitendfullscreen', close)
    }
  }, [])
  useEffect(() => {
    const player = film.current!
    player.controls = isPlaying
    isOn.current = isPlaying
    if (isPlaying) {
      playWide(player).catch(() => giveBack() || end())
      return
    }
    player.pause()
    if (document.fullscreenElement === player) void giveBack()
  }, [isPlaying])

  const goOn = () => {
    const player = film.current!
    const next = onOver?.()
    if (!next) return
    player.src = next
    player.play().catch(() => giveBack() || leave())
  }
  // Phones' browsers show a frame only if a moment is named.
  const source = isSeen || isPlaying ? `${address}#t=0.1` : undefined
  // What plays is seen whole.
  const style = isPlaying ? { ...still, objectFit: 'contain' as const } : still
  return <video ref={film} src={source} preload="metadata" playsInline aria-hidden style={style} onEnded={goOn} />
}

export const LoopingFilm = ({ address }: Pick<FilmProps, 'address'>) => (
  <video src={address} controls autoPlay loop muted playsInline style={still} />
)

const still = { position: 'absolute', width: '100%', height: '100%', objectFit: 'cover' } as const
