/** Plays what somebody says. Browsers want a touch of the page before the first sound: then it comes with the next one. */
export function playVoice(source: MediaStream | string) {
  const player = new Audio()
  if (typeof source === 'string') Object.assign(player, { src: source, loop: true })
  else player.srcObject = source
  const play = () => {
    player.play().catch(() => {})
  }
  document.addEventListener('pointerdown', play)
  return {
    mute(isMuted: boolean) {
      player.muted = isMuted
      play()
    },
    end() {
      document.removeEventListener('pointerdown', play)
      player.pause()
      player.srcObject = null
    },
  }
}
