import { combineReducers } from '@reduxjs/toolkit'
import { earlyAccess } from './earlyAccess.ts'
import { liveListings } from './listings.ts'
import { myLives } from './myLives.ts'
import { livePurchases } from './purchase.ts'
import { rooms } from './room.ts'
import { sessions } from './session.ts'
import { shippings } from './shipping.ts'
import { liveWins } from './wins.ts'

/** The live shows: open rooms, the host's plants, the buyer's part. */
export const liveScreen = combineReducers({
  rooms,
  sessions,
  listings: liveListings,
  earlyAccess,
  myLives,
  shippings,
  purchases: livePurchases,
  wins: liveWins,
})
