/*
 * Holds the table that turns a genus name into what the drawing code needs: how the plant grows,
 * how many leaves it has, how large they are and which varieties it comes in. Callers go through
 * genusOf, which falls back to a general foliage plant for a name without an entry, and then pick
 * one variety. A variety is both a shape and a skin, so drawLeaf can take its parts directly. The
 * objects are shared between all pictures: copy a variety before changing its colours, as
 * foliage.ts does.
 */
import type { Skin } from './leaf.ts'
import type { Variegation } from './pattern.ts'
import { arrow, arrowhead, comb, heart, lance, longHeart, oval, smallHeart, split } from './shapes.ts'
import type { Shape } from './shapes.ts'

/**
 * A list with at least one entry. An empty list of varieties or flowers fails to compile, so a
 * random pick from it has something to return.
 */
type Some<T> = readonly [T, ...T[]]

/** What one seller would name a variety: a leaf shape and its colours. */
export interface Variety extends Skin {
  /**
   * Several varieties point to the same shape object. It settles the veins, slits and holes of the
   * leaf, while the skin fields settle only colour, vein width and shine.
   */
  shape: Shape
  /** Leaves without green take no green tinge. */
  isPure?: true
}

/**
 * Both ranges are written as least first, then most. The sizes in the table end at 330, while
 * drawLeaf adds its fine net of veins only above 450, so a leaf shows the net only when a caller
 * draws it larger than its entry says.
 */
export interface Genus {
  /**
   * This also decides what the leaves range counts: for a trailing genus such as hoyas, 5 to 7
   * means vines and not single leaves.
   */
  habit: 'upright' | 'trailing' | 'climbing'
  /** Least and most leaves, or vines of a trailing plant. */
  leaves: readonly [number, number]
  /** Length of a leaf on the picture. */
  size: readonly [number, number]
  /** How far apart leaves stay, in leaf lengths. */
  room?: number
  /**
   * A seeded pick chooses from this list, so adding, removing or reordering entries can change the
   * pictures of plants that already exist.
   */
  varieties: Some<Variety>
  /**
   * Possible flower colours. Of the entries below only hoyas has them; leave the field out for a
   * plant that shows no flowers.
   */
  flowers?: Some<string>
}

/**
 * Patch colours shared between genera: a change here recolours varieties in seven of the entries
 * below, while pink serves only alocasia and philodendron.
 */
const cream = '#f4ecd0'
const pink = '#f0a9a8'
const mint = '#bfe0c0'
/**
 * Wraps the patches in an object of their own, so that the result can be handed to leaf as its
 * last argument and spread into the variety. For example, marks('sectors', cream, 0.5) adds a
 * variegation field with that kind, colour and amount.
 */
const marks = (kind: Variegation['kind'], colour: string, amount: number) => ({ variegation: { kind, colour, amount } })
/**
 * The arguments go by position, so a variety with patches or isPure must also spell out its vein
 * width and sheen. With four arguments, as in leaf(arrowhead, '#5d9a55', '#e3f0c4', 0.022), the
 * sheen becomes 0.2 and there is no variegation. The extra fields are spread last and would win
 * over the earlier ones.
 */
const leaf = (
  shape: Shape,
  colour: string,
  vein: string,
  veinWidth = 0.02,
  sheen = 0.2,
  more: Partial<Variety> = {},
): Variety => ({
  shape,
  colour,
  vein,
  veinWidth,
  sheen,
  ...more,
})

/**
 * The keys are matched exactly, including case and plural: hoyas is found, hoya is not and gets
 * the general foliage.
 */
const genera: Record<string, Genus> = {
  alocasia: {
    habit: 'upright',
    leaves: [5, 8],
    size: [270, 330],
    varieties: [
      leaf(arrow, '#24584a', '#e4efd6', 0.028),
      leaf(arrow, '#3d7f55', '#d9ecc0', 0.022, 0.2, marks('sectors', cream, 0.5)),
      leaf(heart, '#2f5148', '#c6dbce', 0.024, 0.12),
      leaf(arrow, '#8fb0a0', '#2f574c', 0.026, 0.25),
      leaf(arrow, '#473a57', '#e2b0b8', 0.022, 0.16, { isPure: true }),
      leaf(arrow, '#2f6b4a', '#f3cfc6', 0.024, 0.2, marks('sectors', pink, 0.4)),
      leaf(arrowhead, '#5d9a55', '#e3f0c4', 0.022),
      leaf(arrow, '#2c6252', '#dcebd0', 0.024, 0.2, marks('splash', mint, 0.6)),
    ],
  },
  anthurium: {
    habit: 'upright',
    leaves: [5, 8],
    size: [260, 320],
    varieties: [
      leaf(heart, '#2c6049', '#dfeadd', 0.032, 0.22),
      leaf(heart, '#265447', '#e9f0e2', 0.036, 0.16),
      leaf(heart, '#86a895', '#f1f5ea', 0.026, 0.25),
      leaf(heart, '#76a556', '#eaf3cb', 0.026, 0.2),
      leaf(heart, '#2d6a50', '#f0f1dc', 0.03, 0.2, marks('sectors', cream, 0.5)),
      leaf(longHeart, '#2a5a40', '#d4e5cf', 0.024, 0.2),
      leaf(heart, '#4f8a5c', '#e6f1dc', 0.028, 0.2),
      leaf(heart, '#2f6152', '#f2cfc6', 0.028, 0.18),
      leaf(longHeart, '#264f4a', '#b3d2c6', 0.026, 0.18),
      leaf(heart, '#2f6650', '#f0f3e4', 0.03, 0.2, marks('sectors', mint, 0.3)),
    ],
  },
  hoyas: {
    habit: 'trailing',
    leaves: [5, 7],
    size: [118, 142],
    varieties: [
      leaf(oval, '#3d7a55', '#a9cfa4', 0.02, 0.25),
      leaf(oval, '#2f6550', '#8fb99a', 0.02, 0.22, marks('splash', '#c9dccd', 0.5)),
      leaf(oval, '#4d8c56', '#cfe3b4', 0.02, 0.2, marks('margin', cream, 0.55)),
      leaf(oval, '#4d8358', '#f0d5c6', 0.02, 0.2, marks('centre', '#f1c4b8', 0.5)),
      leaf(lance, '#5b9160', '#2f5f48', 0.028, 0.2),
      leaf(oval, '#6e8f5a', '#d7e2b0', 0.02, 0.25),
    ],
    flowers: ['#f3c6c4', '#f7ead6', '#c9707a', '#f0b9a0'],
  },
  monstera: {
    habit: 'upright',
    leaves: [4, 6],
    room: 0.42,
    size: [270, 330],
    varieties: [
      leaf(split, '#2f7050', '#a8d1a4', 0.016),
      leaf(split, '#2c6a4a', '#cfe5c4', 0.016, 0.18, marks('sectors', cream, 0.7)),
      leaf(split, '#276350', '#bfdcc0', 0.016, 0.18, marks('splash', cream, 0.9)),
      leaf(split, '#4a8f4e', '#d2e8ac', 0.016, 0.2),
      leaf(split, '#2f7352', '#cde7c0', 0.016, 0.18, marks('sectors', mint, 0.7)),
      leaf(split, '#3b7a48', '#dde9a8', 0.016, 0.18, marks('splash', '#e8dd8c', 0.8)),
      leaf(split, '#2a6a55', '#a5d0b4', 0.016),
    ],
  },
  philodendron: {
    habit: 'upright',
    leaves: [7, 10],
    size: [200, 250],
    varieties: [
      leaf(smallHeart, '#3c7f4e', '#b5d79e', 0.018),
      leaf(heart, '#31564b', '#e3a5aa', 0.018, 0.14, marks('sectors', pink, 0.6)),
      leaf(smallHeart, '#3a7a46', '#cfe39a', 0.018, 0.2, marks('centre', '#c8d96a', 0.5)),
      leaf(heart, '#3f7a58', '#e8f2de', 0.026, 0.2),
      leaf(longHeart, '#2a4f3f', '#b8cf9c', 0.022, 0.22),
      leaf(smallHeart, '#2f6648', '#e6efd2', 0.018, 0.18, marks('sectors', cream, 0.5)),
      leaf(heart, '#3f5f50', '#eebcb3', 0.018, 0.16, marks('splash', '#ee9fa4', 0.8)),
      leaf(smallHeart, '#a9bf4f', '#e9efb0', 0.018, 0.25),
    ],
  },
  rhaphidophora: {
    habit: 'climbing',
    leaves: [8, 11],
    size: [215, 255],
    varieties: [
      leaf(comb, '#3c8050', '#bcdcaa', 0.018),
      leaf(comb, '#2c6a52', '#a3cbae', 0.018),
      leaf(comb, '#3b7c4f', '#dceac8', 0.018, 0.18, marks('sectors', cream, 0.6)),
      leaf(comb, '#5a9a4e', '#dcebae', 0.018),
      leaf(comb, '#2f7054', '#cfe9cf', 0.018, 0.18, marks('splash', mint, 0.9)),
    ],
  },
  scindapsus: {
    habit: 'trailing',
    leaves: [4, 6],
    size: [138, 168],
    varieties: [
      leaf(smallHeart, '#2f6652', '#5d9079', 0.016, 0.12, marks('speckle', '#b9d0c4', 0.8)),
      leaf(smallHeart, '#24483f', '#4d7568', 0.016, 0.1, marks('speckle', '#a3bdb4', 0.5)),
      leaf(smallHeart, '#8fb3a2', '#3c6d5a', 0.018, 0.2, marks('splash', '#d3e2d8', 0.6)),
      leaf(smallHeart, '#3d7a58', '#7fb08f', 0.016, 0.14, marks('margin', '#bfd6c8', 0.45)),
      leaf(smallHeart, '#35705a', '#86ab98', 0.016, 0.12, marks('speckle', '#e2eadf', 1)),
    ],
  },
  syngonium: {
    habit: 'upright',
    leaves: [9, 13],
    size: [170, 210],
    varieties: [
      leaf(arrowhead, '#5f9a5c', '#f2f2d8', 0.02, 0.16, marks('centre', '#eef0cd', 0.75)),
      leaf(arrowhead, '#e8aaa2', '#f9e2d6', 0.018, 0.25, { isPure: true }),
      leaf(arrowhead, '#bcd5ab', '#6fa06c', 0.018, 0.25),
      leaf(arrowhead, '#3f7d54', '#e9f0d4', 0.018, 0.18, marks('sectors', cream, 0.8)),
      leaf(arrowhead, '#7fae72', '#f0efd4', 0.02, 0.18, marks('centre', '#f4d9c8', 0.6)),
      leaf(arrowhead, '#4b8a64', '#dcebd2', 0.018, 0.18, marks('splash', cream, 1)),
    ],
  },
}

/** Any plant without an entry of its own. */
const foliage: Genus = {
  habit: 'upright',
  leaves: [8, 12],
  size: [200, 260],
  varieties: [
    leaf(lance, '#3d7c55', '#cfe5b8', 0.022, 0.25),
    leaf(oval, '#2c5b4a', '#a9cdb0', 0.018, 0.22),
    leaf(lance, '#46855a', '#efe6c8', 0.02, 0.2, marks('centre', '#d9e4b0', 0.6)),
    leaf(oval, '#5a3350', '#e7a9b4', 0.02, 0.2, { isPure: true }),
    leaf(smallHeart, '#4b8c5d', '#d3e8bd', 0.018),
    leaf(lance, '#2f6a5a', '#f0cfc6', 0.022, 0.2, marks('margin', '#eec4b8', 0.4)),
  ],
}

/**
 * The check for an own key matters because a plain lookup of a name such as 'constructor' would
 * find what every object inherits and return a function instead of a genus.
 */
export const genusOf = (name: string) => (Object.hasOwn(genera, name) ? genera[name]! : foliage)
