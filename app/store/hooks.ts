import type { Store } from '@reduxjs/toolkit'
import { useSelector as useAnySelector, useStore as useAnyStore } from 'react-redux'
import type { RootState } from './root.ts'

export const useSelector = useAnySelector.withTypes<RootState>()
export const useStore = useAnyStore.withTypes<Store<RootState>>()
