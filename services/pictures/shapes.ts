import type { Point } from './path.ts'

/** Half a leaf in leaf lengths: the stalk joins at 0,0 and the tip lies at 0,1. */
export interface Shape {
  margin: readonly Point[]
  /** Side veins of one half. */
  veins: number
  /** How far a side vein climbs on its way to the margin. */
  climb: number
  /** Bulges between the veins at the margin. */
  scallop?: number
  /** Splits between the side veins: how deep, how wide, and between which places of the margin. */
  splits?: { depth: number; width: number; from: number; to: number }
  holes?: boolean
}

export const arrow: Shape = {
  margin: [
    [0, 0],
    [0.035, -0.1],
    [0.1, -0.26],
    [0.17, -0.37],
    [0.25, -0.28],
    [0.33, -0.08],
    [0.35, 0.1],
    [0.31, 0.33],
    [0.2, 0.62],
    [0.085, 0.85],
    [0, 1],
  ],
  veins: 7,
  climb: 0.26,
  scallop: 0.045,
}

export const heart: Shape = {
  margin: [
    [0, 0],
    [0.025, -0.09],
    [0.12, -0.2],
    [0.27, -0.18],
    [0.38, -0.03],
    [0.41, 0.16],
    [0.36, 0.4],
    [0.24, 0.64],
    [0.09, 0.86],
    [0, 1],
  ],
  veins: 7,
  climb: 0.34,
}

export const split: Shape = {
  margin: [
    [0, 0],
    [0.03, -0.1],
    [0.16, -0.22],
    [0.34, -0.18],
    [0.47, 0.02],
    [0.5, 0.25],
    [0.44, 0.5],
    [0.3, 0.74],
    [0.13, 0.91],
    [0, 1],
  ],
  veins: 8,
  climb: 0.24,
  splits: { depth: 0.52, width: 0.024, from: 0.3, to: 0.9 },
  holes: true,
}

export const comb: Shape = {
  margin: [
    [0, 0],
    [0.1, -0.05],
    [0.28, 0],
    [0.38, 0.18],
    [0.39, 0.42],
    [0.32, 0.66],
    [0.16, 0.88],
    [0, 1],
  ],
  veins: 6,
  climb: 0.2,
  splits: { depth: 0.24, width: 0.03, from: 0.2, to: 0.9 },
}

export const arrowhead: Shape = {
  margin: [
    [0, 0],
    [0.04, -0.1],
    [0.14, -0.27],
    [0.27, -0.35],
    [0.33, -0.26],
    [0.3, -0.08],
    [0.31, 0.1],
    [0.32, 0.26],
    [0.26, 0.5],
    [0.12, 0.79],
    [0, 1],
  ],
  veins: 6,
  climb: 0.28,
}

export const oval: Shape = {
  margin: [
    [0, 0],
    [0.1, 0.03],
    [0.24, 0.18],
    [0.3, 0.42],
    [0.27, 0.68],
    [0.14, 0.9],
    [0, 1],
  ],
  veins: 4,
  climb: 0.3,
}

export const smallHeart: Shape = {
  margin: [
    [0, 0],
    [0.04, -0.07],
    [0.18, -0.12],
    [0.33, 0],
    [0.39, 0.2],
    [0.35, 0.44],
    [0.22, 0.7],
    [0.07, 0.89],
    [0, 1],
  ],
  veins: 5,
  climb: 0.4,
}

export const lance: Shape = {
  margin: [
    [0, 0],
    [0.06, 0.02],
    [0.17, 0.14],
    [0.24, 0.36],
    [0.22, 0.6],
    [0.11, 0.85],
    [0, 1],
  ],
  veins: 9,
  climb: 0.14,
}

export const longHeart: Shape = {
  margin: [
    [0, 0],
    [0.02, -0.06],
    [0.08, -0.14],
    [0.19, -0.12],
    [0.265, 0],
    [0.28, 0.16],
    [0.25, 0.4],
    [0.17, 0.66],
    [0.065, 0.87],
    [0, 1],
  ],
  veins: 9,
  climb: 0.22,
}
