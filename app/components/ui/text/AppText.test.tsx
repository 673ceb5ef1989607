import { render, screen } from '@testing-library/react'
import { expect, test } from 'vitest'
import { AppText, type AppTextProps } from './AppText.tsx'

test.each<[AppTextProps, object]>([
  [{}, { color: 'rgba(31, 31, 31, 1.00)', fontSize: '14px' }],
  [{ bold: true, muted: true }, { color: 'rgba(102, 102, 96, 1.00)' }],
  [{ bold: true, color: '' }, { color: 'rgba(0, 0, 0, 1.00)' }],
  [
    { h5: true, style: { fontFamily: 'Courier', color: 'red' } },
    { color: 'rgba(255, 0, 0, 1.00)', fontSize: '20px' },
  ],
  [{ bold: true, style: { color: 'red' } }, { color: 'rgba(31, 31, 31, 1.00)' }],
])('%j', (props, look) => {
  render(<AppText {...props}>Fern</AppText>)
  const { color, fontSize, fontFamily } = getComputedStyle(screen.getByText('Fern'))
  expect({ color, fontSize }).toMatchObject(look)
  expect(fontFamily).toMatch(props.bold ? /^Poppins-Bold/ : /^Poppins-Regular/)
})
