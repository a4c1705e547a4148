const [halfWaveCount, amplitudePercentage, radianStep] = [3, 0.6, 0.05]
/** The canvas as the curves see it, whatever its size on the screen. */
export const [width, height] = [375, 200]
const middle = height / 2

/** Moves a wave over a canvas until it is told to stop. It shows that the microphone is on, not how loud the voice is. */
export function startWave(canvas: HTMLCanvasElement): () => void {
  const context = canvas.getContext('2d')
  let radianOffset = 0
  let frame = 0
  function draw() {
    radianOffset = (radianOffset + radianStep) % (2 * Math.PI)
    if (context) drawWave(context, radianOffset)
    frame = requestAnimationFrame(draw)
  }
  frame = requestAnimationFrame(draw)
  return () => cancelAnimationFrame(frame)
}

function drawWave(context: CanvasRenderingContext2D, radianOffset: number) {
  context.clearRect(0, 0, width, height)
  context.strokeStyle = '#fff'
  for (const weight of [1, 1 / 2, -1 / 2, 1 / 3, -1 / 3]) {
    context.globalAlpha = weight === 1 ? 1 : 0.5
    context.beginPath()
    context.moveTo(0, middle)
    for (let place = -2; place <= 2; place += 0.01) {
      const fading = (8 / (8 + place ** 4)) ** 4
      const swing = fading * weight * Math.sin(halfWaveCount * place + radianOffset)
      context.lineTo((width * (place + 2)) / 4, middle * (1 + amplitudePercentage * swing))
    }
    context.stroke()
  }
}
