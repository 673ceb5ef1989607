import { act, render, screen, waitFor } from '@testing-library/react'
import { createRef, useEffect, useEffectEvent } from 'react'
import type { ModalProps } from 'react-native'
import { expect, test, vi } from 'vitest'
import { AppText } from '../text/AppText.tsx'
import { BottomSheet, type BottomSheetHandle } from './BottomSheet.tsx'

/** An Android phone tells that it shows a dialog once, when the dialog comes. */
const Dialog = ({ onShow, children }: ModalProps) => {
  const come = useEffectEvent(() => void onShow?.(null as never))
  useEffect(() => come(), [])
  return children
}
vi.mock('react-native', async original => ({
  ...(await original<object>()),
  Modal: (props: ModalProps) => props.visible && <Dialog {...props} />,
}))

test('a sheet can be opened again as soon as it has closed', async () => {
  Object.defineProperty(document.documentElement, 'clientHeight', { configurable: true, value: 844 })
  window.dispatchEvent(new Event('resize'))
  const sheet = createRef<BottomSheetHandle>()
  const onClose = vi.fn<() => void>()
  onClose.mockImplementationOnce(() => sheet.current!.open())
  render(
    <BottomSheet ref={sheet} aria-label="Page" top={40} bar={<AppText>bar</AppText>} onClose={onClose}>
      {null}
    </BottomSheet>,
  )
  const isRisen = () =>
    expect(screen.getByText('bar').parentElement!.parentElement!.style.transform).toBe('translateY(0px)')
  act(() => sheet.current!.open())
  await waitFor(isRisen)
  act(() => sheet.current!.close())
  await waitFor(() => expect(onClose).toHaveBeenCalledOnce())
  await waitFor(isRisen)
})
