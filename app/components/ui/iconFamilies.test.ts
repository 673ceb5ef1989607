import { unloadAsync } from 'expo-font'
import { afterEach, expect, test, vi } from 'vitest'
import { reportError } from '../../device/monitoring/crash'
import { loadedIcons, loadIcons } from './iconFamilies.ts'

const loadFont = vi.hoisted(() => vi.fn())
vi.mock('@expo/vector-icons/Feather', () => ({
  default: { loadFont, getFontFamily: () => 'feather', glyphMap: { leaf: 1 } },
}))
vi.mock('expo-font', () => ({ unloadAsync: vi.fn() }))
vi.mock('../../device/monitoring/crash', () => ({ reportError: vi.fn() }))
afterEach(() => vi.useRealTimers())

test('a font that fails is given up after some minutes, heard of once, and asked for again by the next icon', async () => {
  vi.useFakeTimers()
  loadFont.mockRejectedValue(new Error('No such font'))
  const first = loadIcons('Feather')
  await vi.advanceTimersByTimeAsync(3_600_000)
  await first
  const tries = loadFont.mock.calls.length
  expect(tries).toBeLessThan(10)
  expect(unloadAsync).toHaveBeenCalledTimes(tries)

  const second = loadIcons('Feather')
  expect(loadedIcons('Feather')).toBeUndefined()
  loadFont.mockResolvedValue(undefined)
  await vi.advanceTimersByTimeAsync(60_000)
  await second
  expect(loadedIcons('Feather')?.glyphs).toEqual({ leaf: 1 })
  expect(reportError).toHaveBeenCalledTimes(1)
})
