// Before anything else, since all scripts of the page call them.
import './runtime/older/functions'
import { listCameras, type CameraList } from './features/cameras/operations'
import { request, type Response } from './runtime/phone/http'
import type { ReplyEnvelope } from './shell/operation'
import { requestFor } from './shell/requestFor'
import { tabs } from './shell/tabs'
import { $getUid } from './shell/user'

type Cameras = Response<ReplyEnvelope<CameraList>>

/** What index.html has asked for while the app was still on its way. */
interface Early {
  user: string
  /** Nothing where no list came: then the app asks once more, and does what is to be done about it. */
  cameras: Promise<Cameras | undefined>
  arrived?: Cameras
}

declare global {
  interface Window {
    early?: Early
  }
}

/** Asks for the devices with which the app opens, unless it opens on another page. */
function askForDevices(user: string): Early {
  const question = { ...requestFor(listCameras, user), method: 'GET', patience: 10_000 } as const
  const answer = request<ReplyEnvelope<CameraList>>(question)
  const cameras = answer.then(
    (response) => (response.statusCode === 200 ? (early.arrived = response) : undefined),
    () => undefined,
  )
  const early: Early = { user, cameras }
  return early
}

const user = $getUid()
const isEntry = ['', '#/', `#/${tabs[0]!.route}`].includes(location.hash)
window.early = user && isEntry ? askForDevices(user) : undefined
