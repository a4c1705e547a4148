import { parentPort } from 'node:worker_threads'
import { register } from 'tsx/esm/api'

// A worker thread doesn't inherit the TypeScript loader.
register()
const { recognise } = await import('./recogniser.ts')

parentPort.on('message', async ([crop, photo]) => parentPort.postMessage(await recognise(crop, photo)))
