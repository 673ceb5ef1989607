/** Of a microphone or a camera. The last two were asked of the video engine, which has not confirmed them yet. */
export const ToggleState = { disabled: 0, enabled: 1, disabling: 2, enabling: 3 } as const
export type ToggleState = (typeof ToggleState)[keyof typeof ToggleState]

export interface Devices {
  /** The microphone. */
  readonly audio: ToggleState
  /** The camera. */
  readonly video: ToggleState
}
/** How the engine knows somebody in a call. */
export type Uid = number | 'local'
/** This device has an entry, too, even if it only watches. */
export interface UidEntry extends Devices {
  readonly uid: Uid
}
/** Everybody is in one of these lists, once. */
export interface UidState {
  /** Who has the large tile. */
  readonly max: readonly UidEntry[]
  readonly min: readonly UidEntry[]
}

const { disabled, enabled, disabling, enabling } = ToggleState

/** Whether its owner wants it on, whatever the engine has done about it. */
export const isWanted = (state: ToggleState) => state === enabled || state === enabling
export const ask = (state: ToggleState, isOn: boolean) =>
  isWanted(state) === isOn ? state : isOn ? enabling : disabling
export const settled = (isOn: boolean) => (isOn ? enabled : disabled)

export const everybody = ({ max, min }: UidState) => [...max, ...min]
export const localOf = (state: UidState) => everybody(state).find(({ uid }) => uid === 'local')!

/** Nobody else is known. */
export const alone = ({ audio, video }: Devices): UidState => ({
  max: [{ uid: 'local', audio: settled(isWanted(audio)), video: settled(isWanted(video)) }],
  min: [],
})

export function changeUser({ max, min }: UidState, uid: Uid, change: Partial<Devices>): UidState {
  const changed = (list: readonly UidEntry[]) => list.map(one => (one.uid === uid ? { ...one, ...change } : one))
  return { max: changed(max), min: changed(min) }
}

export function addUser(state: UidState, uid: Uid): UidState {
  if (everybody(state).some(one => one.uid === uid)) return state
  const { max, min } = state
  const user: UidEntry = { uid, audio: disabled, video: disabled }
  // The first of the others is more to see than oneself.
  return !min.length && max[0]?.uid === 'local' ? { max: [user], min: max } : { max, min: [...min, user] }
}

export const removeUser = ({ max, min }: UidState, uid: Uid): UidState =>
  max[0]?.uid === uid ? giveWay(min) : { max, min: min.filter(one => one.uid !== uid) }

const giveWay = (min: readonly UidEntry[]): UidState => ({ max: min.slice(-1), min: min.slice(0, -1) })

/** Gives somebody the large tile. */
export function enlarge(state: UidState, uid: Uid): UidState {
  const entry = state.min.find(one => one.uid === uid)
  if (!entry) return state
  const others = state.min.filter(one => one !== entry)
  return { max: [entry], min: state.max[0]?.uid === 'local' ? [...state.max, ...others] : [...others, ...state.max] }
}

/** What the owner of this device does not want to send. */
export type Muted = Readonly<Partial<Record<keyof Devices, boolean>>>

export function enterStage(state: UidState, muted: Muted): UidState {
  const { audio, video } = localOf(state)
  return changeUser(state, 'local', { audio: ask(audio, !muted.audio), video: ask(video, !muted.video) })
}

/** Nothing is sent any more, and the large tile goes to somebody else. */
export function leaveStage(state: UidState): UidState {
  const { max, min } = enterStage(state, { audio: true, video: true })
  if (max[0]?.uid !== 'local' || !min.length) return { max, min }
  const others = giveWay(min)
  return { max: others.max, min: [...others.min, ...max] }
}
