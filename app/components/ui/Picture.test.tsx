import { act, fireEvent, render } from '@testing-library/react'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { Picture } from './Picture.tsx'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

const pass = (seconds: number) => act(() => vi.advanceTimersByTimeAsync(seconds * 1000))
const images = () => [...document.querySelectorAll('img')]
const shown = () => images().map(image => image.getAttribute('src'))
const lose = () => fireEvent.error(images()[0]!)

test('a lost picture is asked for twice more, and again when the connection is back', async () => {
  render(<Picture source="/fern" />)
  lose()
  expect(shown()).toEqual([])
  await pass(3)
  expect(shown()).toEqual(['/fern#1'])
  lose()
  await pass(11)
  expect(shown()).toEqual(['/fern#2'])
  lose()
  await pass(600)
  expect(shown()).toEqual([])
  act(() => void window.dispatchEvent(new Event('online')))
  expect(shown()).toEqual(['/fern#3'])
})

test('a row that is used for another picture knows nothing of the lost one', async () => {
  const { rerender } = render(<Picture source="/fern" recyclingKey="fern" />)
  lose()
  rerender(<Picture source="/moss" recyclingKey="moss" />)
  await pass(60)
  expect(shown()).toEqual(['/moss'])
  rerender(<Picture source="/fern" recyclingKey="fern" />)
  expect(shown()).toEqual(['/fern'])
})
