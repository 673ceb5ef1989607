/*
 * Renders the two switches for this person's microphone and camera. What they show comes from the
 * state of the call, not from a state of their own, and a press goes to the engine, whose new
 * state then changes the switch. On mounting, a device that the call wants but the system denies
 * is muted.
 */
import { useEffect, useEffectEvent } from 'react'
import { mayUse } from '../../../components/live/video/mayUse.ts'
import { isCameraDenied, isMicrophoneDenied } from '../../../device/permissions'
import { type Devices, isWanted, ToggleState } from '../../../domain/live/callState.ts'
import { t } from '../../../i18n/t.ts'
import { DeviceButton } from './DeviceButton.tsx'
import { useEngine, useOwnDevices } from './EngineProvider.tsx'

/**
 * Stands in while there is no call, so both switches show as off; they are disabled then too.
 */
const off: Devices = { audio: ToggleState.disabled, video: ToggleState.disabled }

/** Microphone and camera of whoever is on video, as the others hear and see them. */
export const OwnDevices = () => {
  const engine = useEngine()
  const devices = useOwnDevices()
  const { audio, video } = devices ?? off
  const mute = {
    audio: (isMuted: boolean) => engine.current?.muteLocalAudioStream(isMuted),
    video: (isMuted: boolean) => engine.current?.muteVideo(isMuted),
  }

  // What the system keeps from the app is not sent, whatever the call believes.
  const correct = useEffectEvent(async () => {
    // The denial is looked up only for a device the call wants, as muting one that is already off
    // would change nothing.
    if (isWanted(audio) && (await isMicrophoneDenied())) mute.audio(true)
    if (isWanted(video) && (await isCameraDenied())) mute.video(true)
  })
  // Runs once per mount. A permission that changes while the switches are shown is not noticed
  // here.
  useEffect(() => void correct(), [])

  const button = (device: keyof Devices, title: string) => {
    const isOn = isWanted({ audio, video }[device])
    return {
      title,
      role: 'switch' as const,
      'aria-checked': isOn,
      isOff: !isOn,
      disabled: !devices,
      onPress: async () => {
        // The current state doubles as the argument: a device that is on gets mute(true), one that
        // is off gets mute(false). Turning off needs no permission, turning on waits for it, and a
        // refusal leaves the device muted.
        if (isOn || (await mayUse(device))) mute[device](isOn)
      },
    }
  }
  return (
    <>
      <DeviceButton {...button('audio', t('screen:live:Microphone'))} name={isWanted(audio) ? 'mic' : 'mic-off'} />
      <DeviceButton {...button('video', t('screen:live:Camera'))} name={isWanted(video) ? 'video' : 'video-off'} />
    </>
  )
}
