/*
 * Records the microphone until the caller stops it or the time is up, then encodes the sound as an
 * mp3. `recordVoice` returns at once, and the work goes on behind its `file` promise. Without a
 * microphone or decodable sound, that promise rejects with a `PhoneFailure`.
 */
import { arrived, PhoneFailure } from './failure'

/** As speech services want to hear a voice. */
const sampleRate = 16_000
const kilobits = 64

export interface Recording {
  stop: () => void
  /** An mp3, once the recording was stopped or has reached its longest time. */
  file: Promise<File>
}

/** Records what the user says, for `longest` ms at most. */
export function recordVoice(longest = 10_000): Recording {
  let stop!: () => void
  // A stop that comes while the microphone is still being opened isn't lost: the race then ends
  // right after the start.
  const stopped = new Promise<void>((resolve) => (stop = resolve))
  return { stop, file: recordUntil(stopped, longest).then(toMp3) }
}

async function recordUntil(stopped: Promise<void>, longest: number): Promise<Blob> {
  const microphone = await openMicrophone()
  const recorder = new MediaRecorder(microphone)
  const parts: Blob[] = []
  recorder.addEventListener('dataavailable', ({ data }) => parts.push(data))
  // The last data arrives before this event, so `parts` is complete only after it.
  const ended = new Promise((resolve) => recorder.addEventListener('stop', resolve))
  recorder.start()
  await Promise.race([stopped, new Promise((resolve) => setTimeout(resolve, longest))])
  recorder.stop()
  await ended
  for (const track of microphone.getTracks()) track.stop()
  return new Blob(parts)
}

async function openMicrophone(): Promise<MediaStream> {
  try {
    return await navigator.mediaDevices.getUserMedia({ audio: true })
  } catch (error) {
    const isRefused = error instanceof DOMException && error.name === 'NotAllowedError'
    throw new PhoneFailure(isRefused ? '没有麦克风权限，请在手机设置中允许' : '没有可用的麦克风')
  }
}

async function toMp3(recorded: Blob): Promise<File> {
  const { Mp3Encoder } = await arrived(import('@breezystack/lamejs'))
  // Decoding resamples to the context's rate; its length of 1 doesn't matter, as nothing is
  // rendered.
  const sound = await new OfflineAudioContext(1, 1, sampleRate)
    .decodeAudioData(await recorded.arrayBuffer())
    .catch(() => {
      throw new PhoneFailure('说话时间太短')
    })
  // Without the clamp, a value above 1 would wrap round to a negative sample; 1.2 becomes 32767.
  const samples = Int16Array.from(sound.getChannelData(0), (value) => Math.max(-1, Math.min(1, value)) * 0x7fff)
  const encoder = new Mp3Encoder(1, sampleRate, kilobits)
  const parts = [encoder.encodeBuffer(samples), encoder.flush()].map((part) => new Uint8Array(part))
  return new File(parts, 'voice.mp3', { type: 'audio/mpeg' })
}
