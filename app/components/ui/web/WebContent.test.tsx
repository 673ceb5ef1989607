import { act, fireEvent, render, screen } from '@testing-library/react'
import { createRef } from 'react'
import { beforeEach, describe, expect, test, vi } from 'vitest'
import type { WebPageHandle } from '../../../device/web/WebPage'
import { WebContent } from './WebContent.tsx'

const { phone, reload, openUrl } = vi.hoisted(() => ({
  phone: { isAndroid: true, view: {} as Record<string, (event: object) => unknown> },
  reload: vi.fn<() => void>(),
  openUrl: vi.fn<(url: string) => void>(),
}))
vi.mock('../../../device/web/WebPage', () => import('../../../device/web/WebPage.tsx'))
vi.mock('../../../device/links/openUrl', () => ({ openUrl }))
vi.mock('../../../device/platform', async original => ({
  ...(await original<object>()),
  get isAndroid() {
    return phone.isAndroid
  },
}))
vi.mock('react-native-webview', async () => {
  const { useImperativeHandle } = await import('react')
  const WebView = ({ ref, ...props }: { ref: React.Ref<object> }) => {
    phone.view = props
    useImperativeHandle(ref, () => ({ reload }))
    return null
  }
  return { WebView }
})

const first = 'https://fernquill.test/first#top'
const next = 'https://fernquill.test/next'
const onNavigate = vi.fn<(place: object) => void>()
const show = (isAndroid: boolean) => {
  phone.isAndroid = isAndroid
  render(<WebContent ref={createRef<WebPageHandle>()} url={first} onNavigate={onNavigate} />)
}
const tell = (event: string, url: string, more = {}) =>
  act(() => void phone.view[event]!({ nativeEvent: { url, ...more }, preventDefault: () => {} }))

beforeEach(() => vi.clearAllMocks())

describe.each([
  [
    'an Android page without a connection',
    true,
    () => {
      tell('onLoadEnd', first, { loading: false })
      tell('onError', first)
      tell('onLoadEnd', first)
      tell('onLoadStart', first, { loading: false })
    },
  ],
  [
    'an Android page of a broken site',
    true,
    () => {
      tell('onHttpError', 'https://fernquill.test/first', { statusCode: 502 })
      tell('onLoadStart', first, { loading: true })
      tell('onLoadEnd', first)
    },
  ],
  [
    'an iPhone page without a connection',
    false,
    () => {
      tell('onLoadStart', first)
      tell('onError', '')
      tell('onLoadEnd', '')
    },
  ],
  [
    'an iPhone page of a broken site',
    false,
    () => {
      tell('onLoadStart', first)
      tell('onHttpError', 'https://fernquill.test/first', { statusCode: 502 })
      tell('onLoadEnd', first)
    },
  ],
])('%s', (_, isAndroid, lose) => {
  test('can be asked for again', () => {
    show(isAndroid)
    lose()
    expect(onNavigate.mock.lastCall![0]).toMatchObject({ url: first, isLoading: false })
    fireEvent.click(screen.getByRole('button', { name: 'Try again' }))
    expect(reload).toHaveBeenCalledOnce()
    tell('onLoadStart', first, { loading: true })
    tell('onLoadEnd', first)
    expect(screen.queryByRole('alert')).toBeNull()
  })

  test('gives way to another one', () => {
    show(isAndroid)
    lose()
    tell('onLoadStart', next, { loading: true })
    tell('onLoadEnd', next)
    expect(screen.queryByRole('alert')).toBeNull()
  })
})

test('what a site refuses it explains itself', () => {
  show(true)
  tell('onHttpError', first, { statusCode: 404 })
  tell('onLoadEnd', first)
  expect(screen.queryByRole('alert')).toBeNull()
})

test.each<[url: string, loads: boolean, more?: object]>([
  ['https://payments.test/card', true],
  ['http://localhost/help', true],
  ['about:blank', true],
  ['about:srcdoc', true, { isTopFrame: false }],
  ['file:///data/data/test/databases', false],
  ['javascript:alert(1)', false],
  ['intent://scan/#Intent;scheme=zxing;end', false],
  ['fernquill.me://listing/1', false],
  ['mailto:hello@fernquill.test', false],
])('%s loads: %s', (url, loads, more) => {
  show(true)
  expect(phone.view.onShouldStartLoadWithRequest!({ url, ...more })).toBe(loads)
  expect(openUrl.mock.calls).toEqual(url.startsWith('mailto:') ? [[url]] : [])
})
