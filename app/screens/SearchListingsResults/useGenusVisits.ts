import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useRef } from 'react'
import { useDispatch, useStore } from 'react-redux'
import { visitGenus } from '../../store/genera.ts'
import type { RootState } from '../../store/root.ts'

/** Counts a visit of the genus whenever somebody comes back from a plant. Wants to be told of the plants opened. */
export function useGenusVisits() {
  const dispatch = useDispatch()
  const { getState } = useStore<RootState>()
  const genus = useRef<string>(undefined)
  useFocusEffect(
    useCallback(() => {
      if (genus.current) dispatch(visitGenus(genus.current))
    }, [dispatch]),
  )
  return useCallback(
    (listingId: string) => {
      genus.current = getState().entities.listings[listingId]?.publicData.genus
    },
    [getState],
  )
}
