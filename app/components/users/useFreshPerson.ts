import { useCallback } from 'react'
import { useDispatch } from 'react-redux'
import { getCurrentUser } from '../../store/users/currentUser.ts'
import { useFresh } from '../ui/hooks/useFresh.ts'

/** Keeps the record of whoever is signed in up to date on a screen that goes by it. */
export function useFreshPerson() {
  const dispatch = useDispatch()
  useFresh(
    useCallback(() => void dispatch(getCurrentUser()), [dispatch]),
    { every: 300_000 },
  )
}
