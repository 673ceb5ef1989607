import type { Device, Natives } from '../device.ts'

/** What it films is always the same, as long as somebody films. */
export function camera({ setup: { film, denies } }: Device): Natives {
  let end: (() => void) | undefined
  const answer = async () => ({ granted: !denies?.includes('camera') })
  return {
    ExpoCamera: { requestCameraPermissionsAsync: answer, requestMicrophonePermissionsAsync: answer },
    'ExpoCamera.CameraView': {
      record: () =>
        new Promise(resolve => {
          end = () => resolve(film ? { uri: film } : null)
        }),
      stopRecording: async () => end?.(),
    },
  }
}
