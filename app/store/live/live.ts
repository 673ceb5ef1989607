import { combineReducers } from '@reduxjs/toolkit'
import { livePurchases } from './purchase.ts'
import { rooms } from './room.ts'
import { shippings } from './shipping.ts'

/** The live shows: open rooms, the host's plants, the buyer's part. */
export const liveScreen = combineReducers({ rooms, shippings, purchases: livePurchases })
