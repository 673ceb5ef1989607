import { unloadAsync } from 'expo-font'
import { fetchPart } from '../../device/lifecycle/fetchPart'
import { codeTries } from '../../device/platform'

/** Glyph tables and fonts come with the first icon of their family. */
export const iconFamilies = {
  AntDesign: () => import('@expo/vector-icons/AntDesign'),
  Entypo: () => import('@expo/vector-icons/Entypo'),
  Feather: () => import('@expo/vector-icons/Feather'),
  FontAwesome: () => import('@expo/vector-icons/FontAwesome'),
  Ionicons: () => import('@expo/vector-icons/Ionicons'),
  SimpleLineIcons: () => import('@expo/vector-icons/SimpleLineIcons'),
}

export type IconFamily = keyof typeof iconFamilies
type GlyphOf<Family extends IconFamily> = keyof Awaited<
  ReturnType<(typeof iconFamilies)[Family]>
>['default']['glyphMap']

/** A family and one of its own names, for records that carry an icon. */
export type IconSource = { [Family in IconFamily]: { family: Family; name: GlyphOf<Family> } }[IconFamily]

interface LoadedFamily {
  readonly fontFamily: string
  readonly glyphs: Readonly<Record<string, number | string>>
}
const loaded = new Map<IconFamily, LoadedFamily>()
const fetchers = new Map<IconFamily, () => Promise<void>>()

/** Nobody can press "Try again" for an icon, so it is asked for longer than a screen. */
const tries = 2 * codeTries

export const loadedIcons = (family: IconFamily) => loaded.get(family)

/**
 * Resolves when icons of the family can be drawn, or cannot be had for now. Every control also has its label, so the app
 * goes on meanwhile.
 */
export const loadIcons = async (family: IconFamily) => {
  if (loaded.has(family)) return
  const fetch = fetchers.get(family) ?? fetchPart(() => load(family), tries)
  fetchers.set(family, fetch)
  await fetch().catch(() => {})
}

const load = async (family: IconFamily) => {
  const { default: set } = await iconFamilies[family]()
  try {
    await set.loadFont()
  } catch (error) {
    // A browser asks for a lost font again only if it is declared anew.
    await unloadAsync(set.getFontFamily())
    throw error
  }
  loaded.set(family, { fontFamily: set.getFontFamily(), glyphs: set.glyphMap })
}
