/** The value of a JSON text; null when there is none or it cannot be read. */
export function parseJson(text: string | null | undefined): unknown {
  try {
    return text ? JSON.parse(text) : null
  } catch {
    return null
  }
}
