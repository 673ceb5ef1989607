import { render, screen } from '@testing-library/react'
import { expect, test } from 'vitest'
import { ListingMapScreen } from './ListingMapScreen.tsx'

test.each([
  [{ latitude: 45.5, longitude: -122.6 }, 1],
  [{ latitude: 0, longitude: -122.6 }, 0],
  [{ latitude: 45.5 }, 0],
  [undefined, 0],
])('opened with %j it shows %i map', (params, maps) => {
  render(<ListingMapScreen route={{ params }} />)
  expect(screen.queryAllByRole('img', { name: /^Location/ })).toHaveLength(maps)
})
