import { render, screen } from '@testing-library/react'
import { expect, test } from 'vitest'
import { noResults } from '../../store/discovery/search.ts'
import { listStateOf } from '../../store/listState.ts'
import { ResultsHead } from './ResultsHead.tsx'

test('plants whose sellers are unknown have no row of sellers', () => {
  const results = { ...noResults, result: 'success' as const, listingsToView: ['hoya'], totalItems: 1 }
  render(<ResultsHead search={{ keywords: 'hoya' }} results={results} state={listStateOf(results, 1)} />)
  expect(screen.getAllByRole('heading').map(heading => heading.textContent)).toEqual(['Hoya'])
})
