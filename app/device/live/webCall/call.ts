/*
 * Runs one call over a channel: presence says who is there and who is on video, and broadcasts
 * carry the signals by which two devices connect. A new presence state leads to update, which is
 * also handed to each reception as a callback. It compares the attendees with the broadcasters,
 * meets or parts from whoever differs, and emits the events. What this device sends goes through a
 * single transmission, which hears signals only while this device is a broadcaster.
 */
import { openChannel } from '../channel.ts'
import type { VideoEngineEvents } from '../videoEngineApi.ts'
import { readAttendees } from './attendees.ts'
import { type Broadcaster, createBroadcaster } from './broadcaster.ts'
import type { OwnMedia } from './ownMedia.ts'
import type { Readiness } from './readiness.ts'
import { createReception } from './reception.ts'
import { type Answer, type Attendee, signalOf } from './signals.ts'
import { createTransmission } from './transmission.ts'

export type Emit = <Name extends keyof VideoEngineEvents>(
  name: Name,
  ...details: Parameters<VideoEngineEvents[Name]>
) => void

interface Self {
  readonly media: OwnMedia
  /**
   * Asked anew each time, since role and deafness can change during the call.
   */
  readonly isBroadcaster: () => boolean
  readonly isDeaf: () => boolean
  readonly emit: Emit
}

/** This device in one call: it sees all who are on video, and is seen while it is on video itself. */
export function joinCall(
  name: string,
  localUid: number,
  { media, isBroadcaster, isDeaf, emit }: Self,
  readiness?: Readiness,
) {
  const connection = { channelId: name, localUid }
  const start = Date.now()
  const elapsed = () => Date.now() - start
  const broadcasters = new Map<number, Broadcaster>()
  let attendees = readAttendees({})
  let hasJoined = false

  // Goes out to the whole channel, so it names the receiver, and onBroadcast drops what is meant
  // for others. The channel is opened further down: until then send may be handed on but not
  // called.
  const send = (to: number, answer: Answer) => void channel.broadcast('signal', { ...answer, from: localUid, to })
  const transmission = createTransmission(kind => media.trackOf(kind) ?? null, send)

  // A reception prepared before the call serves the first one who is met without a film; the next
  // ones get a new one. If nobody takes it, leave ends it.
  let spare = readiness?.reception
  function receive(uid: number) {
    const reception = spare ?? createReception()
    spare = undefined
    reception.askBy(answer => send(uid, answer), update)
    return reception
  }

  function meet({ uid, film }: Attendee) {
    const broadcaster = createBroadcaster(film ?? receive(uid))
    // muteOthers reaches only those who are already here, so a newcomer has to be muted on
    // arrival.
    broadcaster.mute(isDeaf())
    // In the map before the event goes out, because listeners of onUserJoined ask sourceOf for the
    // new picture.
    broadcasters.set(uid, broadcaster)
    emit('onUserJoined', connection, uid, elapsed())
  }
  function part(uid: number) {
    broadcasters.get(uid)?.end()
    broadcasters.delete(uid)
    emit('onUserOffline', connection, uid, 0)
  }
  function update() {
    for (const attendee of attendees.values())
      if (attendee.isBroadcaster && !broadcasters.has(attendee.uid)) meet(attendee)
    // Newcomers are in the map by now, so their first states follow onUserJoined in the same pass.
    // Parting deletes from the map during the loop, which a Map allows.
    for (const [uid, broadcaster] of broadcasters) {
      const attendee = attendees.get(uid)
      if (attendee?.isBroadcaster)
        broadcaster.tellStates(attendee, (event, state) => emit(event, connection, uid, state, 0, elapsed()))
      // Whose channel is lost may still be seen.
      else if (attendee || !broadcaster.isConnected()) part(uid)
    }
  }

  /** Tells the others who is here. */
  const attend = (isOnStage = isBroadcaster()) => {
    // Before the channel is joined nothing is tracked; onStatus calls this again then, with the
    // values of that moment.
    if (hasJoined)
      void channel.track({
        uid: localUid,
        isBroadcaster: isOnStage,
        isDark: media.isMuted('video'),
        isSilent: media.isMuted('audio'),
      })
  }

  const channel = openChannel(
    `video:${name}`,
    {
      onPresence(state) {
        attendees = readAttendees(state, attendees)
        // Left in, this device would meet itself as soon as it is a broadcaster.
        attendees.delete(localUid)
        update()
      },
      onBroadcast(_, payload) {
        const signal = signalOf(payload)
        if (signal?.to !== localUid) return
        // What no longer fits is void: whoever wants to see somebody begins anew.
        broadcasters
          .get(signal.from)
          ?.hear(signal)
          .catch(() => {})
        // The same signal goes both ways, as its sender may be somebody seen here, somebody who
        // watches this device, or both.
        if (isBroadcaster()) transmission.hear(signal).catch(() => {})
      },
      onStatus(status) {
        if (status !== 'joined') return
        // The status can be joined more than once: presence is tracked anew each time, but
        // listeners hear of the first time only.
        const isFirst = !hasJoined
        hasJoined = true
        attend()
        if (isFirst) emit('onJoinChannelSuccess', connection, elapsed())
      },
    },
    readiness?.client,
  )

  return {
    attend,
    sourceOf: (uid: number) => broadcasters.get(uid)?.source,
    muteOthers: (isMuted: boolean) => broadcasters.forEach(({ mute }) => mute(isMuted)),
    /** Camera or microphone have changed, or are not seen any more. */
    refresh() {
      if (isBroadcaster()) void transmission.refresh()
      else transmission.end()
    },
    leave() {
      // If only the channel went, they would wait for the picture to come back.
      if (isBroadcaster()) attend(false)
      transmission.end()
      spare?.end()
      // Ended directly and not through part, so that no onUserOffline goes out for those who stay
      // in the call.
      for (const broadcaster of broadcasters.values()) broadcaster.end()
      channel.leave()
    },
  }
}
export type Call = ReturnType<typeof joinCall>
