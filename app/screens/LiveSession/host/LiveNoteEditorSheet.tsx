export const LiveNoteEditorSheet = () => null
