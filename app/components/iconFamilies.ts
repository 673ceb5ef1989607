/** Glyph tables and fonts come with the first icon of their family. */
export const iconFamilies = {
  AntDesign: () => import('@expo/vector-icons/AntDesign'),
  Entypo: () => import('@expo/vector-icons/Entypo'),
  Feather: () => import('@expo/vector-icons/Feather'),
  FontAwesome: () => import('@expo/vector-icons/FontAwesome'),
  Ionicons: () => import('@expo/vector-icons/Ionicons'),
  MaterialCommunityIcons: () => import('@expo/vector-icons/MaterialCommunityIcons'),
  MaterialIcons: () => import('@expo/vector-icons/MaterialIcons'),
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
const loading = new Map<IconFamily, Promise<void>>()

export const loadedIcons = (family: IconFamily) => loaded.get(family)

/** Resolves when icons of the family can be drawn, or when they cannot be had: the next icon then tries again. */
export const loadIcons = (family: IconFamily) => {
  const running = loading.get(family) ?? load(family)
  loading.set(family, running)
  return running
}

const load = async (family: IconFamily) => {
  try {
    const { default: set } = await iconFamilies[family]()
    await set.loadFont()
    loaded.set(family, { fontFamily: set.getFontFamily(), glyphs: set.glyphMap })
  } catch {
    // Offline, say. Every control also has its label, so the app goes on without the picture.
    loading.delete(family)
  }
}
