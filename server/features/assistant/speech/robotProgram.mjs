// Reads a text from its input and writes it, spoken in Mandarin, as an mp3 to its output. It stays a program of its own:
// eSpeak NG is under the GPL, and neither shares code with the servers.
import { text } from 'node:stream/consumers'
import { Mp3Encoder } from '@breezystack/lamejs'
import speak from 'espeak-ng'

const said = await text(process.stdin)

// As a file, so that nothing in it is taken for an option.
const { FS } = await speak({
  arguments: ['-v', 'cmn', '-s', '200', '-f', '/text', '-w', '/sound'],
  preRun: [(program) => program.FS.writeFile('/text', said)],
})
const wav = FS.readFile('/sound')

const headerSize = 44
const sampleRate = new DataView(wav.buffer).getUint32(24, true)
const kilobits = 32
const encoder = new Mp3Encoder(1, sampleRate, kilobits)
const samples = new Int16Array(wav.slice(headerSize).buffer)
for (const part of [encoder.encodeBuffer(samples), encoder.flush()]) process.stdout.write(new Uint8Array(part))
