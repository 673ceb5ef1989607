/** How what was typed is saved, and where that leads. */
export type Way = 'submit' | 'submitAndDuplicate' | 'quit' | 'duplicate'

export interface SaveProps {
  /** Always the same function: whoever types in a long form waits for no button to be drawn. */
  go: (way: Way) => void
  /** The way in which it is saved just now. */
  running?: Way
}

/** Of the buttons that save, only the one that was pressed spins. */
export const savingButton = ({ go, running }: SaveProps, way: Way, isOff = false) => ({
  loading: running === way,
  disabled: isOff || (running !== undefined && running !== way),
  onPress: () => go(way),
})
