import { render } from '@testing-library/react'
import { expect, it } from 'vitest'
import { RichText } from './RichText.tsx'

it('marks the words of the text, never those of a value', () => {
  const { container } = render(
    <RichText textKey="screen:live:auctionBid" values={{ username: '<b>Ivy</b>', amount: '$5' }} />,
  )
  expect(container.textContent).toBe('<b>Ivy</b> bid $5!')
  expect(container.firstElementChild?.children).toHaveLength(1)
})

it('draws an image in place of the marked word', () => {
  const tags = { ups: () => <img alt="UPS logo" /> }
  const { container, getByAltText } = render(<RichText textKey="screen:listing:FrondnoteAd" tags={tags} />)
  expect(getByAltText('UPS logo')).toBeTruthy()
  expect(container.textContent).toContain("Fernquill's exclusive  1 day ship rates")
})
