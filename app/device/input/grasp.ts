/** What a part needs by which a sheet is pulled, and what follows a pull: on phones nothing. */
export const grasp = {}
export function letGo() {}
