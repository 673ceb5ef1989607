import { useState } from 'react'
import { idle, type Operation } from '../../../store/reducer.ts'

/** How an operation stands. Of an earlier visit to the screen only what still runs is of interest. */
export function useOfThisVisit<Kept extends Operation>(operation: Kept): Operation {
  const [earlier] = useState(operation)
  return operation === earlier && !operation.isLoading ? idle : operation
}
