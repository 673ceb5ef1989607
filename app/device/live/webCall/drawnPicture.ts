/** Stands in for a camera: a leaf that sways, so that one sees that the picture moves. */
export function drawPicture(): MediaStreamTrack {
  const canvas = Object.assign(document.createElement('canvas'), { width: 480, height: 640 })
  const pen = canvas.getContext('2d')!
  const draw = () => {
    pen.resetTransform()
    pen.fillStyle = '#1b4721'
    pen.fillRect(0, 0, 480, 640)
    pen.translate(240, 520)
    pen.rotate(Math.sin(Date.now() / 600) / 4)
    pen.fillStyle = '#8fc98a'
    pen.beginPath()
    pen.moveTo(0, 0)
    pen.bezierCurveTo(-220, -140, -120, -340, 0, -420)
    pen.bezierCurveTo(120, -340, 220, -140, 0, 0)
    pen.fill()
  }
  draw()
  const timer = setInterval(draw, 100)
  const [track] = canvas.captureStream(10).getVideoTracks()
  const stop = track!.stop.bind(track)
  return Object.assign(track!, {
    stop() {
      clearInterval(timer)
      stop()
    },
  })
}
