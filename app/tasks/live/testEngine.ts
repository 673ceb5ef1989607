import type { VideoEngine, VideoEngineEvents } from '../../device/live/videoEngineApi'

type Call = keyof VideoEngine

/** For tests: an engine that notes what it was told, and joins at once unless it is to wait. */
export function createTestEngine() {
  const said: string[] = []
  const held = new Map<Call, Promise<void>>()
  const refused = new Set<Call>()
  const listeners = new Map<string, Set<(...details: never[]) => void>>()
  let channel: string | undefined

  const emit = <Name extends keyof VideoEngineEvents>(name: Name, ...details: Parameters<VideoEngineEvents[Name]>) => {
    for (const listener of listeners.get(name) ?? []) (listener as (...all: typeof details) => void)(...details)
  }
  const answers: { readonly [name: string]: (...details: never[]) => void } = {
    joinChannel(token: string, name: string) {
      if (channel) throw new Error(`Still in ${channel}`)
      channel = name
      emit('onJoinChannelSuccess', { channelId: `${name} with ${token}`, localUid: 7 }, 1)
    },
    leaveChannel() {
      channel = undefined
    },
  }
  const call =
    (name: Call) =>
    async (...details: unknown[]) => {
      said.push([name, ...details].join(' '))
      await held.get(name)
      if (refused.has(name)) throw new Error(`${name} is refused`)
      answers[name]?.(...(details as never[]))
    }

  const engine = new Proxy(
    {
      addListener: (name: string, listener: () => void) =>
        listeners.set(name, (listeners.get(name) ?? new Set()).add(listener)),
      removeListener: (name: string, listener: () => void) => listeners.get(name)?.delete(listener),
    } as Partial<VideoEngine>,
    { get: (own, name: Call) => own[name] ?? (name === ('then' as never) ? undefined : call(name)) },
  ) as VideoEngine

  return {
    engine,
    emit,
    refused,
    /** What it was told since the last time, but for what is the same for each view. */
    told: () => said.splice(0).filter(line => !/^(setChannel|setVideo|enable)/.test(line)),
    /** Does this only when it is let go. */
    hold(name: Call) {
      let release = () => {}
      held.set(name, new Promise(resolve => (release = resolve)))
      return () => {
        held.delete(name)
        release()
      }
    },
  }
}
