import type { Platform } from '../../scripts/build.ts'
import type { Engine } from './engine.ts'
import type { Film } from './natives/films.ts'
import type { VideoCall } from './natives/video.ts'
import type { createPresented } from './presented.ts'

/** What the phone holds before the app starts. */
export interface Setup {
  /** A build without ids of other companies, as one gets it without settings. */
  readonly isBare?: boolean
  /** The link that was pressed to start the app. */
  readonly link?: string
  /** The ordinary storage, which goes with the app. */
  readonly storage?: Readonly<Record<string, string>>
  readonly keychain?: Readonly<Record<string, string>>
  /** The address of the photo that people take or choose. */
  readonly photo?: string
  /** How long they look for it. */
  readonly choice?: Promise<void>
  /** Whoever goes for a photo is still away when the system ends the app. */
  readonly hasNoWayBack?: boolean
  /** The photo of somebody for whom the system had ended the app meanwhile. */
  readonly photoOfLastRun?: string
  /** And of the film that they make. */
  readonly film?: string
  /** They have asked the phone to move less. */
  readonly isStill?: boolean
  /** What people answer when they are asked for leave; by default all but what is named here. */
  readonly denies?: readonly ('tracking' | 'notifications' | 'location' | 'camera' | 'calendar')[]
}

/** A dialog of the system, over everything that the app draws. */
export interface Dialog {
  readonly text: string
  readonly buttons: readonly { readonly text: string; readonly press: () => void }[]
  /** Android's closes when another one opens. */
  readonly dismiss?: () => void
}

/** What the parts of the played phone share. */
export interface Device {
  readonly platform: Platform
  /** Where the local services are. */
  readonly services: string
  readonly engine: Engine
  readonly setup: Setup
  /** What a real phone would refuse, or the app did not catch. */
  readonly fault: (text: string) => void
  /** Calls what the script has registered for the native side. */
  readonly call: (module: string, method: string, ...details: unknown[]) => void
  readonly presented: ReturnType<typeof createPresented>
  readonly storage: Map<string, string>
  readonly keychain: Map<string, string>
  /** Where the app led outside of itself: to an address, to the home screen, to its own new start. */
  readonly outside: string[]
  /** What the app had an iPhone's screen reader say. */
  readonly said: string[]
  readonly video: VideoCall
  /** The films that play, by their players. */
  readonly films: Map<object, Film>
  /** The ids of the notifications that are to come. */
  readonly scheduled: Set<string>
  /** What the system's form for a new event was filled in with. */
  readonly events: object[]
  /** How far down from its top each page can be taken to pull it away, by the gesture; the topmost page comes last. */
  readonly holds: Map<number, number>
  /** Somebody has left the app, which lives on. */
  isAway?: boolean
  dialog?: Dialog
}

/**
 * What some native modules do, by the names of module and function, and classes of theirs by `Module.Class`; all others
 * answer the least they can.
 */
export type Natives = Readonly<Record<string, Readonly<Record<string, unknown>> | Refusal>>
/** Why a phone does not make a module, at whose mere mention it throws. */
type Refusal = string
