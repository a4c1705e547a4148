import { onMounted, onScopeDispose, ref, type Ref } from 'vue'
import { drawPicture } from './pictures'

/** Shows what the phone's back camera sees in a video element, for as long as the calling component lives. */
export function useCamera(video: Ref<HTMLVideoElement | null>) {
  /** Why there is no picture, in words for the user. */
  const failure = ref('')
  let stream: MediaStream | undefined
  let isOver = false

  const stop = () => stream?.getTracks().forEach((track) => track.stop())

  onMounted(async () => {
    try {
      stream = await navigator.mediaDevices.getUserMedia({
        video: { facingMode: 'environment', width: { ideal: 1280 }, height: { ideal: 720 } },
      })
      if (isOver) return stop()
      video.value!.srcObject = stream
      await video.value!.play()
    } catch (error) {
      const isRefused = error instanceof DOMException && error.name === 'NotAllowedError'
      failure.value = isRefused ? '没有相机权限，请在手机设置中允许' : '没有可用的相机'
    }
  })
  onScopeDispose(() => {
    isOver = true
    stop()
  })

  const takePhoto = () => drawPicture(video.value!, video.value!.videoWidth, video.value!.videoHeight)

  return { failure, takePhoto }
}
