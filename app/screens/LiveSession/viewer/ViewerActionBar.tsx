export const ViewerActionBar = (_props: { isHidden: boolean; hideUI: () => void }) => null
