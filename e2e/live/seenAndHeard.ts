import { expect, type Page } from '@playwright/test'

/** Notes what plays a sound: nobody sees it. Before the page is opened. */
export const listenIn = (page: Page) =>
  page.addInitScript(() => {
    const players: HTMLAudioElement[] = []
    const Native = window.Audio
    window.Audio = class extends Native {
      constructor() {
        super()
        players.push(this)
      }
    }
    Object.assign(window, { players })
  })

/** How many people are seen who move. */
export const pictures = (page: Page) =>
  page.evaluate(async () => {
    const videos = [...document.querySelectorAll('video')]
    // Out of sight they rest.
    videos[0]?.scrollIntoView({ block: 'center' })
    const before = videos.map(({ currentTime }) => currentTime)
    await new Promise(resolve => setTimeout(resolve, 500))
    return videos.filter((video, place) => video.videoWidth > 0 && video.currentTime > before[place]!).length
  })

/** How many people are heard who make a sound, as a played microphone does every second. */
const voices = (page: Page) =>
  page.evaluate(async () => {
    const { players } = window as unknown as { players: HTMLAudioElement[] }
    const context = new AudioContext()
    const meters = players
      .filter(({ paused, muted, srcObject }) => !paused && !muted && srcObject instanceof MediaStream)
      .map(({ srcObject }) => {
        const meter = context.createAnalyser()
        context.createMediaStreamSource(srcObject as MediaStream).connect(meter)
        return meter
      })
    const loud = new Set<AnalyserNode>()
    for (let look = 0; look < 30; look += 1) {
      await new Promise(resolve => setTimeout(resolve, 50))
      for (const meter of meters) {
        const wave = new Float32Array(meter.fftSize)
        meter.getFloatTimeDomainData(wave)
        if (wave.some(value => Math.abs(value) > 0.01)) loud.add(meter)
      }
    }
    await context.close()
    return loud.size
  })

/** How many people each page sees and hears, at last. */
export const present = (...expected: readonly [page: Page, seen: number, heard: number][]) =>
  Promise.all(
    expected.map(([page, ...counts]) => expect.poll(() => Promise.all([pictures(page), voices(page)])).toEqual(counts)),
  )
