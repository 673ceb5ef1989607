import { EmptyState } from '../../components/ui/page/EmptyState.tsx'

/** Holds the place of a screen that is yet to come. */
export const PlannedScreen = ({ name }: { name: string }) => (
  <EmptyState isPage title={name} text="This page is being prepared." />
)
