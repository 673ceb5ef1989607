/** For a row that scrolls sideways: else it cuts off the ring around what has the focus. */
export const ringRoom = { row: { marginVertical: -4 }, content: { paddingVertical: 4 } }
