let ahead = 0

/** The one clock of the app, in epoch milliseconds: countdowns agree whatever the device's own clock says. */
export const now = () => Date.now() + ahead

/**
 * Takes over the time that the backend wrote on an answer. Its whole seconds are no reason to move by less, and one that
 * was long on its way has grown old there.
 */
export function correctClock(date: string | null, sentAt = Date.now()) {
  const served = date ? Date.parse(date) : NaN
  if (Number.isNaN(served)) return
  const difference = served - Date.now()
  const age = Date.now() - sentAt
  if (difference > ahead + 1500 || difference < ahead - 1500 - age) ahead = Math.abs(difference) > 1500 ? difference : 0
}

/** The phone's own clock at a moment of ours, and back: what the system runs by itself goes by that one. */
export const toDeviceTime = (time: number) => time - ahead
export const fromDeviceTime = (time: number) => time + ahead
