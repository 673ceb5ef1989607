import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useRef } from 'react'
import { useDispatch } from 'react-redux'
import { visitGenus } from '../../store/discovery/genera.ts'
import { useStore } from '../../store/hooks.ts'

/** Counts a visit of the genus whenever somebody comes back from a plant. Wants to be told of the plants opened. */
export function useGenusVisits() {
  const dispatch = useDispatch()
  const { getState } = useStore()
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
