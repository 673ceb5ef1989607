import { combineReducers } from '@reduxjs/toolkit'
import { rooms } from './room.ts'

/** The live shows: open rooms, the host's plants, the buyer's part. */
export const liveScreen = combineReducers({ rooms })
