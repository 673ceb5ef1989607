import type { StyleProp, ViewStyle } from 'react-native'

// What we use of the video engine, under its own names and numbers. Phones have one engine for the whole app.

export const clientRole = { broadcaster: 1, audience: 2 } as const
/** In which some are on stage and the others watch. */
export const channelProfile = { liveBroadcasting: 1 } as const
/** Hidden fills its tile and crops the picture, fit shows the whole picture within it. */
export const renderMode = { hidden: 1, fit: 2 } as const
/** Of somebody else's sound and picture. */
export const streamState = { stopped: 0, starting: 1, decoding: 2, frozen: 3, failed: 4 } as const
/** Of this device's own camera or microphone. */
export const captureState = { capturing: 1, failed: 3 } as const
/** Of this device in the call. While it is lost, the engine tries by itself to come back, until it has failed. */
export const connectionState = { failed: 5 } as const

type OneOf<Numbers> = Numbers[keyof Numbers]
export type ClientRole = OneOf<typeof clientRole>
export type ChannelProfile = OneOf<typeof channelProfile>
export type RenderMode = OneOf<typeof renderMode>

export interface Connection {
  readonly channelId?: string
  /** Of this device in the call. */
  readonly localUid?: number
}

export interface VideoEngineEvents {
  onJoinChannelSuccess(connection: Connection, elapsed: number): void
  onLeaveChannel(): void
  onUserJoined(connection: Connection, uid: number, elapsed: number): void
  onUserOffline(connection: Connection, uid: number, reason: number): void
  onRemoteAudioStateChanged(connection: Connection, uid: number, state: number, reason: number, elapsed: number): void
  onRemoteVideoStateChanged(connection: Connection, uid: number, state: number, reason: number, elapsed: number): void
  onLocalAudioStateChanged(connection: Connection, state: number): void
  onLocalVideoStateChanged(source: number, state: number): void
  onConnectionStateChanged(connection: Connection, state: number): void
  onTokenPrivilegeWillExpire(): void
  /** The token has expired: nobody renewed it in time, as when the app was asleep. */
  onRequestToken(): void
  onActiveSpeaker(connection: Connection, uid: number): void
}

export interface EncoderConfiguration {
  readonly dimensions?: { readonly width: number; readonly height: number }
  readonly frameRate?: number
  readonly bitrate: number
}

/**
 * Whatever the engine refuses rejects, as a second channel before it has left the first. Listeners hear of every
 * channel, and what was muted stays so in the next one.
 */
export interface VideoEngine {
  setChannelProfile(profile: ChannelProfile): Promise<void>
  /** Only a broadcaster is asked for camera and microphone. */
  setClientRole(role: ClientRole): Promise<void>
  setVideoEncoderConfiguration(configuration: EncoderConfiguration): Promise<void>
  enableVideo(): Promise<void>
  joinChannel(token: string, channel: string, uid: number): Promise<void>
  leaveChannel(): Promise<void>
  renewToken(token: string): Promise<void>
  muteLocalAudioStream(isMuted: boolean): Promise<void>
  muteLocalVideoStream(isMuted: boolean): Promise<void>
  muteAllRemoteAudioStreams(isMuted: boolean): Promise<void>
  enableAudioVolumeIndication(interval: number, smooth: number, reportVad: boolean): Promise<void>
  switchCamera(): Promise<void>
  addListener<Name extends keyof VideoEngineEvents>(name: Name, listener: VideoEngineEvents[Name]): void
  removeListener<Name extends keyof VideoEngineEvents>(name: Name, listener: VideoEngineEvents[Name]): void
}

export interface VideoSurfaceProps {
  /** 0 is this device's own camera. */
  readonly uid: number
  readonly renderMode: RenderMode
  readonly style?: StyleProp<ViewStyle>
}
