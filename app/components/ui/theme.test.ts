import { expect, test } from 'vitest'
import { materialTheme } from './theme.ts'

const { COLORS } = materialTheme

/** From 1 for the same to 21 for black on white. */
function contrast(...colours: readonly [string, string]) {
  const [dark = 0, light = 0] = colours.map(lightness).sort((a, b) => a - b)
  return (light + 0.05) / (dark + 0.05)
}

const lightness = (hex: string) => {
  const [red = 0, green = 0, blue = 0] = hex.match(/[\da-f]{2}/gi)!.map(part => {
    const share = parseInt(part, 16) / 255
    return share <= 0.04045 ? share / 12.92 : ((share + 0.055) / 1.055) ** 2.4
  })
  return 0.2126 * red + 0.7152 * green + 0.0722 * blue
}

test.each([
  [
    'on white',
    COLORS.WHITE,
    ['PRIMARY', 'INFO', 'ERROR', 'URGENT', 'SUCCESS_DARK', 'MUTED', 'VERIFIED', 'FACEBOOK', 'ACTIVE'],
  ],
  ['on grey', COLORS.GREY, ['PRIMARY', 'MUTED', 'BLACK']],
  ['on light green', COLORS.SECONDARY, ['PRIMARY', 'BLACK']],
] as const)('texts %s can be read', (_, ground, inks) => {
  for (const ink of inks) expect(contrast(COLORS[ink], ground), ink).toBeGreaterThanOrEqual(4.5)
})

test('words over a picture can be read, even over a white wall', () => {
  const veil = Number(/([\d.]+)\)$/.exec(COLORS.DARK_VEIL)![1])
  const grey = Math.round(255 * (1 - veil)).toString(16)
  for (const ink of ['WHITE', 'PALE', 'SECONDARY'] as const)
    expect(contrast(COLORS[ink], `#${grey.repeat(3)}`), ink).toBeGreaterThanOrEqual(4.5)
})
