/** For services that keep their answers between themselves and us for a while: they are to look anew. */
export const freshJson = {
  Accept: 'application/json, text/plain, */*',
  'Content-Type': 'application/json',
  'Cache-Control': 'no-cache, no-store, must-revalidate',
  Pragma: 'no-cache',
  Expires: '0',
}
