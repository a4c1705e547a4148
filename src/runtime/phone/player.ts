import { PhoneFailure } from './failure'

/** Plays one sound at a time. */
export function createPlayer() {
  // One element for all sounds: autoplay is allowed for an element that was loaded in a tap.
  const audio = new Audio()
  document.addEventListener('click', wake, { once: true, capture: true })

  function wake() {
    if (!audio.paused) return
    audio.removeAttribute('src')
    audio.load()
  }
  let end = () => {}

  function stop() {
    audio.pause()
    end()
  }

  /** Stops what is playing and plays the sound at this address, until its end or until it is stopped. */
  function play(address: string): Promise<void> {
    stop()
    return new Promise((resolve, reject) => {
      end = resolve
      audio.onended = () => resolve()
      audio.onerror = () => reject(new PhoneFailure('语音播放失败'))
      audio.src = address
      // Without an error the sound was stopped, or the browser is silent until the user has tapped something.
      audio.play().catch(() => audio.error ?? resolve())
    })
  }

  return { play, stop }
}
